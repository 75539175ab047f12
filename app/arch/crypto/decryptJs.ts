import { tryString } from '#app/arch/converters.ts'
import { fromBase64 } from '#app/arch/crypto/base64.ts'
import { desDecrypt } from '#app/arch/crypto/des.ts'
import { md5Convert } from '#app/arch/crypto/md5.ts'
import { rsaDecryptWithPublicKey } from '#app/arch/crypto/rsa.ts'
import { logger } from '#app/arch/logger.ts'
import type { JsonMap } from '#app/arch/records/readJson.ts'
import { desBodyVector } from '#app/platform/keys.ts'
import { platform } from '#app/platform/platform.ts'

/**
 * Opens a script that the provider sealed for web pages: { p1: the script, p2: its MD5, p3: its key }.
 * Anybody can make one, so take it from the provider's own hosts only.
 */
export async function decryptJs({ p1, p2, p3 }: JsonMap): Promise<string> {
  const key = (await rsaDecryptWithPublicKey(tryString(p3) ?? '')).slice(-8)
  const bytes = await open(fromBase64(tryString(p1) ?? ''), key)
  if (!bytes) throw new Error('Failed to decrypt jsData')
  const script = new TextDecoder('utf-8', { fatal: true, ignoreBOM: true }).decode(bytes)
  if (md5Convert(script) !== tryString(p2)?.toLowerCase()) {
    throw new Error('The md5 of jsData is not equal to p1')
  }
  return script
}

async function open(sealed: Uint8Array, key: Uint8Array): Promise<Uint8Array | null> {
  try {
    return await platform.platform_tools_plugin.desDecrypt(sealed, key)
  } catch (error) {
    logger.e('The phone doesn’t open scripts', error)
    return desDecrypt(key, desBodyVector, sealed)
  }
}
