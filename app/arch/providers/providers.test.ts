/*
 * Pins down when provider states are made, shared, rebuilt and dropped, with small notifiers whose
 * answers the tests give by hand. A typical test asks the container for a reference, which makes
 * the notifier and runs its first build, then changes the state through the notifier's own methods
 * and moves time on to see what survives. Two clocks matter: drops wait for the fake timers, while
 * planned rebuilds and loads go on in microtasks, so a test advances the first and awaits the
 * second. The providers declared at the top serve several tests, but their states live in the
 * container, which is new for each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { EventStream } from '#app/arch/EventStream.ts'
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
  /**
   * Gets one entry for each call of `ask`, in order. The first build takes index 0; a later `more`
   * or `refresh` takes the next one at once, before it waits, so a test can answer it right after
   * the call.
   */
  readonly answers: { resolve(page: string[]): void; reject(error: Error): void }[] = []
  /**
   * An arrow function, because `more` hands it to `load` without its object.
   */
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
  /**
   * Goes past `load`, so it doesn't outdate a load that is under way.
   */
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
  // The number 5 is read as '5' and the absent flag falls back to `false`, so this key and the
  // next both end in `["5",false]`.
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
  // No time passes between the release and this hold, so the count of 1 survives.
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
      // Counts of 1, 2, 3 and 4 give 0, 1, 1 and 2 here. Starting from 0, just the second and the
      // fourth change the part, which makes two rebuilds.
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
    // Lets the planned rebuild run in its microtask. Without this wait the four changes would
    // share one rebuild, and only '2' would be seen.
    await Promise.resolve()
  }
  expect(seen).toEqual(['1', '2'])
  release()
  // The counter is released when the end of `doubled` disposes it, so the two drops follow one
  // another within this step.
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
  // A failed load answers with the error state and doesn't reject; `settled` turns the same state
  // into a rejection.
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
  // This load is the second and the refresh the third, so 'late' finds a newer number and is
  // dropped. The `put` doesn't count as a load, which is why the refresh may still replace 'mine'
  // later.
  list.answers[1]?.resolve(['late'])
  list.put(['mine'])
  await more
  expect(list.state.value).toEqual(['mine'])
  list.answers[2]?.resolve(['new'])
  await refresh
  expect(list.state).toEqual({ status: 'data', value: ['new'] })
})

test('changes the value that is there, and nothing before there is one', async () => {
  class Liked extends Pages {
    like() {
      this.update((pages) => pages.map((page) => `${page}!`))
    }
  }
  const liked = provider('liked', Liked, { topic: text, hot: flag })
  const list = container.notifier(liked({ topic: 1 }))
  list.like()
  expect(list.state).toEqual({ status: 'loading' })
  list.answers[0]?.resolve(['a'])
  await list.settled()
  void list.more()
  // The change keeps the status, so the state goes on loading with 'a!' in place of 'a'.
  list.like()
  expect(list.state).toEqual({ status: 'loading', value: ['a!'] })
})

test('an override takes the place of a provider, with the arguments of each', async () => {
  class Fixed extends Pages {
    override build() {
      return Promise.resolve([this.args.topic])
    }
  }
  // An override takes just the provider from this reference, so the `null` topic has no effect.
  // Each notifier it creates is started with the reference that was asked for.
  const other = new ProviderContainer([override(pages({ topic: null }), () => new Fixed())])
  expect(await other.notifier(pages({ topic: 5 })).settled()).toEqual(['5'])
  expect(await other.notifier(pages({ topic: 6 })).settled()).toEqual(['6'])
})

test('providers of the same name are strangers', () => {
  class Greeting extends Notifier<string> {
    build() {
      return 'hello'
    }
  }
  // Keys begin with the name and a running number of the declaration, which keeps this one apart
  // from the other 'counter'.
  const greeting = provider('counter', Greeting)
  expect([container.read(counter()), container.read(greeting())]).toEqual([0, 'hello'])
})

// Type checking does the work here: the directive itself becomes an error once the wrong return
// type is accepted. At run time the class is merely read for its inherited default.
test('a build gives the state', () => {
  class Wrong extends Notifier<number> {
    // @ts-expect-error: a text isn't a number
    build() {
      return 'one'
    }
  }
  expect(Wrong.keepAlive).toBe(false)
})

