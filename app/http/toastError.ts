/*
 * Picks one text for whatever was thrown and shows it as a warning, or stays silent when there is
 * none. A caller's message goes first, then the failure's own, then a fixed text.
 */
import { notBlankStr } from '#app/arch/texts.ts'
import { RemoteException, type RemoteExceptionKind } from '#app/http/RemoteException.ts'
import { PlatformException } from '#app/platform/PlatformException.ts'
import { toast } from '#app/ui/overlay/toast.tsx'

const texts: Partial<Record<RemoteExceptionKind, string>> = {
  network: '网络错误',
  noInternet: '网络错误',
  badCertificate: '证书错误',
}

/** The one way to show a failure to the user; `message` stands in for its own text. */
export function toastError(failure: unknown, message?: string): void {
  const text = notBlankStr(message) ? message : textOf(failure)
  if (text !== undefined) void toast.warning(text)
}

function textOf(failure: unknown): string | undefined {
  if (failure instanceof RemoteException) {
    if (failure.kind === 'aborted') return undefined
    // `||` lets an empty message fall through too: a timeout without one has no entry in `texts`
    // and ends at '未知错误'.
    return failure.message || texts[failure.kind] || '未知错误'
  }
  if (failure instanceof PlatformException) return failure.message || '内部错误'
  return failure instanceof Error ? failure.message : String(failure)
}
