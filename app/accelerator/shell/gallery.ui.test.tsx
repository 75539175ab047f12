import axe from 'axe-core'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { GalleryPage } from '#app/accelerator/shell/GalleryScreen.tsx'
import { type GalleryName, galleries } from '#app/ui/gallery/galleries.ts'
import { showTestPage } from '#app/ui/showTestPage.tsx'

const looks = { light: '浅色', dark: '深色', 'acc-light': '加速器浅色', 'acc-dark': '加速器深色' }

/** Those out of sight aren't loaded. */
function loadingPictures(): Element[] {
  return [...document.querySelectorAll('img[data-loading]')].filter(
    (image) => image.getBoundingClientRect().left < innerWidth,
  )
}

/** Takes pictures of the screen in every look, and checks what a screen reader finds there. */
async function inspect(name: string): Promise<void> {
  await expect.poll(loadingPictures, { timeout: 5000 }).toEqual([])
  for (const [look, tab] of Object.entries(looks)) {
    await page.getByRole('tab', { name: tab, exact: true }).click()
    await expect.poll(() => document.getAnimations().length).toBe(0)
    await page.screenshot({ path: `../../../out/gallery/${name}-${look}.png` })
  }
  const { violations } = await axe.run(document.body, {
    rules: { 'color-contrast': { enabled: false } },
  })
  expect(violations.map(({ id, nodes }) => [id, ...nodes.map(({ html }) => html)])).toEqual([])
}

test('the gallery has a list of its pages', async () => {
  await page.viewport(412, 1600)
  await showTestPage(<GalleryPage />)
  expect(page.getByRole('link').elements()).toHaveLength(Object.keys(galleries).length)
  await inspect('Index')
})

test.each(Object.keys(galleries) as GalleryName[])(
  '%s can be seen, named and reached in every look',
  async (name) => {
    await page.viewport(412, 1600)
    await showTestPage(<GalleryPage name={name} />)
    await inspect(name)
  },
)
