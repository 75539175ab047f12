/*
 * Puts a guarded page on a test stack and goes back until its guard agrees. The navigator is
 * registered first, because the guard closes the page through it, and the result is then read from
 * the page's entry.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { IBrimloRouteNavigator } from '#app/arch/IBrimloRouteNavigator.ts'
import { PageRoutes } from '#app/arch/routes/PageRoutes.ts'
import { serviceLocator } from '#app/arch/serviceLocator.ts'
import { BrimloRouteNavigator } from '#app/services/BrimloRouteNavigator.ts'
import { BrimloPopScope } from '#app/ui/scaffold/BrimloPopScope.tsx'
import { showTestPage } from '#app/ui/showTestPage.tsx'

test('closes the page with its result once the page agrees', async () => {
  serviceLocator.registerSingleton(
    IBrimloRouteNavigator,
    new BrimloRouteNavigator(new PageRoutes([])),
  )
  const { stack } = await showTestPage('first')
  // Taken from the front, one for each time the page is asked: a refusal, a failure, then consent.
  const answers = [
    async () => ({ canPop: false }),
    async () => Promise.reject(new Error('not now')),
    async () => ({ canPop: true, result: { unread: '0' } }),
  ]
  const messages = stack.push({
    view: (
      <BrimloPopScope beforePop={() => (answers.shift() as () => never)()}>messages</BrimloPopScope>
    ),
    opaque: true,
    transition: 'none',
    duration: 0,
  })
  await expect.element(page.getByText('messages')).toBeVisible()
  await stack.back()
  await expect(stack.back()).rejects.toThrow('not now')
  expect(stack.top).toBe(messages)
  // Only one answer is left. Asking twice would call `undefined` and reject, so this passes only
  // if the second way back doesn't ask again.
  await Promise.all([stack.back(), stack.back()])
  expect(await messages.result).toEqual({ unread: '0' })
  expect(answers).toEqual([])
})
