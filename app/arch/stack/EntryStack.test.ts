/*
 * Runs the stack with fake timers and no drawing, so that a test decides how much of an opening or
 * closing has passed. Each test gets a fresh stack; `open` pushes an entry and lets its opening
 * end, while a bare `stack.push` leaves it opening. The tests then compare which entries are left,
 * seen and on top, and what they answered.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import type { Entry, EntryOptions } from '#app/arch/stack/Entry.ts'
import { EntryStack } from '#app/arch/stack/EntryStack.ts'

const page: EntryOptions = { view: null, opaque: true, transition: 'slide', duration: 300 }
const sheet: EntryOptions = { ...page, opaque: false, transition: 'none' }

let stack: EntryStack

beforeEach(() => {
  vi.useFakeTimers()
  stack = new EntryStack(new ProviderContainer())
})
afterEach(() => {
  vi.useRealTimers()
})

function open(options: EntryOptions): Entry {
  const entry = stack.push(options)
  vi.advanceTimersByTime(options.duration)
  return entry
}

/** Notes each value that `shown` takes from now on. */
function sightings(entry: Entry): boolean[] {
  const seen: boolean[] = []
  entry.shown.listen(() => seen.push(entry.shown.value))
  return seen
}

test('says of each entry whether it is there, seen and on top', () => {
  const state = ({ context, shown, active }: Entry) =>
    [context.mounted && 'there', shown.value && 'seen', active.value && 'top']
      .filter(Boolean)
      .join(' ')
  const home = open(page)
  const detail = stack.push(page)
  expect([home, detail].map(state)).toEqual(['there seen', 'there seen top'])
  vi.advanceTimersByTime(300)
  expect([home, detail].map(state)).toEqual(['there', 'there seen top'])
  const menu = open(sheet)
  expect([home, detail, menu].map(state)).toEqual(['there', 'there seen', 'there seen top'])
  // Both pops only start the closing: the two entries no longer count as there, but stay in sight
  // until their 300 ms are over.
  stack.pop()
  stack.pop()
  expect([home, detail, menu].map(state)).toEqual(['there seen top', 'seen', 'seen'])
  vi.advanceTimersByTime(300)
  expect([home, detail, menu].map(state)).toEqual(['there seen top', '', ''])
})

test('pages in between are never seen on the way back to one below', () => {
  const home = open(page)
  const list = open(page)
  const detail = open(page)
  const seen = sightings(list)
  // `list` is removed first, while `detail` still hides it, and is dropped at once. Closing from
  // the top would bring it to light for a moment.
  stack.popUntil((entry) => entry === home)
  expect([stack.top, home.shown.value, detail.phase.value]).toEqual([home, true, 'closing'])
  expect(seen).toEqual([])
  expect(stack.entries.value).toEqual([home, detail])
})

test('a page that is replaced keeps hiding what lies below, until the new one closes', () => {
  const home = open(page)
  const old = open(page)
  const seen = sightings(home)
  stack.push(page)
  stack.remove(old)
  // After 100 of its 300 ms the new page hides nothing yet, so `old` has to stay and cover `home`.
  vi.advanceTimersByTime(100)
  expect(seen).toEqual([])
  // Back again while the new page still opens: the old one must not come to light.
  stack.pop()
  expect(seen).toEqual([true])
  expect(stack.entries.value).not.toContain(old)
})

test('a page takes the sheets along that stand on it, and each answers', async () => {
  const home = open(page)
  const running = open(page)
  const chooser = open(sheet)
  const question = open(sheet)
  const feedback = open(page)
  const hint = open(sheet)
  // `feedback` is the first page above, so only the two sheets before it go along; `hint` stands
  // on `feedback` and stays.
  stack.remove(running, 'over')
  expect(await Promise.all([running, chooser, question].map(({ result }) => result))).toEqual([
    'over',
    undefined,
    undefined,
  ])
  expect(stack.entries.value).toEqual([home, feedback, hint])
})

test('a listener may close pages while the stack tells of others', () => {
  const home = open(page)
  const list = open(page)
  open(page)
  list.active.listen(() => {
    if (list.active.value) stack.remove(list)
  })
  // `home` has already been told that it is not on top when the listener closes `list`; the nested
  // round of telling has to correct that.
  stack.pop()
  expect([home.active.value, home.shown.value, list.active.value]).toEqual([true, true, false])
})
