/*
 * Looks for 'none' among the phone's current kinds of connection; throwing before send keeps the
 * later steps of the chain from running.
 */
import type { Interceptor } from '#app/http/ApiRequest.ts'
import { RemoteException } from '#app/http/RemoteException.ts'
import { platform } from '#app/platform/platform.ts'

/** Without a network a request fails at once. */
export const requireNetwork: Interceptor = async (request, send) => {
  const kinds = await platform.connectivity.current()
  if (kinds.includes('none')) throw new RemoteException('noInternet')
  return send(request)
}
