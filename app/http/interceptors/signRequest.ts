/*
 * Has the phone compute a key from path, time, nonce and identity, and adds it to the query. It
 * must follow addDeviceInfo, whose imei becomes part of the signed deviceId.
 */
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { prepareOwn, setQuery } from '#app/http/interceptors/prepareOwn.ts'
import { makeNonce } from '#app/platform/nonce.ts'
import { platform } from '#app/platform/platform.ts'

/** Signs the path, the time and who asks. Only the phone knows how. */
export const signRequest = prepareOwn('a signature', async (request) => {
  const { pathname, searchParams } = request.url
  const { brimloId } = IBrimloAuthService.get
  const time = Math.floor(Date.now() / 1000)
  const nonce = makeNonce(time)
  // Both "/user" and "/user/" are signed as "/user/".
  const zkey = await platform.brimlo_security.getZKey({
    path: pathname.replace(/\/?$/, '/'),
    timestamp: String(time),
    nonce,
    deviceId: (searchParams.get('imei') ?? '') + brimloId,
  })
  // Throwing makes prepareOwn log this and send the request unsigned.
  if (!zkey) throw new Error('The phone gave none')
  setQuery(request, { zkey, nonce, _time: String(time), brimlo_id: brimloId })
})
