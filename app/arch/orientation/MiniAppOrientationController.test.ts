/*
 * Drives a `MiniAppOrientationController` against a test phone and a fake clock. `ask` sends a
 * page's request, `pass` lets time go by so that the phone can turn and the controller can compare
 * frames, and then the answer, the controller's value and the phone's orientation are checked
 * together. The view's size is derived from the phone's orientation, which closes the circle that
 * the controller waits for. The leases come from the shared `PreferredOrientations`, so each test
 * has to end with the phone upright again.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { MiniAppOrientationController } from '#app/arch/orientation/MiniAppOrientationController.ts'
import { PreferredOrientations } from '#app/arch/orientation/PreferredOrientations.ts'
import { wait } from '#app/arch/wait.ts'
import { platform } from '#app/platform/platform.ts'
import { testPhone } from '#device/testPhone.ts'

// Frames become timers of 16 milliseconds, so the fake clock moves them too; the 100 of `pass`
// leave room for the two frames that a confirmation needs.
vi.mock('#app/arch/afterFrame.ts', () => ({
  afterFrame: () => wait(16),
}))

const ok = { ok: true }
const upright = { mode: 'portrait', hideCapsule: false }
/**
 * What a request with `hideCapsule: false` ends up as, since landscape hides the capsule
 * regardless.
 */
const sideways = { mode: 'landscape', hideCapsule: true }
let phone: ReturnType<typeof testPhone>
let controller: MiniAppOrientationController
/** Makes the screen restless: no two frames have the same size. */
let isRestless: boolean

function failure(code: string) {
  return { ok: false, code }
}

function isTurned(): boolean {
  return phone.owner.metrics.orientation !== 'portraitUp'
}

/** A page's request, by default to turn the phone. */
function ask(requestId: string, changes: object = {}) {
  const wish = { operation: 'set', mode: 'landscape', hideCapsule: false }
  // `changes` comes last, so it can replace the ids as well, even with undefined.
  return controller.handle({ sessionId: 'a', requestId, ...wish, ...changes })
}

async function pass(milliseconds = 100): Promise<void> {
  // The async variant also lets promises run between the timers, which the controller's chain of
  // awaits depends on.
  await vi.advanceTimersByTimeAsync(milliseconds)
}

beforeEach(async () => {
  phone = testPhone()
  await platform.screen.metrics()
  vi.useFakeTimers()
  isRestless = false
  let frame = 0
  controller = new MiniAppOrientationController(() => {
    // With a restless screen the long side grows by one at each reading, 916, 917 and so on. Two
    // frames then never match, and a request stays unanswered.
    const long = 915 + (isRestless ? ++frame : 0)
    return isTurned() ? { width: long, height: 412 } : { width: 412, height: long }
  })
})

afterEach(async () => {
  controller.dispose()
  // `dispose` doesn't wait for its lease to be released, so the phone needs a moment to turn back.
  await pass()
  expect(isTurned()).toBe(false)
  vi.useRealTimers()
  phone[Symbol.dispose]()
})

test('turns the phone, and answers once the screen has turned', async () => {
  const answer = ask('1')
  // The same id with the same target shares the first answer; with another target, as below, it is
  // refused and the first request goes on.
  const again = ask('1')
  expect(await ask('1', { mode: 'portrait' })).toEqual(failure('INVALID_PARAMS'))
  await pass()
  expect([await answer, await again, controller.value, isTurned()]).toEqual([
    ok,
    ok,
    sideways,
    true,
  ])

  const back = ask('2', { mode: 'portrait' })
  await pass()
  expect([await back, controller.value, isTurned()]).toEqual([ok, upright, false])
  // A page can take back what it has got.
  expect(await ask('2', { operation: 'cancel' })).toEqual(ok)
  // The cancelled request had already been answered, but it still knows what was shown before it:
  // the landscape that request 1 had confirmed.
  await pass()
  expect([controller.value, isTurned()]).toEqual([sideways, true])
})

