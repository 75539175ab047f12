/*
 * Sends a series of requests to one sandbox and compares each answer with the message expected for
 * it. The cases cover the signature, the age of the request, its repetition and the characters of
 * the nonce.
 */
import { expect, test } from 'vitest'
import { makeNonce } from '#app/platform/nonce.ts'
import { ask, signed, testSandbox } from '#sandbox/testSandbox.ts'

const day = 24 * 3600

test('answers signed requests only', async () => {
  await using sandbox = await testSandbox()
  sandbox.answer('GET', '/checked/', () => 'secret')
  const now = Math.floor(Date.now() / 1000)
  // Signed once and sent twice: the second case counts as a replay only because the first has used
  // the same nonce.
  const good = signed('/checked/')
  // An empty message stands for success. Yesterday's nonce is part of a matching signature, so it
  // takes the check of its characters to refuse it.
  const cases: [name: string, path: string, query: Record<string, string>, message: string][] = [
    ['signed', '/checked/', good, ''],
    ['replayed', '/checked/', good, '重复的请求'],
    [
      'without the closing "/", which the signature always has',
      '/checked',
      signed('/checked/'),
      '',
    ],
    ['a clock four minutes ahead', '/checked/', signed('/checked/', now + 240), ''],
    ['six minutes old', '/checked/', signed('/checked/', now - 360), '请求已过期'],
    ['six minutes ahead', '/checked/', signed('/checked/', now + 360), '请求已过期'],
    ['signed for another path', '/checked/', signed('/other/'), '签名错误'],
    ['for another user', '/checked/', { ...signed('/checked/'), brimlo_id: '8' }, '签名错误'],
    ['with another nonce', '/checked/', { ...signed('/checked/'), nonce: 'fresh' }, '签名错误'],
    [
      'a nonce of yesterday',
      '/checked/',
      signed('/checked/', now, makeNonce(now - day)),
      '签名错误',
    ],
    ['unsigned', '/checked/', {}, '签名错误'],
  ]
  for (const [name, path, query, message] of cases) {
    const { code, envelope } = await ask(sandbox, path, { query })
    expect({ code, ...envelope }, name).toMatchObject(
      message
        ? { code: 403, status: 'failed', msg: message, result: null }
        : { code: 200, status: 'ok', result: 'secret' },
    )
  }
})
