/*
 * Runs the ranking, the search, the region choice and the list of installed games against a
 * sandbox provider and a simulated phone. Tests replace single answers of the sandbox and then
 * count the requests it received, which shows what was asked anew and what came from memory or
 * disk. A new ProviderContainer plays the restarted application: it shares the phone's storage and
 * the login, but none of the state held in memory.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { startTestAccelerator } from '#app/accelerator/engine/startTestAccelerator.ts'
import { accGameRankList } from '#app/accelerator/engine/state/accGameRankList.ts'
import { gameDefaultRegion } from '#app/accelerator/engine/state/gameDefaultRegion.ts'
import { localAccGames } from '#app/accelerator/engine/state/localAccGames.ts'
import { searchedAccGames } from '#app/accelerator/engine/state/searchedAccGames.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import type { AnyNotifier } from '#app/arch/providers/Notifier.ts'
import { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import type { ProviderRef } from '#app/arch/providers/provider.ts'
import { platform } from '#app/platform/platform.ts'
import { testPhone } from '#device/testPhone.ts'
import { games } from '#sandbox/content/games.ts'
import { testSandbox } from '#sandbox/testSandbox.ts'

const rankPath = '/game/mobile/get_rank_list/'
const localPath = '/proxy/mobile/get_local_game_list/'
const [fox, mecha, ship] = games as [Game, Game, Game]
type Game = (typeof games)[number]

/** The notifier, as somebody uses it who stays. */
function use<N extends AnyNotifier>(container: ProviderContainer, ref: ProviderRef<N>): N {
  // hold returns the function that lets go again, so the notifier stays in use until the test
  // finishes.
  onTestFinished(container.hold(ref))
  return container.notifier(ref)
}

/** An accelerator on a phone with these games, and how often the provider was asked for something. */
async function prepare(...installed: Game[]) {
  const sandbox = await testSandbox()
  onTestFinished(() => sandbox[Symbol.asyncDispose]())
  const phone = testPhone({ provider: sandbox.provider })
  onTestFinished(() => phone[Symbol.dispose]())
  // Installed before the application starts, so that its first look at the phone already finds
  // them.
  for (const { packageName } of installed) phone.owner.install(packageName)
  const started = await startTestAccelerator(sandbox.login)
  // Reads the sandbox's own record on each call, so a later call also sees requests made in the
  // meantime.
  const asked = (wanted: string) => sandbox.requests.filter(({ path }) => path === wanted)
  return { sandbox, phone, asked, ...started }
}

test('the ranking pages by the provider’s count, whatever is installed meanwhile', async () => {
  const { sandbox, phone, container, asked } = await prepare(fox)
  // One game of each page is missing: what follows still begins at 30.
  const all = games.map(({ id, name }) => ({ appid: id, name }))
  // Each slice of 30 loses its game at index 7, so a full page brings 29. An offset taken from the
  // number of games shown would be 29 for the second page, and would fetch one game twice.
  sandbox.answer('GET', rankPath, ({ query }) => ({
    list: all.slice(Number(query.offset), Number(query.offset) + 30).filter((_, at) => at !== 7),
  }))
  const ranking = use(container, accGameRankList({ sortType: '' }))
  const local = use(container, localAccGames())
  await Promise.all([ranking.settled(), local.settled()])
  await ranking.loadMore()
  const shown = ranking.state.value

  phone.owner.install(mecha.packageName)
  await local.refresh()
  await vi.waitFor(() => expect(local.state.value).toHaveLength(2))
  // Compares identity: refreshing the installed games must not even rebuild the ranking's value.
  expect(ranking.state.value).toBe(shown)
  await ranking.loadMore()
  expect(asked(rankPath).map(({ query }) => query.offset)).toEqual(['0', '30', '60'])
  // Two full pages give 29 games each and the last one adds 2. The Set would shrink below 60 if a
  // game came twice.
  expect(new Set(ranking.state.value?.items.map(({ value }) => value.appid)).size).toBe(60)
})

