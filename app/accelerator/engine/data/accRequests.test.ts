/*
 * Checks the two interceptors of the accelerator through the real HTTP client. markAccRequest is
 * judged by the host, headers and query that the sandbox recorded, openAccAnswer by the result
 * that reaches the caller. The HTTP service is set up again after the test services have started,
 * so that it runs with just the interceptors under test.
 */
import { expect, test } from 'vitest'
import { markAccRequest } from '#app/accelerator/engine/data/markAccRequest.ts'
import { openAccAnswer } from '#app/accelerator/engine/data/openAccAnswer.ts'
import { BrimloAccKeyValues } from '#app/arch/BrimloAccKeyValues.ts'
import { brimloApiClient, initHttpService } from '#app/http/clients.ts'
import { startTestServices } from '#app/services/startTestServices.ts'
import { testPhone } from '#device/testPhone.ts'
import { Envelope } from '#sandbox/answers.ts'
import { testSandbox } from '#sandbox/testSandbox.ts'

test('each path finds its host, and enciphered answers are opened', async () => {
  await using sandbox = await testSandbox()
  using _phone = testPhone({ provider: sandbox.provider })
  await startTestServices()
  initHttpService({ interceptors: [markAccRequest, openAccAnswer], statusHandlers: [] })
  // The text beyond ASCII and the long note check that a result survives enciphering and opening
  // whole, whatever its letters or size.
  const result = { nodes: ['上海', '东京'], note: 'x'.repeat(60_000) }
  // Asks for one path with an enciphered answer, checks what holds for every path, and returns the
  // host and referer, which differ.
  const ask = async (path: string) => {
    sandbox.answer('GET', path, { enciphered: true, handle: () => result })
    const answer = await brimloApiClient.getResult(path)
    expect(answer).toMatchObject({ ok: true, value: { status: 'ok', result } })
    const { host, headers, query } = sandbox.requests.at(-1) ?? {}
    expect(query).toMatchObject({ client_type: 'acc_mobile', is_normal: '0', uuid: query?.imei })
    expect(headers?.['app-type']).toBe('acc')
    return [host, headers?.referer]
  }

  const web = 'https://web.brimlo.test/'
  expect(await ask('/proxy/get_charge_price/')).toEqual(['acc.brimlo.test', web])
  // Just the closing "/" is missing, yet the path no longer counts as the accelerator's: the host
  // becomes the community's, and the referer isn't the web address.
  expect(await ask('/proxy/get_charge_price')).toEqual([
    'api.brimlo.test',
    'https://api.brimlo.test/',
  ])
  BrimloAccKeyValues.apiMode.set(1)
  // Not an accelerator path either, but in this mode the current API isn't the production one, so
  // markAccRequest leaves the host alone.
  expect((await ask('/game/detail/'))[0]).toBe('test-api.brimlo.test')
})

test('an answer that can’t be opened passes as it is', async () => {
  await using sandbox = await testSandbox()
  using _phone = testPhone({ provider: sandbox.provider })
  await startTestServices()
  initHttpService({ interceptors: [openAccAnswer], statusHandlers: [] })
  // Spreading gives a plain object to which the mark "f" can be added; below, its fields are put
  // onto a real Envelope.
  const answer = { ...new Envelope('ok', { result: 'bm8gY2lwaGVy' }), f: 'yes' }
  sandbox.answer('GET', '/broken/', () => Object.assign(new Envelope('ok'), answer))
  // The caller gets the very text that was sent as the result, and a success rather than an error.
  expect(await brimloApiClient.getResult('/broken/')).toMatchObject({
    value: { status: 'ok', result: 'bm8gY2lwaGVy' },
  })
})
