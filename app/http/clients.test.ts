/*
 * Tests the API clients from the call down to what arrives at the other end. A sandbox plays the
 * provider and records its requests, a test phone supplies network, proxy and files, and small
 * local servers stand for hosts of others. The tests cover the dressing of a request, one-time
 * signatures, the kind given to each failure, proxies, and what may reach strangers or the log.
 * Services are started after the phone is in place, and a login comes before the checks that need
 * its keys.
 */
import { once } from 'node:events'
import { readdirSync, readFileSync } from 'node:fs'
import { createServer, type RequestListener } from 'node:http'
import type { AddressInfo } from 'node:net'
import { join } from 'node:path'
import { expect, test, vi } from 'vitest'
import { markAccRequest } from '#app/accelerator/engine/data/markAccRequest.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { initLogger } from '#app/arch/initLogger.ts'
import { logger } from '#app/arch/logger.ts'
import { QztTokenProvider } from '#app/arch/QztTokenProvider.ts'
import type { ApiOptions } from '#app/http/ApiRequest.ts'
import { brimloApiClient, initHttpService, preResolveUrl, rawApiClient } from '#app/http/clients.ts'
import { loadCookies } from '#app/http/cookies.ts'
import { systemProxyObserver } from '#app/http/systemProxy.ts'
import { startTestServices } from '#app/services/startTestServices.ts'
import { testPhone } from '#device/testPhone.ts'
import { Envelope, PlainAnswer } from '#sandbox/answers.ts'
import { testSandbox } from '#sandbox/testSandbox.ts'

