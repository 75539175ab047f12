import { expect, test } from 'vitest'
import { games } from '#sandbox/content/games.ts'
import { ask, signed, testSandbox } from '#sandbox/testSandbox.ts'

test('pages through the ranking in the chosen order', async () => {
  await using sandbox = await testSandbox()
  const path = '/game/mobile/get_rank_list/'
  const read = async (sort_type: string) => {
    const list: { appid: number; score: string; support_translate_language?: string }[] = []
    for (let size = 1; size > 0; ) {
      const query = { ...signed(path), offset: String(list.length), limit: '30', sort_type }
      const page = (await ask(sandbox, path, { query })).envelope.result.list
      size = page.length
      list.push(...page)
    }
    return list
  }
  const all = await read('')
  expect(new Set(all.map((game) => game.appid)).size).toBe(games.length)

  const scores = (await read('score')).map((game) => Number(game.score))
  expect(scores).toHaveLength(games.length)
  expect(scores).toEqual(scores.toSorted((a, b) => b - a))
  expect(await read('translate')).toEqual(all.filter((game) => game.support_translate_language))
})
