import { fromBase64, toBase64 } from '#app/arch/crypto/base64.ts'
import { remember } from '#app/arch/remember.ts'
import { notBlankStr } from '#app/arch/texts.ts'
import { serverPublicKey } from '#app/platform/keys.ts'

interface PublicKey {
  readonly modulus: bigint
  readonly exponent: bigint
  /** Bytes of what the key seals and opens. */
  readonly size: number
}

const readKey = remember(async (): Promise<PublicKey> => {
  const der = fromBase64(serverPublicKey.replace(/-----.*-----/g, ''))
  const algorithm = { name: 'RSA-OAEP', hash: 'SHA-256' }
  const key = await crypto.subtle.importKey('spki', der, algorithm, true, ['encrypt'])
  const { n = '', e = '' } = await crypto.subtle.exportKey('jwk', key)
  const modulus = fromBase64(n.replaceAll('-', '+').replaceAll('_', '/'))
  return { modulus: toNumber(modulus), exponent: toNumber(fromBase64(e)), size: modulus.length }
})

/** Seals a text, such as a password, for the provider; browsers don't offer this padding. */
export async function rsaEncrypt(text: string | null | undefined): Promise<string> {
  if (!notBlankStr(text)) return ''
  const key = await readKey()
  const message = new TextEncoder().encode(text)
  const room = key.size - 3 - message.length
  if (room < 8) throw new RangeError('The text is too long to be sealed')
  // A zero would end the padding.
  const padding = crypto.getRandomValues(new Uint8Array(room)).map((byte) => byte || 255)
  return toBase64(apply(key, Uint8Array.of(0, 2, ...padding, 0, ...message)))
}

/** Opens what the provider sealed with its private key; the padding stays. */
export async function rsaDecryptWithPublicKey(text: string): Promise<Uint8Array> {
  return apply(await readKey(), fromBase64(text))
}

function apply({ modulus, exponent, size }: PublicKey, block: Uint8Array): Uint8Array {
  let result = 1n
  let power = toNumber(block)
  for (let rest = exponent; rest > 0n; rest >>= 1n) {
    if (rest & 1n) result = (result * power) % modulus
    power = (power * power) % modulus
  }
  const digits = result.toString(16).padStart(size * 2, '0')
  return Uint8Array.from(digits.match(/../g) ?? [], (digit) => Number.parseInt(digit, 16))
}

function toNumber(bytes: Uint8Array): bigint {
  return bytes.reduce((number, byte) => (number << 8n) | BigInt(byte), 0n)
}
