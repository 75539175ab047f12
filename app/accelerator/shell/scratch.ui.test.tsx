/*
 * Takes a picture of each overlay and sheet in each look and logs what axe finds. Unlike a check,
 * the findings don't fail the test; a button that can't be found or an animation that doesn't end
 * does.
 */
import axe from 'axe-core'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { GalleryPage } from '#app/accelerator/shell/GalleryScreen.tsx'
import { showTestPage } from '#app/ui/showTestPage.tsx'

const looks = { light: '浅色', dark: '深色', 'acc-light': '加速器浅色', 'acc-dark': '加速器深色' }
const openers = {
  Overlays: ['确认', '危险操作', '输入', '头像', '连续两个', '气泡', '下拉面板', '勋章'],
  Sheets: ['面板', '长列表', '对话框', '带图标', '页面内', '有默认选项', '无默认选项', '很多选项', '始终深色'],
} as const

// Four looks times two pages make eight tests, each with a look, its tab and a page name.
test.each(Object.entries(looks).flatMap((l) => Object.keys(openers).map((n) => [...l, n] as const)))('%s %s %s', async (look, tab, name) => {
  await page.viewport(412, 915)
  await showTestPage(<GalleryPage name={name as 'Sheets'} />)
  await page.getByRole('tab', { name: tab, exact: true }).click()
  await expect.poll(() => document.getAnimations().length).toBe(0)
  for (const [i, button] of openers[name as 'Sheets'].entries()) {
    await page.getByRole('button', { name: button, exact: true }).click()
    // Gives the animation time to begin; without the wait, the count could be 0 before anything
    // has moved.
    await new Promise((r) => setTimeout(r, 100))
    await expect.poll(() => document.getAnimations().length).toBe(0)
    await page.screenshot({ path: `../../../out/scratch/${name}${i}-${look}.png` })
    const { violations } = await axe.run(document.body, { rules: { 'color-contrast': { enabled: false } } })
    const bad = violations.map(({ id, nodes }) => [id, ...nodes.map(({ html }) => html)])
    if (bad.length) console.log(button, JSON.stringify(bad))
    await userEvent.keyboard('{Escape}')
    // This one takes a second Escape before the next button can be reached.
    if (button === '连续两个') await userEvent.keyboard('{Escape}')
    await new Promise((r) => setTimeout(r, 100))
    await expect.poll(() => document.getAnimations().length).toBe(0)
  }
}, 60000)