test('what failed at first can be made again, and then stays', () => {
  let broken = true
  class Fragile extends Notifier<string> {
    build() {
      // Watching before the failure takes a hold on the counter, which the failed notifier must
      // give back when it is disposed.
      this.watch(counter())
      if (broken) throw new Error('broken')
      return 'fine'
    }
  }
  const fragile = provider('fragile', Fragile)
  expect(() => container.read(fragile())).toThrow('broken')
  vi.advanceTimersByTime(0)
  broken = false
  // The failed entry was removed at once, so this makes a new notifier and builds again.
  const release = container.hold(fragile())
  const made = container.notifier(fragile())
  vi.advanceTimersByTime(60_000)
  expect(container.find(fragile())).toBe(made)
  release()
  vi.advanceTimersByTime(1)
  expect(container.find(counter())).toBeUndefined()
})

test('whoever waits for an answer keeps the provider alive', async () => {
  // Nobody else holds this provider: `settled` takes a hold of its own until the answer is there.
  const settled = container.notifier(pages({ topic: 1 })).settled()
  vi.advanceTimersByTime(60_000)
  const list = container.notifier(pages({ topic: 1 }))
  list.answers[0]?.resolve(['a'])
  expect(await settled).toEqual(['a'])

  // The hold of `settled` has ended, but no timer has run since, so the notifier is still there
  // for `more` to hold.
  const more = list.more()
  vi.advanceTimersByTime(60_000)
  list.answers[1]?.resolve(['b'])
  expect(await more).toEqual({ status: 'data', value: ['a', 'b'] })
  vi.advanceTimersByTime(0)
  expect(container.find(pages({ topic: 1 }))).toBeUndefined()
})

test('an answer that can’t be put into the value is an error', async () => {
  class Broken extends Pages {
    override more() {
      // Merging happens in the same `try` as the task, so this throw ends as an error state and
      // not as a rejection.
      return this.load(this.ask, () => {
        throw new Error('not a page')
      })
    }
  }
  const list = container.notifier(
    provider('broken', Broken, { topic: text, hot: flag })({ topic: 1 }),
  )
  const more = list.more()
  list.answers[1]?.resolve(['a'])
  expect(await more).toMatchObject({ status: 'error' })
})

test('what a build began ends before the next one, or with the provider', () => {
  const events = new EventStream<string>()
  class Last extends Notifier<readonly string[]> {
    build() {
      this.onDispose(
        events.listen((event) => {
          this.state = [...this.state, event]
        }),
      )
      return []
    }
  }
  const last = provider('last', Last)
  const notifier = container.notifier(last())
  // Runs the ending of the first build before the second listens. With both listeners in place,
  // one event would give two entries.
  notifier.refresh()
  events.add('a')
  expect(notifier.state).toEqual(['a'])
  vi.advanceTimersByTime(60_000)
  events.add('b')
  expect(notifier.state).toEqual(['a'])
})

test('a build that waits holds what it watched, and leaves nothing behind after the end', async () => {
  const steps: (() => void)[] = []
  class Patient extends AsyncNotifier<number> {
    async build() {
      await new Promise<void>((resolve) => {
        steps.push(resolve)
      })
      return this.watch(counter())
    }
  }
  const patient = provider('patient', Patient)
  const release = container.hold(patient())
  steps[0]?.()
  expect(await container.notifier(patient()).settled()).toBe(0)
  const count = container.notifier(counter())
  count.add()
  await Promise.resolve()
  // The second build is still waiting and hasn't watched the counter again. The hold of the first
  // build is released only once the second settles, so the counter outlasts this minute.
  vi.advanceTimersByTime(60_000)
  expect(container.find(counter())).toBe(count)

  release()
  vi.advanceTimersByTime(0)
  // Lets the build go on after its notifier was disposed. Its `watch` still reads the counter but
  // returns before it takes a hold, so nothing keeps the counter afterwards.
  steps[1]?.()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(container.find(counter())).toBeUndefined()
})

test('providers that watch each other fail, and don’t go round for ever', async () => {
  class Hen extends AsyncNotifier<string> {
    async build() {
      return `hen of ${this.watch(egg()).value}`
    }
  }
  class Egg extends AsyncNotifier<string> {
    async build() {
      return `egg of ${this.watch(hen()).value}`
    }
  }
  const hen = provider('hen', Hen)
  const egg = provider('egg', Egg)
  // The hen's build starts the egg's, which can read the hen because a loading state is set before
  // a build begins. Back in the hen, the egg is found to watch it already, so the hen's own
  // `watch` throws and its load fails.
  await expect(container.notifier(hen()).settled()).rejects.toThrow('circle')
})
