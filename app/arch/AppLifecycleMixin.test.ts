/*
 * Plays a series of lifecycle states on the test phone, and checks which application events come
 * of it and that the mixin listens only between `initState` and `dispose`.
 */
import { expect, test, vi } from 'vitest'
import { AppEvent, registerAppEventObserver } from '#app/arch/AppEvent.ts'
import { AppLifecycleMixin } from '#app/arch/AppLifecycleMixin.ts'
import { testPhone } from '#device/testPhone.ts'

test('leaving the screen and coming back are told once each', async () => {
  using phone = testPhone()
  const onAppEvent = vi.fn()
  registerAppEventObserver({ onAppEvent })
  const mixin = new AppLifecycleMixin()
  mixin.initState()
  await vi.waitFor(() => expect(phone.owner.listenerCount('lifecycle')).toBe(1))

  // Only 'paused' and the 'resumed' after it count: the first 'resumed' has no pause before it,
  // and the last finds the flag cleared.
  for (const state of ['resumed', 'inactive', 'paused', 'hidden', 'resumed', 'resumed'] as const) {
    phone.owner.setLifecycle(state)
  }
  await vi.waitFor(() => expect(onAppEvent).toHaveBeenCalledTimes(2))
  mixin.dispose()
  await vi.waitFor(() => expect(phone.owner.listenerCount('lifecycle')).toBe(0))
  expect(onAppEvent.mock.calls).toEqual([[AppEvent.appPaused], [AppEvent.appResumed]])
})
