/*
 * Checks that ValueNotifier and EventStream both go on to their next listener after one throws,
 * and leave the error to a microtask.
 */
import { expect, test, vi } from 'vitest'
import { EventStream } from '#app/arch/EventStream.ts'
import { ValueNotifier } from '#app/arch/ValueNotifier.ts'

test('a listener that fails holds up neither the others nor the one who tells', () => {
  // The stub keeps the callbacks from running, since an error rethrown in a microtask would be
  // uncaught.
  const later = vi.spyOn(globalThis, 'queueMicrotask').mockReturnValue()
  const fail = () => {
    throw new Error('broken')
  }
  const heard: number[] = []
  const value = new ValueNotifier(0)
  value.listen(fail)
  value.listen(() => heard.push(value.value))
  value.value = 1
  const events = new EventStream<number>()
  events.listen(fail)
  events.listen((event) => heard.push(event))
  events.add(2)
  expect(heard).toEqual([1, 2])
  expect(later.mock.calls.map(([rethrow]) => rethrow)).toHaveLength(2)
  expect(later.mock.calls[0]?.[0]).toThrow('broken')
})
