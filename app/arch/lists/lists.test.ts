import { beforeEach, expect, test } from 'vitest'
import { AttachableListContentMixin } from '#app/arch/lists/AttachableListContentMixin.ts'
import { ListContentMixin } from '#app/arch/lists/ListContentMixin.ts'
import type { Page, PageStart } from '#app/arch/lists/PagedNotifier.ts'
import { Notifier } from '#app/arch/providers/Notifier.ts'
import { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import { provider } from '#app/arch/providers/provider.ts'

const offline = new Error('offline')
const first = { limit: 30, offset: 0, lastval: undefined }
let container: ProviderContainer

type Answer = readonly string[] | Page<string> | Error | undefined

/** A list whose pages the test answers, in any order. */
class Letters extends ListContentMixin<string> {
  readonly asked: PageStart[] = []
  readonly answers: ((answer: Answer) => void)[] = []

  async loadPage(start: PageStart) {
    this.asked.push(start)
    const answer = await new Promise<Answer>((resolve) => {
      this.answers.push(resolve)
    })
    if (answer instanceof Error) throw answer
    return answer
  }

  remove(letter: string): void {
    this.update((letters) => letters.filter((other) => other !== letter))
  }
}
const letters = provider('letters', Letters)

async function lettersWith(...items: string[]): Promise<Letters> {
  const list = container.notifier(letters())
  list.answers[0]?.(items)
  await list.settled()
  return list
}

beforeEach(() => {
  container = new ProviderContainer()
})

test('10,000 items page, refresh and fail without one being lost', async () => {
  const all = Array.from({ length: 10_000 }, (_, index) => index)
  class Numbers extends ListContentMixin<number> {
    fails = false
    async loadPage({ limit, offset }: PageStart) {
      if (this.fails) throw offline
      return all.slice(offset, offset + limit)
    }
  }
  const list = container.notifier(provider('numbers', Numbers)())
  await list.settled()
  while (await list.loadMore()) {
    if (list.state.value?.length !== 6000) continue
    list.fails = true
    await expect(list.loadMore()).rejects.toBe(offline)
    expect(list.state).toEqual({ status: 'error', value: all.slice(0, 6000), error: offline })
    await expect(list.refresh()).rejects.toBe(offline)
    expect(list.state.value).toHaveLength(6000)
    list.fails = false
  }
  expect(list.state).toEqual({ status: 'data', value: all })

  await list.refresh()
  expect(list.state).toEqual({ status: 'data', value: all.slice(0, 30) })
  expect(await list.loadMore()).toBe(true)
  expect(list.state.value).toEqual(all.slice(0, 60))
})

test('loads one page after the other until one is empty', async () => {
  const list = await lettersWith('a')
  const more = list.loadMore()
  expect(list.state).toEqual({ status: 'loading', value: ['a'] })
  expect(await list.loadMore()).toBe(false)
  // Somebody deletes a letter meanwhile.
  list.remove('a')
  list.answers[1]?.({ items: ['b', 'c'], lastval: 7 })
  expect(await more).toBe(true)
  expect(list.state).toEqual({ status: 'data', value: ['b', 'c'] })

  const last = list.loadMore()
  list.answers[2]?.(undefined)
  expect(await last).toBe(true)
  expect(await list.loadMore()).toBe(false)
  expect(list.asked).toEqual([first, { ...first, offset: 1 }, { limit: 30, offset: 2, lastval: 7 }])
})

test('a refresh counts against all that began before it', async () => {
  const list = await lettersWith('a')
  const more = list.loadMore()
  const older = list.refresh()
  const newer = list.refresh()
  list.answers[2]?.(['older'])
  await older
  expect(list.state.value).toEqual(['a'])
  list.answers[3]?.({ items: ['newer'], lastval: 'x' })
  await newer
  list.answers[1]?.(['late'])
  await more
  expect(list.state).toEqual({ status: 'data', value: ['newer'] })

  const failing = list.loadMore()
  expect(list.asked[4]).toEqual({ limit: 30, offset: 1, lastval: 'x' })
  const again = list.refresh()
  list.answers[5]?.([])
  await again
  list.answers[4]?.(offline)
  await expect(failing).rejects.toBe(offline)
  expect(list.state).toEqual({ status: 'data', value: [] })
})

test('a refresh that fails leaves the page that loads beside it', async () => {
  const list = await lettersWith('a')
  const more = list.loadMore()
  const refresh = list.refresh()
  list.answers[2]?.(offline)
  await expect(refresh).rejects.toBe(offline)
  list.answers[1]?.(['b'])
  await more
  expect(list.state).toEqual({ status: 'data', value: ['a', 'b'] })
})

test('a list that never came is loaded anew, and shows that', async () => {
  const list = container.notifier(letters())
  list.answers[0]?.(offline)
  await expect(list.settled()).rejects.toBe(offline)
  const refresh = list.refresh()
  expect(list.state).toEqual({ status: 'loading' })
  list.answers[1]?.(offline)
  await expect(refresh).rejects.toBe(offline)
  const more = list.loadMore()
  list.answers[2]?.(['a'])
  expect(await more).toBe(true)
  expect(list.state).toEqual({ status: 'data', value: ['a'] })
})

class Season extends Notifier<string> {
  build() {
    return 'spring'
  }
  change(season: string): void {
    this.state = season
  }
}
const season = provider('season', Season)

test('a page brings its attachment; a change around the list brings a new one', async () => {
  class Games extends AttachableListContentMixin<string, string> {
    async loadPage({ offset }: PageStart) {
      return { items: offset < 2 ? [`game ${offset}`] : [], attachment: this.watch(season()) }
    }
  }
  const list = container.notifier(provider('games', Games)())
  await list.settled()
  await list.loadMore()
  await list.loadMore()
  expect(await list.loadMore()).toBe(false)
  const items = ['game 0', 'game 1']
  expect(list.state.value).toEqual({ items, attachment: 'spring' })

  container.notifier(season()).change('summer')
  await Promise.resolve()
  expect(await list.settled()).toEqual({ items, attachment: 'summer' })
  expect(await list.loadMore()).toBe(true)
})