// These are refused before a lease is taken, so the value stays as it was. The session's id is
// checked first, then the request's.
test.each([
  ['REQUEST_UNSUPPORTED', { sessionId: '' }],
  ['REQUEST_UNSUPPORTED', { sessionId: 5 }],
  ['INVALID_PARAMS', { requestId: undefined }],
  ['INVALID_PARAMS', { operation: 'turn' }],
  ['INVALID_PARAMS', { mode: 'upside down' }],
  ['INVALID_PARAMS', { hideCapsule: 'true' }],
])('answers %s to %o', async (code, changes) => {
  expect(await ask('1', changes)).toEqual(failure(code))
  expect(controller.value).toEqual(upright)
})

// Each row has the code, what ends the request, and the value afterwards. `void` keeps the test
// from waiting for request 2, which can't be answered while the screen is restless.
test.each<[code: string, end: () => unknown, value: object]>([
  ['ORIENTATION_SUPERSEDED', () => void ask('2'), sideways],
  ['REQUEST_ABORTED', () => ask('1', { operation: 'cancel' }), upright],
  ['REQUEST_ABORTED', () => ask('', { operation: 'release' }), upright],
  ['REQUEST_ABORTED', () => controller.setActive(false), upright],
  ['REQUEST_ABORTED', () => controller.setSessionActive('a', false), upright],
  ['REQUEST_ABORTED', () => controller.dispose(), upright],
  ['ORIENTATION_TIMEOUT', () => pass(4000), upright],
])('a request that is under way can end with %s: %s', async (code, end, value) => {
  isRestless = true
  const answer = ask('1')
  await pass()
  // The value changes as soon as the phone has accepted the orientation, before the screen is
  // confirmed and the answer given.
  expect(controller.value).toEqual(sideways)
  await end()
  expect(await answer).toEqual(failure(code))
  isRestless = false
  await pass()
  // After the timeout's row 4100 milliseconds had gone by, past the limit of 4000. Only the
  // superseding request leaves the phone turned.
  expect([controller.value, isTurned()]).toEqual([value, value === sideways])
})

test('serves one page at a time, each as it was', async () => {
  const first = ask('1')
  await pass()
  await first
  const other = { sessionId: 'b', mode: 'portrait', hideCapsule: true }
  expect(await ask('1', other)).toEqual(failure('REQUEST_UNSUPPORTED'))

  // Once "a" is out of sight it may not ask any more, while "b" may take its place.
  controller.setSessionActive('a', false)
  expect(await ask('2')).toEqual(failure('REQUEST_UNSUPPORTED'))
  const second = ask('1', other)
  await pass()
  expect([await second, controller.value.hideCapsule, isTurned()]).toEqual([ok, true, false])

  // "a" gets back its confirmed orientation without a new request, and does so again after the
  // whole mini app was hidden.
  controller.setSessionActive('a', true)
  await pass()
  expect([controller.value, isTurned()]).toEqual([sideways, true])
  controller.setActive(false)
  await pass()
  expect([controller.value, isTurned()]).toEqual([upright, false])
  controller.setActive(true)
  await pass()
  expect([controller.value, isTurned()]).toEqual([sideways, true])

  // Releasing is final for "a"; with no session being served, "b" is free to ask.
  controller.release('a')
  expect(controller.acceptsSession('a')).toBe(false)
  expect(controller.acceptsSession('b')).toBe(true)
})

test('leaves the phone to whoever took it over', async () => {
  const answer = ask('1')
  await pass()
  await answer
  // Merely taking a newer lease is enough to make the controller's own one no longer current,
  // though the phone hasn't turned.
  const video = PreferredOrientations.shared.acquire()
  expect(await ask('2')).toEqual(failure('REQUEST_UNSUPPORTED'))
  await video.release()
  const next = ask('2', { mode: 'portrait' })
  await pass()
  expect(await next).toEqual(ok)
})

test('says when the phone can’t be turned', async () => {
  // Only the first call fails, so the controller's attempt to restore portrait gets through. No
  // timer is involved, hence no `pass`.
  vi.spyOn(platform.screen, 'preferOrientations').mockRejectedValueOnce(new Error('broken'))
  expect(await ask('1')).toEqual(failure('REQUEST_UNSUPPORTED'))
  expect(controller.value).toEqual(upright)
})
