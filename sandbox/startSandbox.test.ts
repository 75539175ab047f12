/*
 * Runs the sandbox over real connections and checks what a client sees of it: the envelope,
 * replaced answers, the request log, the login and the certificate. Each test starts a sandbox of
 * its own, which `await using` closes at the end, so changed answers and logged requests don't
 * reach the next test.
 */
import { Agent, request } from 'undici'
import { expect, test } from 'vitest'
import { Envelope } from '#sandbox/answers.ts'
import { ask, signed, testSandbox } from '#sandbox/testSandbox.ts'

test('answers in the envelope, on every host, with and without a closing "/"', async () => {
  await using sandbox = await testSandbox()
  const path = '/game/mobile/get_rank_list'
  for (const end of ['/', '']) {
    // Signed with the closing "/" in both rounds, since the check adds a missing one before it
    // computes the signature.
    const question = { query: signed(`${path}/`), headers: { host: 'acc.brimlo.test' } }
    const { headers, envelope } = await ask(sandbox, path + end, question)
    expect(headers['content-type']).toBe('application/json; charset=utf-8')
    // Compares the order of the fields as well, which `toMatchObject` would ignore.
    expect(Object.keys(envelope)).toEqual(['status', 'msg', 'version', 'protocol', 'result'])
    expect(envelope).toMatchObject({ status: 'ok', msg: '', protocol: null })
  }
  expect((await ask(sandbox, '/no/such/path/')).code).toBe(404)
  expect((await ask(sandbox, '/game/icon/1.png')).code).toBe(404)
})

test('a test changes one answer and reads what was asked', async () => {
  await using sandbox = await testSandbox()
  const path = '/game/mobile/get_rank_list/'
  // Signs anew on every call, because a repeated nonce would be refused as a replay.
  const envelope = async () => (await ask(sandbox, path, { query: signed(path) })).envelope
  const usual = await envelope()
  const undo = sandbox.answer('GET', path, () => new Envelope('failed', { msg: '维护中' }))
  // Laid over the change before it: undoing this one brings back "failed", and undoing both the
  // usual answer.
  const undoLater = sandbox.answer('GET', path, () => [])

  expect((await envelope()).result).toEqual([])
  undoLater()
  expect(await envelope()).toMatchObject({ status: 'failed', msg: '维护中' })
  undo()
  expect(await envelope()).toEqual(usual)

  // `open` lets the request below do without a signature.
  sandbox.answer('POST', '/echo/', { open: true, handle: ({ form }) => form.word })
  await ask(sandbox, '/echo/', {
    query: { a: '1 2' },
    headers: { cookie: 'x=1; y=2=3' },
    form: { word: '你好 & +' },
  })
  // The newest request is last in the log. The cookie "y=2=3" shows that only the first "="
  // separates name and value.
  expect(sandbox.requests.at(-1)).toMatchObject({
    method: 'POST',
    host: 'api.brimlo.test',
    path: '/echo/',
    query: { a: '1 2' },
    cookies: { x: '1', y: '2=3' },
    form: { word: '你好 & +' },
  })
})

test('knows the signed-in user by the login key', async () => {
  await using sandbox = await testSandbox()
  sandbox.answer('GET', '/mine/', { login: true, handle: ({ user }) => user?.brimlo_id })
  const { pkey, brimlo_id } = sandbox.login
  const status = async (query: Record<string, string>, cookie = '') => {
    // `signed` puts in the user id 7, yet the first two cases expect the id of `sandbox.login`:
    // the user comes from `pkey`, in the query or the cookie.
    const question = { query: { ...signed('/mine/'), ...query }, headers: { cookie } }
    const { envelope } = await ask(sandbox, '/mine/', question)
    return [envelope.status, envelope.result]
  }
  expect(await status({ pkey })).toEqual(['ok', brimlo_id])
  expect(await status({}, `a=b; pkey=${pkey}`)).toEqual(['ok', brimlo_id])
  expect(await status({ pkey: `${pkey}x` })).toEqual(['login', null])
  expect(await status({})).toEqual(['login', null])
})

test('HTTPS is trusted by those who are given the certificate, for all hosts of the domain', async () => {
  await using sandbox = await testSandbox()
  const { certificate, local } = sandbox.provider
  const get = async (servername: string, ca?: string) => {
    const dispatcher = new Agent({ connect: { servername, ca } })
    const { statusCode, body } = await request(`https://127.0.0.1:${local.https}/`, { dispatcher })
    await body.dump()
    return statusCode
  }
  expect(await get('api.brimlo.test', certificate)).toBe(200)
  expect(await get('brimlo.test', certificate)).toBe(200)
  await expect(get('api.brimlo.test')).rejects.toThrow('self-signed')
  // Here the certificate is trusted, and it is the name that fails.
  await expect(get('api.other.test', certificate)).rejects.toThrow('altnames')
})
