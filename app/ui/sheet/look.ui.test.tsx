/*
 * Opens sheets and dialogs from the galleries in a real browser and writes a picture of each in
 * the light and the dark theme. The pictures aren't compared here; what can fail is a sheet that
 * doesn't open or settle, or a finding of axe, which runs once, in the light theme.
 */
import axe from 'axe-core'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import { ScaffoldGallery } from '#app/ui/gallery/ScaffoldGallery.tsx'
import { SheetsGallery } from '#app/ui/gallery/SheetsGallery.tsx'
import { showTestPage } from '#app/ui/showTestPage.tsx'
import { darkThemeData, lightThemeData } from '#app/ui/theme/themeData.ts'

initTestLogger()
// Each name is both a button's label in the gallery and part of a file name.
test.each([
  '面板',
  '长列表',
  '对话框',
  '图标对话框',
  '选择器',
  '无默认选项',
  '长选择器',
  '深色选择器',
])('sheet %s', async (name) => {
  await page.viewport(412, 800)
  const { theme, stack } = await showTestPage(
    <div style={{ background: 'var(--colorBgPage)', height: '100%' }}>
      <SheetsGallery />
    </div>,
  )
  // Exact, because '对话框' is also part of '图标对话框', and '选择器' of '长选择器'.
  await page.getByRole('button', { name, exact: true }).click()
  await expect.poll(() => stack.top?.phase.value).toBe('open')
  // Asked after the phase, as there may be no animations yet before the sheet starts to move.
  await expect.poll(() => document.getAnimations().length).toBe(0)
  await page.screenshot({ path: `../../../out/sheets/${name}-light.png` })
  const { violations } = await axe.run(document.body, { rules: { 'color-contrast': { enabled: false } } })
    // A soft check, so the dark picture is still taken after a failure. The HTML in the list shows
    // which elements are meant.
    expect.soft(violations.map(({ id, nodes }) => [id, ...nodes.map(({ html }) => html)])).toEqual([])
    theme.value = darkThemeData
  await expect.poll(() => document.getAnimations().length).toBe(0)
  await page.screenshot({ path: `../../../out/sheets/${name}-dark.png` })
})
test('dialog', async () => {
  await page.viewport(412, 1200)
  const { theme, stack } = await showTestPage(
    <div style={{ background: 'var(--colorBgPage)', height: '100%' }}>
      <ScaffoldGallery />
    </div>,
  )
  await page.getByRole('button', { name: '停止加速', exact: true }).click()
  await expect.poll(() => stack.top?.phase.value).toBe('open')
  await expect.poll(() => document.getAnimations().length).toBe(0)
  await page.screenshot({ path: `../../../out/sheets/dialog-light.png` })
  const { violations } = await axe.run(document.body, { rules: { 'color-contrast': { enabled: false } } })
    expect.soft(violations.map(({ id, nodes }) => [id, ...nodes.map(({ html }) => html)])).toEqual([])
    theme.value = darkThemeData
  await expect.poll(() => document.getAnimations().length).toBe(0)
  await page.screenshot({ path: `../../../out/sheets/dialog-dark.png` })
})
