/*
 * Drives the observer with application events and reads from the sandbox what was reported. The
 * first test leaves out the stopwatch callback, so only the tracked clicks are sent; the second
 * passes it and sees the periodic stays.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { AppEvent } from '#app/arch/AppEvent.ts'
import { ITrackerService } from '#app/arch/ITrackerService.ts'
import { runProtocolText } from '#app/protocol/protocolService.ts'
import { startTestServices } from '#app/services/startTestServices.ts'
import { BrimloTrackerAppEventObserver } from '#app/tracker/BrimloTrackerAppEventObserver.ts'
import { lifecycle } from '#app/tracker/lifecycle.ts'
import { testPhone } from '#device/testPhone.ts'
import type { Sandbox } from '#sandbox/startSandbox.ts'
import { testSandbox } from '#sandbox/testSandbox.ts'

interface Report {
  readonly events: readonly { readonly path: string; readonly stay_duration: string | null }[]
}

afterEach(() => {
  vi.useRealTimers()
})

/** What each report brought. */
function reports({ requests }: Sandbox): string[] {
  return requests
    .filter(({ path }) => path === '/account/data_report/')
    .map(({ json }) =>
      (json as Report).events.map((event) => event.path + (event.stay_duration ?? '')).join(' '),
    )
}

test('reports after the consent, when the screen is left and when a page asks', async () => {
  await using sandbox = await testSandbox()
  using phone = testPhone({ provider: sandbox.provider })
  await startTestServices()
  const observer = new BrimloTrackerAppEventObserver()
  // Registers the reportData runner that the third step below relies on, and starts following the
  // lifecycle.
  await observer.onAppEvent(AppEvent.appStartup)
  phone.owner.setLifecycle('paused')
  await vi.waitFor(() => expect(lifecycle.value).toBe('paused'))

  const steps = [
    () => observer.onAppEvent(AppEvent.privacyAgreedAtStartup),
    () => observer.onAppEvent(AppEvent.appPaused),
    () => runProtocolText('{"protocol_type":"reportData"}'),
  ]
  for (const [index, step] of steps.entries()) {
    // Each step gets an event of its own to send, so the report at that index shows that this very
    // step caused it.
    await ITrackerService.get.track({ path: `/${index}`, type: 'click' })
    await step()
    await vi.waitFor(() => expect(reports(sandbox)[index]).toMatch(`/${index}`))
  }
})

test('tells the stay in the application as often as the provider wishes, and once of a new phone', async () => {
  await using sandbox = await testSandbox()
  using _ = testPhone({ provider: sandbox.provider })
  await startTestServices()
  sandbox.answer('GET', '/account/tips_state/', () => ({
    eventlog104: { app_stay_duration_report_period_second: '30' },
  }))
  // Only intervals are faked; setTimeout and Date stay real.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  const resetStopwatch = vi.fn()
  const observer = new BrimloTrackerAppEventObserver(resetStopwatch)
  // Returns after the interval has been set, so the clock can be moved on below.
  await observer.onAppEvent(AppEvent.privacyAgreedAtStartup)
  await vi.waitFor(() => expect(reports(sandbox)).toEqual(['/app0 /new_device']))
  vi.advanceTimersByTime(30_000)
  await vi.waitFor(() => expect(reports(sandbox).slice(1)).toEqual(['/app30']))
  // Once for the stay of 0 at the consent and once for the tick after 30 seconds.
  expect(resetStopwatch).toHaveBeenCalledTimes(2)
})
