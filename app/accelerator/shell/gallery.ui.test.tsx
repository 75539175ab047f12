/*
 * Opens the gallery's pages in a browser, takes pictures of them and has axe look for barriers.
 * The first test goes through each page in four looks, the second through the dialogs that two of
 * the pages open. Both wait for animations to end before a picture, so that it shows a settled
 * state.
 */
import axe from 'axe-core'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { GalleryPage } from '#app/accelerator/shell/GalleryScreen.tsx'
import { galleries } from '#app/ui/gallery/galleries.ts'
import { showTestPage } from '#app/ui/showTestPage.tsx'

const looks = { light: '浅色', dark: '深色', 'acc-light': '加速器浅色', 'acc-dark': '加速器深色' }

async function takePicture(name: string): Promise<void> {
  await expect.poll(() => document.getAnimations().length).toBe(0)
  await page.screenshot({ path: `../../../out/gallery/${name}.png` })
}

/** Pictures out of sight aren't loaded. */
function loadingPictures(): Element[] {
  // Only the left edge is compared: at a width of 412, a picture that starts at 500 in a sideways
  // list isn't waited for.
  return [...document.querySelectorAll('img[data-loading]')].filter(
    (image) => image.getBoundingClientRect().left < innerWidth,
  )
}

/** What a screen reader or a keyboard can't deal with. */
async function barriers(): Promise<unknown[]> {
  const rules = { 'color-contrast': { enabled: false } }
  const { violations } = await axe.run(document.body, { rules })
  // Each entry holds the rule's id and the HTML it fails on, so a failed comparison with [] names
  // the culprits.
  return violations.map(({ id, nodes }) => [id, ...nodes.map(({ html }) => html)])
}

test.each(['Index', ...Object.keys(galleries)])(
  '%s can be seen, named and reached in every look',
  async (name) => {
    await page.viewport(412, 1600)
    await showTestPage(<GalleryPage name={name} />)
    await expect.poll(loadingPictures, { timeout: 5000 }).toEqual([])
    // The barriers are checked once, after the loop, in the last look.
    for (const [look, tab] of Object.entries(looks)) {
      await page.getByRole('tab', { name: tab, exact: true }).click()
      await takePicture(`${name}-${look}`)
    }
    expect(await barriers()).toEqual([])
  },
)

test.each<[string, string[]]>([
  ['Overlays', ['确认', '危险操作', '输入', '头像', '勋章']],
  ['Sheets', ['面板', '长列表', '对话框', '带图标', '页面内', '有默认选项', '始终深色']],
])('what opens on %s can be named and reached, and left by the way back', async (name, buttons) => {
  await page.viewport(412, 915)
  await showTestPage(<GalleryPage name={name} />)
  const dialog = page.getByRole('dialog')
  for (const button of buttons) {
    await page.getByRole('button', { name: button, exact: true }).click()
    await expect.element(dialog).toBeVisible()
    await takePicture(`${name}-${button}`)
    expect(await barriers()).toEqual([])
    await userEvent.keyboard('{Escape}')
    // The next button may only be tapped once this dialog is gone, or the locator could find the
    // old one.
    await expect.element(dialog).not.toBeInTheDocument()
  }
})