/** A host of somebody else. */
async function serve(listener: RequestListener) {
  // Port 0 lets the system pick a free one, so the address is known only once the server listens.
  const server = createServer(listener).listen(0, '127.0.0.1')
  await once(server, 'listening')
  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}/`,
    // `close` only refuses new connections; those still open, such as one whose answer never ends,
    // have to be cut as well.
    [Symbol.dispose]() {
      server.close()
      server.closeAllConnections()
    },
  }
}

test('a request goes the whole way: described, signed, with cookies and sealed', async () => {
  await using sandbox = await testSandbox()
  using _phone = testPhone({ provider: sandbox.provider })
  await startTestServices()
  const { brimlo_id, pkey } = sandbox.login
  await IBrimloAuthService.get.login(brimlo_id, pkey)
  const token = await QztTokenProvider.get.reset()
  sandbox.answer('POST', '/save/', {
    login: true,
    // Sends the form back as the sandbox read it, so equal fields show that sealing and encoding
    // lost nothing.
    handle: ({ form }) =>
      new PlainAnswer(200, JSON.stringify(new Envelope('ok', { result: form })), {
        'set-cookie': ['sid=1; Path=/save', 'shared=2; Domain=.brimlo.test'],
      }),
  })

  // A space, "&" and "+" have a meaning of their own in forms and would come back changed if they
  // weren't escaped.
  const fields = { name: '名字 & +', text: 'x'.repeat(300) }
  for (const encrypt of [undefined, 'aes', 'des'] as const) {
    const answer = await brimloApiClient.postResult('/save/', fields, { options: { encrypt } })
    expect(answer).toMatchObject({ ok: true, value: { status: 'ok', result: fields } })
  }
  const saves = sandbox.requests.filter(({ path }) => path === '/save/')
  // Only the two sealed requests carry `time_` in the query.
  expect(saves.map(({ query }) => query.time_ !== undefined)).toEqual([false, true, true])
  // Looks at the last of the three requests, as the first can't yet carry the cookies that its own
  // answer sets.
  const { query, headers, host } = saves.at(-1) ?? {}
  // `sid` is there because "/save" covers "/save/"; it comes before `shared` because the host's
  // own cookies go first.
  expect(headers?.cookie).toBe(`x_qzt_tokenid=${token}; pkey=${pkey}; sid=1; shared=2`)
  expect(headers).toMatchObject({
    'user-agent': expect.stringMatching(/^Mozilla.* ApiDralen\/1\.0$/),
    referer: 'https://api.brimlo.test/',
  })
  expect(host).toBe('acc.brimlo.test')
  expect(query).toMatchObject({
    build: '1',
    version: '1.0.0',
    imei: expect.stringMatching(/^\w{32}$/),
    x_client_type: 'mobile',
    x_app: 'brimlo_acc',
    os_type: 'Android',
    x_os_type: 'Android',
    os_version: '14',
    device_info: 'Desktop',
    channel: 'desktop',
    brimlo_id,
    dw: '413',
  })

  // `sid` is missing here, as it was set without a domain and stays with its host, while `shared`
  // goes to the whole domain.
  const web = await loadCookies(new URL('https://web.brimlo.test/'))
  expect(Object.fromEntries(web.map(({ name, value }) => [name, value]))).toEqual({
    shared: '2',
    pkey,
    x_pkey: pkey,
    x_qzt_tokenid: token,
    x_brimlo_id: brimlo_id,
  })
  // The name merely ends in the same letters; a host belongs to a domain only from a dot on.
  expect(await loadCookies(new URL('https://notbrimlo.test/'))).toEqual([])
})

test('a signature holds for one request, as it was signed', async () => {
  await using sandbox = await testSandbox()
  using _phone = testPhone({ provider: sandbox.provider })
  await startTestServices()
  const sign = () => preResolveUrl('https://api.brimlo.test/account/tips_state?a=1')
  const ask = async (url: URL) => {
    // A status of 400 or more arrives on the error side, so the code is read from either side.
    const answer = await rawApiClient.requestResponse('GET', url.href)
    return answer.ok ? answer.value.statusCode : answer.error.httpErrorCode
  }
  const url = await sign()
  expect(url.searchParams.get('a')).toBe('1')
  expect(await ask(url)).toBe(200)
  // The very same address again: its signature is used up.
  expect(await ask(url)).toBe(403)
  // Signed afresh, so that the refusal comes from the changed `brimlo_id` and not from a second
  // use.
  const other = await sign()
  other.searchParams.set('brimlo_id', '8')
  expect(await ask(other)).toBe(403)
})

test('every failure has its kind', async () => {
  await using sandbox = await testSandbox()
  using phone = testPhone({ provider: sandbox.provider })
  await startTestServices()
  // Promises 100 bytes and cuts the connection after the first few.
  using breaking = await serve((_, response) => {
    response.writeHead(200, { 'content-length': 100 }).write('{"status":', () => response.destroy())
  })
  // Promises as much but keeps the connection open, so the time limit has to hold for the body
  // too, not just until the headers come.
  using silent = await serve((_, response) => {
    response.writeHead(200, { 'content-length': 100 }).write('{"status":')
  })
  // "/list/" is valid JSON but no object, which `readResult` refuses. "/leave/" takes the phone
  // off its networks while the request is still waiting.
  const answers = {
    '/rubbish/': () => new PlainAnswer(200, '<html>'),
    '/list/': () => new PlainAnswer(200, '[]'),
    '/error/': () => new PlainAnswer(502),
    '/never/': () => new Promise(() => {}),
    '/expired/': () => new Envelope('expired', { msg: '已过期' }),
    '/leave/': () => new Promise(() => phone.owner.connect([])),
  }
  for (const [path, answer] of Object.entries(answers)) sandbox.answer('GET', path, answer)

  // The two "/leave/" cases have to stay last and in this order: the first loses the network on
  // the way, the second starts without one, and so would any case after them.
  const cases: [url: string, kind: string, options?: ApiOptions][] = [
    ['/rubbish/', 'decodeError'],
    ['/list/', 'decodeError'],
    ['/error/', 'serverUndefined'],
    ['/never/', 'timeout', { receiveTimeout: 50 }],
    ['/expired/', 'serverDefined', { showToast: false }],
    [breaking.url, 'network'],
    [silent.url, 'timeout', { receiveTimeout: 50 }],
    ['https://nowhere.invalid/', 'network'],
    ['http://127.0.0.1:1/', 'network'],
    ['/leave/', 'network'],
    ['/leave/', 'noInternet'],
  ]
  for (const [url, kind, options = {}] of cases) {
    // `String` accepts whatever it is given, so a `decodeError` must come from reading the
    // envelope.
    const answer = await brimloApiClient.getModel(url, String, { options })
    expect(answer, url).toMatchObject({ ok: false, error: { name: 'RemoteException', kind } })
  }
})

test('somebody who could read along gets no request of the user’s', async () => {
  await using sandbox = await testSandbox()
  using phone = testPhone({ provider: sandbox.provider })
  await startTestServices()
  // A proxy is asked for plain HTTP with the whole address, so this shows which requests went
  // through it.
  const asked: (string | undefined)[] = []
  using proxy = await serve(({ url }, response) => {
    asked.push(url)
    response.end('{}')
  })
  phone.owner.systemProxy = new URL(proxy.url).host
  // The app event follows each change of the proxy setting and is awaited before the next request,
  // so that the clients go by the new setting.
  await systemProxyObserver.onAppEvent(1)
  const refused = await brimloApiClient.getResult('/account/tips_state/')
  const sent = await rawApiClient.getResult('http://somebody.test/x')
  phone.owner.systemProxy = 'proxy.local:80'
  await systemProxyObserver.onAppEvent(1)
  const direct = await brimloApiClient.getResult('/account/tips_state/')

  expect(refused).toMatchObject({ ok: false, error: { kind: 'unknown' } })
  // The proxy's "{}" has no status, which reads as `ignore`; the call still counts as answered.
  expect([sent.ok, direct.ok]).toEqual([true, true])
  expect(asked).toEqual(['http://somebody.test/x'])
})

test('no secret reaches another host or the log', async () => {
  await using sandbox = await testSandbox()
  using phone = testPhone({ provider: sandbox.provider })
  await startTestServices()
  await initLogger({ directory: '/cache/logs', printStack: true, collapse: false })
  initHttpService({ interceptors: [markAccRequest], statusHandlers: [] })
  const { brimlo_id, pkey } = sandbox.login
  await IBrimloAuthService.get.login(brimlo_id, pkey)
  const token = (await QztTokenProvider.get.reset()) ?? ''
  const heard: string[] = []
  using stranger = await serve(async (request, response) => {
    const body = await request.toArray()
    // Address, headers and body are all kept, so a secret is noticed wherever it travels.
    heard.push(JSON.stringify([request.url, request.rawHeaders, body.join()]))
    // Claims a cookie for the provider's domain; the last request below must still carry the
    // `pkey` of the login.
    response.setHeader('set-cookie', ['pkey=stolen; Domain=.brimlo.test', 'own=1'])
    response.end('{"status":"ok"}')
  })
  // Comes with a 500, and yet the jar keeps it: the last request sends `sid` along.
  const cookie = { 'set-cookie': 'sid=SESSION; Domain=.brimlo.test' }
  sandbox.answer('POST', '/fail/', () => new PlainAnswer(500, '', cookie))
  sandbox.answer('POST', '/refuse/', () => new Envelope('failed', { msg: '维护中' }))
  // A 307 asks for the same method and body at the new address, unlike a 302, after which clients
  // commonly turn a POST into a GET.
  sandbox.answer('POST', '/away/', () => new PlainAnswer(307, '', { location: stranger.url }))

  const secrets = { password: 'PASSWORD', id_card: 'IDENTITY' }
  const options = { showToast: false }
  for (const path of ['/fail/', '/refuse/', '/away/', '/nowhere/']) {
    const answer = await brimloApiClient.postResult(path, secrets, { options })
    // Logging the exception writes its text, with address, message and cause, which is how request
    // data could get into the log.
    if (!answer.ok) logger.e('It failed', answer.error)
  }
  await brimloApiClient.getResult(stranger.url)
  await rawApiClient.getResult(stranger.url)
  await brimloApiClient.getResult('/account/tips_state/')
  logger.e('The end')

  const folder = join(phone.data, 'files/cache/logs')
  const log = () =>
    readdirSync(folder)
      .map((name) => readFileSync(join(folder, name), 'utf8'))
      .join()
  // Log lines reach the file some time after the call. Without waiting for the last one, the
  // checks for absent secrets could pass on a log that is still empty.
  await vi.waitFor(() => expect(log()).toContain('The end'))
  // Shows that failures were in fact logged, address included, so the checks below have something
  // to search.
  expect(log()).toContain('500 POST https://api.brimlo.test/fail/')
  // One request by way of "/away/" and one from each client directly.
  expect(heard).toHaveLength(3)
  for (const secret of [pkey, token, 'SESSION', 'PASSWORD', 'IDENTITY']) {
    expect(log()).not.toContain(secret)
    // In an address or a form a secret would stand percent-encoded, which the plain search can
    // miss.
    expect(log()).not.toContain(encodeURIComponent(secret))
  }
  for (const secret of [pkey, token, 'SESSION', brimlo_id])
    expect(heard.join()).not.toContain(secret)
  // The provider itself still gets the key, in a cookie as well as in the query; keeping it from
  // others mustn't remove it here.
  const { cookies, query } = sandbox.requests.at(-1) ?? {}
  expect(cookies).toMatchObject({ pkey, sid: 'SESSION' })
  expect(query?.pkey).toBe(pkey)
})
