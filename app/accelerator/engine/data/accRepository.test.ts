/*
 * Exercises the accelerator's request functions against a sandbox provider, from both ends. The
 * first test makes calls and looks at the last request the sandbox recorded, so it checks names,
 * values and order of the parameters but not the answers. The second test reads the answers: first
 * those the sandbox gives by itself, then ones put in place by hand to tell empty, null and
 * malformed results apart. Both need the sandbox first, then the phone that uses its provider,
 * then the accelerator started with the sandbox's login.
 */
import { expect, test, vi } from 'vitest'
import * as accRepository from '#app/accelerator/engine/data/accRepository.ts'
import { GatewayRouteData } from '#app/accelerator/engine/records/workerMessages.ts'
import { startTestAccelerator } from '#app/accelerator/engine/startTestAccelerator.ts'
import { unwrap } from '#app/arch/Either.ts'
import { toast } from '#app/ui/overlay/toast.tsx'
import { testPhone } from '#device/testPhone.ts'
import { games } from '#sandbox/content/games.ts'
import { testSandbox } from '#sandbox/testSandbox.ts'

test('requests say what is known, and leave out the rest', async () => {
  // Disposal runs in reverse order of declaration, so the phone goes before the sandbox whose
  // provider it uses.
  await using sandbox = await testSandbox()
  using _phone = testPhone({ provider: sandbox.provider })
  await startTestAccelerator(sandbox.login)
  // The provider refuses some of them.
  vi.spyOn(toast, 'warning').mockResolvedValue()
  const { stopAcc, postReportRouteData, getGameRankList, translate, feedbackPost } = accRepository
  const routes = new GatewayRouteData({ ipList: ['1.2.3.4'], domainList: ['a.example'] })
  const lists = '"ip_list":["1.2.3.4"],"domain_list":["a.example"]'

  // Each pair holds a call and the parameters it must send, in that order. In the first, a blank
  // acc_id disappears and 1500.9 ms is cut to 1500, not rounded to 1501. With the id 'x', which is
  // no number, the JSON has no acc_id at all, rather than a null.
  for (const [call, expected] of [
    [() => stopAcc(' ', '', 1500.9, 's1'), { session_id: 's1', duration: '1500' }],
    [
      () => stopAcc('70101', '2048', 1, 's1'),
      { session_id: 's1', acc_id: '70101', duration: '1', discharge: '2048' },
    ],
    [() => getGameRankList(30, 60), { offset: '60', limit: '30' }],
    [() => getGameRankList(30, 0, ''), { offset: '0', limit: '30', sort_type: '' }],
    [() => postReportRouteData('70101', routes), { data: `{"acc_id":70101,${lists}}` }],
    [() => postReportRouteData('x', routes), { data: `{${lists}}` }],
    [() => translate('', []), { text_list: '[]' }],
    [
      () => feedbackPost('70101', '', undefined, 's1', { text: '日志', log: 'https://a/b?c=1' }),
      {
        text: '日志',
        pro_type: '55657',
        acc_id: '70101',
        session_id: 's1',
        log: 'https://a/b?c=1',
      },
    ],
  ] as const) {
    // The result is dropped on purpose: a refused request has still been recorded, and what was
    // sent is what counts here.
    await call()
    const { query = {}, form = {}, method } = sandbox.requests.at(-1) ?? {}
    // What every request says of the phone comes after its own parameters, "build" first.
    const sent = Object.entries(method === 'POST' ? form : query)
    // Without a "build" the index is -1, and the whole list is compared; slice(0, -1) would
    // silently drop the last parameter.
    const end = sent.findIndex(([name]) => name === 'build')
    // Comparing entries instead of objects makes the order of the parameters count too.
    expect(end < 0 ? sent : sent.slice(0, end)).toEqual(Object.entries(expected))
  }
})

test('the provider’s answers are read, and a wrong one is told from an empty one', async () => {
  await using sandbox = await testSandbox()
  using _phone = testPhone({ provider: sandbox.provider })
  await startTestAccelerator(sandbox.login)
  const [fox] = games
  // The first package is no game. As toMatchObject compares the length of arrays, the one expected
  // entry also proves that the settings were left out.
  const packages = `com.android.settings,${fox?.packageName}`

  expect(unwrap(await accRepository.getLocalGameList(packages))?.list).toMatchObject([
    { appid: fox?.id, name: fox?.name },
  ])
  expect(unwrap(await accRepository.getPurchaseVipInfo())?.deposits?.[1]).toMatchObject({
    days: 90,
    isChecked: true,
  })
  // The answers keep the order of the texts, and a text with nothing to translate, such as
  // '12:00', comes back unchanged.
  expect(unwrap(await accRepository.translate(undefined, ['つづける', '12:00', 'Foo']))).toEqual([
    '继续',
    '12:00',
    '［译］Foo',
  ])
  await accRepository.searchGame('策略')
  expect(unwrap(await accRepository.getHotSearchKeywords())).toContain(fox?.name)

  // Replaces the sandbox's answer for the search path before asking, so each call below sees just
  // the result it passes.
  const search = (result: unknown) => {
    sandbox.answer('GET', '/proxy/mobile/search_game_v2/', () => result)
    return accRepository.searchGame('狐火')
  }
  // A result without "games" is an empty list, a null result is a success without a value, and a
  // game that is a bare string is a decodeError. Callers can therefore tell "nothing found" from
  // "not understood".
  expect(await search({})).toEqual({ ok: true, value: [] })
  expect(await search(null)).toEqual({ ok: true, value: undefined })
  expect(await search({ games: ['狐火'] })).toMatchObject({ error: { kind: 'decodeError' } })
})
