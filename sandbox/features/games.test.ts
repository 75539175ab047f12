import { expect, test } from 'vitest'
import { ask, signed, testSandbox } from '#sandbox/testSandbox.ts'

test('pages through the ranking in the chosen order', async () => {
  await using sandbox = await testSandbox()
  const path = '/game/mobile/get_rank_list/'
  const page = async (offset: number, sort_type: string) => {
    const query = { ...signed(path), offset: String(offset), limit: '30', sort_type }
    const { envelope } = await ask(sandbox, path, { query })
    return envelope.result.list as { appid: number; score: string; icon: string }[]
  }
  const [first, second, end] = [await page(0, ''), await page(30, ''), await page(1000, '')]
  expect(first).toHaveLength(30)
  expect(end).toEqual([])
  const ids = [...first, ...second].map((game) => game.appid)
  expect(new Set(ids).size).toBe(ids.length)

  const scores = [...(await page(0, 'score')), ...(await page(30, 'score'))].map((game) =>
    Number(game.score),
  )
  expect(scores).toHaveLength(ids.length)
  expect(scores).toEqual(scores.toSorted((a, b) => b - a))
})
