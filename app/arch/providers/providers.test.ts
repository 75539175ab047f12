import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type Async, AsyncNotifier } from '#app/arch/providers/AsyncNotifier.ts'
import { Notifier } from '#app/arch/providers/Notifier.ts'
import { override, ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import { provider } from '#app/arch/providers/provider.ts'
import { flag, text } from '#app/arch/records/fields.ts'

class Counter extends Notifier<number> {
  build() {
    return 0
  }
  add() {
    this.state += 1
  }
}
const counter = provider('counter', Counter)

class Kept extends Counter {
  static override readonly keepAlive = true
}
const kept = provider('kept', Kept)

/** Pages that a test answers by hand. */
class Pages extends AsyncNotifier<readonly string[], { topic: string; hot: boolean }> {
  readonly answers: { resolve(page: string[]): void; reject(error: Error): void }[] = []
  ask = () =>
    new Promise<string[]>((resolve, reject) => {
      this.answers.push({ resolve, reject })
    })
  build() {
    return this.ask()
  }
  more() {
    return this.load(this.ask, (pages = [], page) => [...pages, ...page])
  }
  put(pages: string[]) {
    this.state = { status: 'data', value: pages }
  }
}
const pages = provider('pages', Pages, { topic: text, hot: flag })

let container: ProviderContainer

beforeEach(() => {
  vi.useFakeTimers()
  container = new ProviderContainer()
})
afterEach(() => {
  vi.useRealTimers()
})

test('arguments that mean the same meet in one provider', () => {
  const first = container.notifier(pages({ topic: 5 }))
  expect(container.notifier(pages({ topic: '5', hot: false }))).toBe(first)
  expect(container.notifier(pages({ topic: '5', hot: true }))).not.toBe(first)
  expect(first.args).toEqual({ topic: '5', hot: false })
})

test('lives while it is used, and one task longer for a user who follows', () => {
  const release = container.hold(counter())
  container.notifier(counter()).add()
  vi.advanceTimersByTime(60_000)
  release()
  const next = container.hold(counter())
  vi.advanceTimersByTime(60_000)
  expect(container.read(counter())).toBe(1)
  next()
  vi.advanceTimersByTime(0)
  expect(container.find(counter())).toBeUndefined()
  expect(container.read(counter())).toBe(0)
})

test('one that is kept alive stays, one that nobody ever used goes', () => {
  container.notifier(kept()).add()
  container.notifier(counter()).add()
  vi.advanceTimersByTime(60_000)
  expect(container.find(kept())?.state).toBe(1)
  expect(container.find(counter())).toBeUndefined()
})

test('builds again when what it watches changes, and keeps that alive', async () => {
  class Doubled extends Notifier<string> {
    build() {
      return `${this.watch(counter(), (count) => Math.floor(count / 2))}`
    }
  }
  const doubled = provider('doubled', Doubled)
  const release = container.hold(doubled())
  const seen: string[] = []
  container.notifier(doubled()).listen(() => seen.push(container.read(doubled())))
  vi.advanceTimersByTime(60_000)
  for (let time = 0; time < 4; time++) {
    container.notifier(counter()).add()
    await Promise.resolve()
  }
  expect(seen).toEqual(['1', '2'])
  release()
  vi.advanceTimersByTime(1)
  expect(container.find(counter())).toBeUndefined()
})

test('loading and failing keep the former value', async () => {
  const list = container.notifier(pages({ topic: 1 }))
  const states: Async<readonly string[]>[] = [list.state]
  list.listen(() => states.push(list.state))
  list.answers[0]?.resolve(['a'])
  await list.settled()
  const more = list.more()
  const failure = new Error('offline')
  list.answers[1]?.reject(failure)
  expect(await more).toEqual({ status: 'error', value: ['a'], error: failure })
  await expect(list.settled()).rejects.toBe(failure)
  const again = list.refresh()
  list.answers[2]?.resolve(['b'])
  await again
  expect(states).toEqual([
    { status: 'loading' },
    { status: 'data', value: ['a'] },
    { status: 'loading', value: ['a'] },
    { status: 'error', value: ['a'], error: failure },
    { status: 'loading', value: ['a'] },
    { status: 'data', value: ['b'] },
  ])
})

test('a newer load drops the answer of an older one; a plain change always counts', async () => {
  const list = container.notifier(pages({ topic: 1 }))
  list.answers[0]?.resolve(['a'])
  await list.settled()
  const more = list.more()
  const refresh = list.refresh()
  list.answers[1]?.resolve(['late'])
  list.put(['mine'])
  await more
  expect(list.state.value).toEqual(['mine'])
  list.answers[2]?.resolve(['new'])
  await refresh
  expect(list.state).toEqual({ status: 'data', value: ['new'] })
})

test('an override takes the place of a provider', () => {
  class Ten extends Counter {
    override build() {
      return 10
    }
  }
  const other = new ProviderContainer([override(counter(), () => new Ten())])
  expect(other.read(counter())).toBe(10)
  expect(container.read(counter())).toBe(0)
})
