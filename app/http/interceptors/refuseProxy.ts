import type { Interceptor } from '#app/http/ApiRequest.ts'
import { RemoteException } from '#app/http/RemoteException.ts'
import { systemProxy } from '#app/http/systemProxy.ts'

/** Whoever runs the phone's proxy could read along. */
export const refuseProxy: Interceptor = async (request, send) => {
  if (await systemProxy()) throw new RemoteException('unknown')
  return send(request)
}
