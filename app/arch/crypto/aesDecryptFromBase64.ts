import { fromBase64 } from '#app/arch/crypto/base64.ts'
import { answerKey } from '#app/platform/keys.ts'

/** Opens what the accelerator's API hides from those who don't hold the key. */
export async function aesDecryptFromBase64(text: string): Promise<string> {
  const secret = new TextEncoder().encode(answerKey)
  const key = await crypto.subtle.importKey('raw', secret, 'AES-CBC', false, ['decrypt'])
  const plain = await crypto.subtle.decrypt({ name: 'AES-CBC', iv: secret }, key, fromBase64(text))
  return new TextDecoder('utf-8', { fatal: true }).decode(plain)
}
