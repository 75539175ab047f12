import {
  constants,
  createCipheriv,
  createDecipheriv,
  createHash,
  createPublicKey,
  publicEncrypt,
} from 'node:crypto'
import { gzipSync } from 'node:zlib'
import { expect, test } from 'vitest'
import { answerKey, serverPublicKey } from '#app/platform/keys.ts'
import { ask, testSandbox } from '#sandbox/testSandbox.ts'

const publicKey = createPublicKey({
  key: Buffer.from(serverPublicKey.split('\n').slice(1, -1).join(''), 'base64'),
  type: 'spki',
  format: 'der',
})

const md5 = (text: string) => createHash('md5').update(text).digest('hex')

/** Encrypts a text as the application does: with AES, or with DES when the key has 8 letters. */
function encrypt(text: string, bodyKey = 'k3y-0f_16.letter', age = 0) {
  const cipher =
    bodyKey.length === 8
      ? createCipheriv('des-ede3-cbc', bodyKey.repeat(3), 'tqzwyvxs')
      : createCipheriv('aes-128-cbc', bodyKey, 'zyxwqrstuvzyxwqr')
  const data = Buffer.concat([cipher.update(gzipSync(text)), cipher.final()]).toString('base64')
  const key = publicEncrypt(
    { key: publicKey, padding: constants.RSA_PKCS1_PADDING },
    Buffer.from(bodyKey),
  ).toString('base64')
  const time = String(Math.floor(Date.now() / 1000) - age)
  return { form: { key, data, sid: md5(key + time) + md5(data) }, query: { time_: time } }
}

test('opens encrypted bodies and refuses broken ones', async () => {
  await using sandbox = await testSandbox()
  sandbox.answer('POST', '/login/', { open: true, handle: ({ form }) => form })
  const text = JSON.stringify({ phone: '13800000000', 名: '值', count: 2 })
  const fields = { phone: '13800000000', 名: '值', count: '2' }
  const good = encrypt(text)
  const changed = (field: string, value: string) => {
    const { form, query } = encrypt(text)
    const next = { ...form, [field]: value }
    return { form: { ...next, sid: md5(next.key + query.time_) + md5(next.data) }, query }
  }

  const cases: [name: string, question: ReturnType<typeof encrypt>, refusal: string][] = [
    ['AES', good, ''],
    ['DES', encrypt(text, '8letters'), ''],
    ['replayed', good, '重复的请求'],
    ['ten minutes old', encrypt(text, undefined, 600), '请求已过期'],
    ['another time than sealed', { ...encrypt(text), query: { time_: '1' } }, '请求数据校验失败'],
    [
      'key of another body',
      changed('key', encrypt(text, 'an0ther-16-bytes').form.key),
      '请求数据解密失败',
    ],
    ['no key', changed('key', ''), '请求数据解密失败'],
    ['cut data', changed('data', good.form.data.slice(0, 24)), '请求数据解密失败'],
  ]
  for (const [name, question, refusal] of cases) {
    const { code, envelope } = await ask(sandbox, '/login/', question)
    expect([code, envelope.msg, envelope.result], name).toEqual(
      refusal ? [403, refusal, null] : [200, '', fields],
    )
  }
})

test('hides a result from those without the answer key', async () => {
  await using sandbox = await testSandbox()
  const result = { nodes: ['上海', '东京'], note: 'x'.repeat(200) }
  sandbox.answer('GET', '/nodes/', { open: true, enciphered: true, handle: () => result })
  const { envelope } = await ask(sandbox, '/nodes/')
  expect(envelope).toMatchObject({ status: 'ok', f: true })

  const cipher = createDecipheriv('aes-128-cbc', answerKey, answerKey)
  const text = cipher.update(envelope.result.replaceAll('\n', ''), 'base64', 'utf8')
  expect(JSON.parse(text + cipher.final('utf8'))).toEqual(result)
})
