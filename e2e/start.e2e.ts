import { expect, test } from 'vitest'
import { startApplication } from './startApplication.ts'

test('a new phone shows the games of its provider', async () => {
  await using application = await startApplication()
  const { page, started } = application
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

  const asked = started.sandbox?.requests.find(({ path }) => path.includes('get_rank_list'))
  expect(asked).toBeDefined()
})

test('without a network the page says so, and loads when it is back', async () => {
  await using application = await startApplication()
  const { page, started } = application
  await page.getByRole('listitem').first().waitFor()
  started.phone.owner.connect([])
  await page.reload()
  await page.getByRole('alert').waitFor()
  await application.picture('start-offline')
  started.phone.owner.connect(['wifi'])
  await page.getByRole('button', { name: '重新加载' }).click()
  await page.getByRole('listitem').first().waitFor()
})
