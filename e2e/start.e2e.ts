import { expect, test } from 'vitest'
import { startApplication } from './startApplication.ts'

test('a new phone shows the games of its provider', async () => {
  await using application = await startApplication()
  const { page } = application
  const games = page.getByRole('listitem')
  await games.first().waitFor()
  expect(await games.count()).toBe(30)
  await expect
    .poll(() =>
      page.evaluate(() =>
        [...document.images].slice(0, 5).every((image) => image.naturalWidth > 0),
      ),
    )
    .toBe(true)
  await application.picture('start')
})
