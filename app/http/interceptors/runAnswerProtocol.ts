/*
 * Passes the answer on unchanged, and on the way starts the command text that its result may
 * carry.
 */
import { isJsonMap } from '#app/arch/records/readJson.ts'
import { notBlankStr } from '#app/arch/texts.ts'
import type { Interceptor } from '#app/http/ApiRequest.ts'
import { isBrimloHost } from '#app/platform/surroundings.ts'
import { runProtocolText } from '#app/protocol/protocolService.ts'

/** Runs the protocol message that a result of the provider's may hold. */
export const runAnswerProtocol: Interceptor = async (request, send) => {
  const response = await send(request)
  const { data } = response
  const result = isJsonMap(data) ? data.result : undefined
  const text = isJsonMap(result) ? result.brimlo__protocol__execute__directly : undefined
  // The host is judged by the answer's own address, not by the request's.
  const mayRun = !request.options.skipProtocolHandling && isBrimloHost(response.url)
  // Not awaited, so the caller gets the answer without waiting for the command to end.
  if (mayRun && typeof text === 'string' && notBlankStr(text)) void runProtocolText(text)
  return response
}
