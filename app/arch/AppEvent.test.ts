/*
 * Drives `triggerAppEvent` with observers of three priorities that note when they start and end,
 * then compares these notes with the expected order. A test logger catches the error that one of
 * them throws.
 */
import { expect, test } from 'vitest'
import {
  AppEvent,
  type AppEventObserver,
  registerAppEventObserver,
  triggerAppEvent,
  unregisterAppEventObserver,
} from '#app/arch/AppEvent.ts'
import { initTestLogger } from '#app/arch/initTestLogger.ts'

test('groups of equal priority are served one after the other, each together', async () => {
  const steps: string[] = []
  const observer = (name: string, priority?: number): AppEventObserver => ({
    priority,
    async onAppEvent(event) {
      steps.push(`${name} starts ${event}`)
      // Registered while the event is under way, `late` leaves no step: the trigger copied the
      // observers before it served the first group.
      if (name === 'high') registerAppEventObserver(late)
      await Promise.resolve()
      steps.push(`${name} ends`)
      if (name === 'a') throw new Error('a broke')
    },
  })
  const late = observer('late')
  const gone = observer('gone')
  const low = observer('low', -1)
  const observers = [low, observer('a'), observer('b'), observer('high', 100)]
  // `low` is added twice but served once, because the observers are kept in a Set.
  for (const each of [...observers, gone, low]) registerAppEventObserver(each)
  unregisterAppEventObserver(gone)
  const entries = initTestLogger()

  await triggerAppEvent(AppEvent.loggedOut)
  for (const each of [...observers, late]) unregisterAppEventObserver(each)

  expect(steps).toEqual([
    'high starts 6',
    'high ends',
    'a starts 6',
    'b starts 6',
    'a ends',
    'b ends',
    'low starts 6',
    'low ends',
  ])
  expect(entries).toMatchObject([{ level: 'e', error: 'Error: a broke' }])
})
