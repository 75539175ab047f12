import type { ApiRequest } from '#app/http/ApiRequest.ts'
import { RemoteException, type RemoteExceptionKind } from '#app/http/RemoteException.ts'
import { PlatformException } from '#app/platform/PlatformException.ts'

/** What the phone's codes of a failed request mean to the caller. */
const kinds: Readonly<Record<string, RemoteExceptionKind>> = {
  connect_timeout: 'timeout',
  send_timeout: 'timeout',
  receive_timeout: 'timeout',
  bad_certificate: 'badCertificate',
  cancelled: 'cancellation',
  connection: 'network',
}

/** Turns whatever a request threw into the failure that its caller sees. */
export function toRemoteException(
  error: unknown,
  { method, url }: Pick<ApiRequest, 'method' | 'url'>,
): RemoteException {
  if (error instanceof RemoteException) return error
  const kind = (error instanceof PlatformException && kinds[error.code]) || 'unknown'
  return new RemoteException(kind, { cause: error, requestUrl: url.href, requestMethod: method })
}
