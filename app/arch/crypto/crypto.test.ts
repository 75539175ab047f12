import { createCipheriv, createHash } from 'node:crypto'
import { expect, test } from 'vitest'
import { desDecrypt, desEncrypt } from '#app/arch/crypto/des.ts'
import { md5Convert } from '#app/arch/crypto/md5.ts'
import { rsaEncrypt } from '#app/arch/crypto/rsa.ts'

// What Node.js makes of the same input; lengths around the ends of blocks.
test('MD5 and DES are right for every length', () => {
  for (let length = 0; length < 130; length++) {
    const text = '字'.repeat(length % 3) + 'x'.repeat(length)
    expect(md5Convert(text), `${length}`).toBe(createHash('md5').update(text).digest('hex'))
  }
  for (let length = 0; length < 20; length++) {
    const message = Buffer.from(Array.from({ length }, (_, at) => (at * 37 + length) % 256))
    const key = Buffer.from(`k3y~${1000 + length}`)
    const cipher = createCipheriv('des-ede3-cbc', Buffer.concat([key, key, key]), 'tqzwyvxs')
    const expected = Buffer.concat([cipher.update(message), cipher.final()])
    expect(Buffer.from(desEncrypt(key, 'tqzwyvxs', message)), `${length}`).toEqual(expected)
    expect(Buffer.from(desDecrypt(key, 'tqzwyvxs', expected)), `${length}`).toEqual(message)
  }
})

test('a sealed text is another each time; nothing stays nothing, and too much is refused', async () => {
  expect(await rsaEncrypt(' ')).toBe('')
  expect(await rsaEncrypt('密码')).not.toBe(await rsaEncrypt('密码'))
  await expect(rsaEncrypt('x'.repeat(118))).rejects.toThrow('too long')
})
