/*
 * Sends the request first and works on the answer alone. An answer that is no JSON map or isn't
 * marked goes through untouched; a marked one gets its result deciphered, parsed and put back into
 * the envelope. If any of that fails, the error is logged and the caller receives the answer as it
 * came.
 */
import { tryBoolean } from '#app/arch/converters.ts'
import { logger } from '#app/arch/logger.ts'
import { isJsonMap, type JsonMap, readJson } from '#app/arch/records/readJson.ts'
import type { Interceptor } from '#app/http/ApiRequest.ts'

/** Deciphers the result of an answer that is marked with "f"; passes on what it can't read. */
export const openAccAnswer: Interceptor = async (request, send) => {
  const response = await send(request)
  const { data } = response
  if (!isJsonMap(data) || !tryBoolean(data.f)) return response
  try {
    return { ...response, data: await decipher(data) }
  } catch (error) {
    logger.e('An answer could not be deciphered', error)
    return response
  }
}

/**
 * Taking "f" out means that an opened answer no longer carries the mark, so nothing will try to
 * decipher it twice.
 */
async function decipher({ f: _, ...envelope }: JsonMap): Promise<JsonMap> {
  // Loaded on demand: the cipher's code isn't needed until a marked answer arrives.
  const { aesDecryptFromBase64 } = await import('#app/arch/crypto/aesDecryptFromBase64.ts')
  // The deciphered text is itself JSON. If it can't be parsed, this throws, and the untouched
  // answer is passed on.
  const result = readJson(await aesDecryptFromBase64(String(envelope.result)))
  return { ...envelope, result }
}
