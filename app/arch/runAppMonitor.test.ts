/*
 * Lets a start-up fail and then fires window events, to see failures printed before there is a log
 * and entered in it afterwards.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import { runAppMonitor } from '#app/arch/runAppMonitor.ts'

afterEach(() => {
  vi.unstubAllGlobals()
})

test('what nobody caught is printed, and logged once there is a log', async () => {
  const page = new EventTarget()
  // The listeners are added to the window that exists when runAppMonitor is called, so this one
  // must be in place first.
  vi.stubGlobal('window', page)
  const printed = vi.spyOn(console, 'error').mockReturnValue()
  runAppMonitor(() => {
    throw new Error('no start')
  })
  await Promise.resolve()
  expect(printed.mock.calls).toEqual([
    ['Uncaught exception: Error: no start'],
    [expect.stringContaining('runAppMonitor.test.ts')],
  ])

  const entries = initTestLogger()
  const fire = (type: string, details: object) => {
    page.dispatchEvent(Object.assign(new Event(type), details))
  }
  fire('error', { error: 'thrown' })
  // With error null, the event's message is reported instead.
  fire('error', { error: null, message: 'Script error.' })
  fire('unhandledrejection', { reason: 'rejected with pkey=abc' })
  // The leading d is the level. The reported values are texts without a stack, so each event gives
  // one entry, and the value after pkey= is masked.
  expect(entries.map(({ level, message }) => level + message)).toEqual([
    'dUncaught exception: thrown',
    'dUncaught exception: Script error.',
    'dUncaught exception: rejected with pkey=***',
  ])
})
