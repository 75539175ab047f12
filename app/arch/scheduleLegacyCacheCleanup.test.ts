/*
 * Plays three starts of the application under a faked clock and checks which old cache files are
 * left after each.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { AppEvent } from '#app/arch/AppEvent.ts'
import { BrimloCacheManager } from '#app/arch/BrimloCacheManager.ts'
import { platform } from '#app/platform/platform.ts'
import { startTestServices } from '#app/services/startTestServices.ts'
import { testPhone } from '#device/testPhone.ts'

const paths = [
  '/support/libCachedImageData.json',
  '/temporary/libCachedImageData/1.png',
  // Without a list this is no cache.
  '/temporary/brimlo_video_cached/1.mp4',
]

afterEach(() => {
  vi.useRealTimers()
})

test('the caches of older versions go after the start, once a day', async () => {
  using _phone = testPhone()
  const log = await startTestServices()
  vi.useFakeTimers({ toFake: ['setTimeout', 'Date'] })
  /** Answers which files are left. */
  const start = async () => {
    // Written anew for each start, so files that are still there show that nothing was cleared
    // this time.
    for (const path of paths) await platform.files.writeText(path, '')
    log.length = 0
    await BrimloCacheManager.onAppEvent(AppEvent.appStartup)
    // A timer waits only when no recent clean-up is stored; the second start has none and skips
    // the wait.
    if (vi.getTimerCount() > 0) {
      vi.advanceTimersByTime(5000)
      // Each of the three names logs one line, even one without a list, so three lines mean that
      // all are done.
      await vi.waitFor(() => expect(log).toHaveLength(3))
    }
    const files = await Promise.all(paths.map((path) => platform.files.stat(path)))
    return files.map((file) => file !== null)
  }
  expect(await start()).toEqual([false, false, true])
  expect(await start()).toEqual([true, true, true])
  // One millisecond more than a day, so the stored time has run out and the next start clears
  // again.
  vi.setSystemTime(Date.now() + 86_400_001)
  expect(await start()).toEqual([false, false, true])
})
