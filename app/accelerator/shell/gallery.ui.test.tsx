import axe from 'axe-core'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { accTheme } from '#app/accelerator/shell/accTheme.ts'
import { GalleryPage, sections } from '#app/accelerator/shell/GalleryScreen.tsx'
import { showTestPage } from '#app/ui/showTestPage.tsx'
import { darkThemeData, lightThemeData } from '#app/ui/theme/themeData.ts'

const themes = {
  light: lightThemeData,
  dark: darkThemeData,
  'acc-light': accTheme('light'),
  'acc-dark': accTheme('dark'),
}

test.each(sections)('%s can be seen, named and reached in every theme', async (name) => {
  await page.viewport(412, 1600)
  const { theme } = await showTestPage(<GalleryPage name={name} />)
  await expect.poll(() => document.querySelector('h1 ~ section')).not.toBeNull()
  await expect.poll(() => document.querySelector('[data-loading]'), { timeout: 5000 }).toBeNull()
  for (const [look, data] of Object.entries(themes)) {
    theme.value = data
    await expect.poll(() => document.getAnimations().length).toBe(0)
    await page.screenshot({ path: `../../../out/gallery/${name}-${look}.png` })
  }
  const { violations } = await axe.run(document.body, {
    rules: { 'color-contrast': { enabled: false } },
  })
  expect(violations.map(({ id, nodes }) => [id, ...nodes.map(({ html }) => html)])).toEqual([])
})
