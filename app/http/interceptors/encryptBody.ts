import type { Interceptor } from '#app/http/ApiRequest.ts'
import { isBrimloHost } from '#app/platform/surroundings.ts'

/** Seals the body for the provider, where a caller wants it. Never sends it open instead. */
export const encryptBody: Interceptor = async (request, send) => {
  const { encrypt } = request.options
  if (!encrypt || !isBrimloHost(request.url)) return send(request)
  const { body } = request
  if (body === undefined) {
    request.body = {}
    return send(request)
  }
  const { aesEncryptData, desEncryptData } = await import('#app/arch/crypto/encryptData.ts')
  const text = typeof body === 'string' ? body : JSON.stringify(body)
  const sealed = await (encrypt === 'des' ? desEncryptData : aesEncryptData)(text)
  request.body = sealed.body
  request.url.searchParams.set('time_', sealed.time)
  return send(request)
}
