/*
 * Tests which window may run the application, and what a new phone shows before and after consent.
 * Both tests look at the page as a user does and take pictures on the way.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { startApplication } from './startApplication.ts'

test('a window that the phone doesn’t run says so, and can take over', async () => {
  await using application = await startApplication()
  const { page, started } = application
  const games = (window: Page) => window.getByRole('listitem').first().waitFor()
  await games(page)

  // Opening the same address again takes the application away from the first window.
  const other = await application.open(started.url)
  await games(other)
  await page.getByText('应用没有在运行').waitFor()
  await application.picture('stopped')
  await page.getByRole('button', { name: '重新打开' }).click()
  await games(page)
  await other.getByText('应用没有在运行').waitFor()

  // Resolving `/` drops the fragment of the address. A window without it is turned away, and the
  // running one keeps its games.
  const stranger = await application.open(new URL('/', started.url).href)
  await stranger.getByText('应用没有在运行').waitFor()
  await games(page)
})

test('a new phone asks for consent, then shows the games of its provider', async () => {
  await using application = await startApplication({ agree: false, signedOut: true })
  const { page } = application
  const agree = page.getByRole('button', { name: '同意', exact: true })
  await agree.waitFor()
  await application.picture('consent')
  const games = page.getByRole('listitem')
  // `count` doesn't wait, so it comes after the button is seen; earlier, zero would prove nothing.
  expect(await games.count()).toBe(0)
  await agree.click()
  await games.first().waitFor()
  // The page draws only those in sight.
  expect(await games.first().getAttribute('aria-setsize')).toBe('30')
  // `naturalWidth` is 0 until a picture has loaded, so the test polls before taking its own
  // picture.
  await expect
    .poll(() =>
      page.evaluate(() =>
        [...document.images].slice(0, 5).every((image) => image.naturalWidth > 0),
      ),
    )
    .toBe(true)
  await application.picture('start')
})
