import { FormatException } from '#app/arch/records/readJson.ts'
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
  if (error instanceof FormatException) return decodeError(error, method, url.href)
  const kind = (error instanceof PlatformException && kinds[error.code]) || 'unknown'
  return new RemoteException(kind, { cause: error, requestUrl: url.href, requestMethod: method })
}

/** An answer came, but it isn't what was agreed. */
export function decodeError(
  cause: unknown,
  requestMethod: string,
  requestUrl: string,
): RemoteException {
  const request = { requestMethod, requestUrl }
  return new RemoteException('decodeError', { message: '数据解析出错！', cause, ...request })
}
