import { logger } from '#app/arch/logger.ts'
import { notBlankStr } from '#app/arch/texts.ts'
import type { Settle } from '#app/http/ApiClient.ts'
import { RemoteException } from '#app/http/RemoteException.ts'
import { type Result, type ResultStatus, readResult } from '#app/http/Result.ts'
import { isBrimloHost } from '#app/platform/surroundings.ts'
import { runProtocolText } from '#app/protocol/protocolService.ts'
import { toast } from '#app/ui/overlay/toast.tsx'

/**
 * What becomes of a request that the provider didn't simply answer: it is sent again with more
 * parameters, it fails, or it ends without a word because the user has seen something already.
 */
type StatusVerdict = { readonly retry: Readonly<Record<string, unknown>> } | 'failed' | 'aborted'

/** Takes care of one status of the provider's answers, if need be together with the user. */
export interface ApiStatusHandler {
  readonly status: ResultStatus
  handle(result: Result): Promise<StatusVerdict>
}

/** Shows an answer's message, runs its protocol message and lets the status' handler decide. */
export function settleStatus(handlers: readonly ApiStatusHandler[]): Settle {
  return async (response, request, again) => {
    const { responseType = 'json', showToast = true } = request.options
    if (responseType !== 'json') return response
    const result = readResult(response.data, (value) => value)

    const { status, msg, protocol } = result
    // Only the provider's own word is a command.
    if (notBlankStr(protocol) && isBrimloHost(response.url)) void runProtocolText(protocol)
    if (status === 'ok') return response

    logger.e(`${request.url.pathname} ${response.statusCode} \n ${status} ${msg}`)
    if (notBlankStr(msg) && showToast) void toast.warning(msg)
    const handler = handlers.find((each) => each.status === status)
    if (!handler) return response

    const verdict = await handler.handle(result)
    if (typeof verdict === 'object') return again(verdict.retry)
    throw new RemoteException(verdict === 'aborted' ? 'aborted' : 'serverDefined', {
      answer: result,
      requestUrl: request.url.href,
      requestMethod: request.method,
    })
  }
}