test('another order replaces the list, unless it can’t be loaded', async () => {
  const { sandbox, container, asked } = await prepare()
  const ranking = use(container, accGameRankList({ sortType: '' }))
  const [first] = (await ranking.settled()).items
  expect(first?.title).toBe(fox.name)
  expect(ranking.state.value?.attachment?.sortTypes[2]).toEqual({ key: 'score', desc: '评分' })

  // This answer can't be decoded, so changeFilter has to fail and go back to the order it had. The
  // returned function restores the sandbox's usual answer.
  const undo = sandbox.answer('GET', rankPath, () => ['rubbish'])
  await expect(ranking.changeFilter('score')).rejects.toMatchObject({ kind: 'decodeError' })
  undo()
  await ranking.loadMore()
  // The very same object as before: the failed change has not replaced the list.
  expect(ranking.state.value?.items[0]).toBe(first)

  await ranking.changeFilter('score')
  // The order is already the current one, so this second call must not send a request.
  await ranking.changeFilter('score')
  const scores = ranking.state.value?.items.map(({ score }) => Number(score)) ?? []
  expect(scores).toEqual(scores.toSorted((a, b) => b - a))
  // In turn: the first page, the failed change, the next page in the former order, and the change
  // that succeeded.
  expect(asked(rankPath).map(({ query }) => query.sort_type)).toEqual([
    undefined,
    'score',
    undefined,
    'score',
  ])
})

test('the region that was chosen for a game outlives the application', async () => {
  const { container } = await prepare()
  const several = games.find(({ regions }) => regions.length > 1) as Game
  // Goes through the search instead of asking for the region directly, so it also covers how a
  // list entry picks up the stored choice.
  const find = async (from: ProviderContainer) => {
    const [game] = await from.notifier(searchedAccGames({ keyword: several.name })).settled()
    return game
  }
  const [home, other] = several.regions
  // Nothing has been chosen yet, so the game's first region applies.
  expect(await find(container)).toMatchObject({
    regionId: home?.id,
    regionName: home?.name,
    hasMultipleRegions: true,
  })

  const region = use(container, gameDefaultRegion({ appid: several.id }))
  await region.change(String(other?.id), String(other?.name))
  expect(region.state.value).toEqual({ regionId: other?.id, regionName: other?.name })
  // The new container has nothing in memory, so the choice can only come from what was stored.
  expect(await find(new ProviderContainer())).toMatchObject({ regionId: other?.id })

  const nameless = container.notifier(gameDefaultRegion({ appid: '' }))
  await nameless.change('1', 'x')
  expect(await nameless.settled()).toBeUndefined()
})

test('installed games are known at once, and stay known when the provider names none', async () => {
  const { sandbox, phone, container, log, asked } = await prepare(fox)
  const titles = async (from: ProviderContainer) => {
    const local = use(from, localAccGames())
    await local.settled()
    // Answers with a function, because the list may change after it has settled and the tests
    // compare both moments.
    return () => local.state.value?.map(({ title }) => title)
  }
  expect((await titles(container))()).toEqual([fox.name])

  phone.owner.install(ship.packageName)
  const shown = await titles(new ProviderContainer())
  // The stored list comes first and doesn't know the new game; the refresh that follows adds it.
  expect(shown()).toEqual([fox.name])
  await vi.waitFor(() => expect(shown()).toEqual([fox.name, ship.name]))

  // Neither an empty list nor an undecodable answer may clear the games that are already known.
  for (const answer of [() => ({ list: [] }), () => 'rubbish']) {
    sandbox.answer('POST', localPath, answer)
    const before = asked(localPath).length
    const still = await titles(new ProviderContainer())
    // The request must have arrived before the titles are compared, or the check would pass
    // without the provider having been asked.
    await vi.waitFor(() => expect(asked(localPath)).toHaveLength(before + 1))
    expect(still()).toEqual([fox.name, ship.name])
  }
  await vi.waitFor(() => expect(log.at(-1)?.message).toBe('从网络刷新失败'))

  const { cache } = await platform.files.folders()
  // A file that breaks off in the middle counts as no stored games: the list settles empty and the
  // failure is logged.
  await platform.files.writeText(`${cache}/local_acc_games_cache`, '[{"name"')
  expect((await titles(new ProviderContainer()))()).toEqual([])
  expect(log.map(({ message }) => message)).toContain('解析磁盘缓存失败')
})

test('nobody’s games are looked for', async () => {
  const { container, asked } = await prepare(fox)
  const local = use(container, localAccGames())
  expect(await local.settled()).toHaveLength(1)
  await IBrimloAuthService.get.logout()
  // The list empties by itself on sign-out, without a call to refresh.
  await vi.waitFor(() => expect(local.state.value).toEqual([]))
  expect(await new ProviderContainer().notifier(localAccGames()).settled()).toEqual([])
  // The single request dates from before the sign-out; the new container settled without sending
  // one.
  expect(asked(localPath)).toHaveLength(1)
})
