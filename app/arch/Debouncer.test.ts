/*
 * Checks on a fake clock that each new action restarts the quiet time and replaces the one that
 * waits.
 */
import { expect, test, vi } from 'vitest'
import { Debouncer } from '#app/arch/Debouncer.ts'

test('runs the last action of a burst when it is quiet, unless it was dropped', () => {
  vi.useFakeTimers()
  const ran: string[] = []
  const debouncer = new Debouncer(300)
  const run = (name: string) => debouncer.run(() => ran.push(name))
  run('a')
  vi.advanceTimersByTime(299)
  run('b')
  // Now 598 ms have passed since 'a', but 299 since 'b'.
  vi.advanceTimersByTime(299)
  expect(ran).toEqual([])
  vi.advanceTimersByTime(1)
  expect(ran).toEqual(['b'])
  run('c')
  debouncer.dispose()
  vi.runAllTimers()
  expect(ran).toEqual(['b'])
  vi.useRealTimers()
})
