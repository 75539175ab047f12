import { track } from '#app/arch/ITrackerService.ts'
import { logger } from '#app/arch/logger.ts'
import type { JsonMap } from '#app/arch/records/readJson.ts'
import { navigatorKey } from '#app/arch/stack/navigatorKey.ts'
import type { Protocol } from '#app/protocol/Protocol.ts'
import { ProtocolRunnerHandle } from '#app/protocol/ProtocolRunner.ts'
import { wireKeyOf } from '#app/protocol/protocolTypes.ts'
import { parseProtocolToJson, readProtocol } from '#app/protocol/readProtocol.ts'
import { toastUnsupported } from '#app/ui/overlay/toastUnsupported.ts'

/** A message with its runner; every run is tracked. */
export function getProtocolHandle(message: Protocol): ProtocolRunnerHandle {
  return new ProtocolRunnerHandle(message, () => {
    if (message.kind === 'helloWorld' || message.kind === 'placeholder') return
    const addition = { p_src: message.pSrc ?? null, pro: wireKeyOf(message.kind) }
    track({ path: '/execute_protocol', type: 'visit', addition })
  })
}

/** The same for a message's text. The user is told when this application can't run it. */
export function getProtocolHandleByStr(
  text: string,
  { caseSensitive = true } = {},
): ProtocolRunnerHandle {
  const json = parseProtocolToJson(text)
  try {
    return getProtocolHandle(readProtocol(json, { caseSensitive }))
  } catch (error) {
    trackUnsupportedProtocol(json)
    toastUnsupported()
    throw error
  }
}

/** Tells the maker of a message that this application can't run. */
export function trackUnsupportedProtocol({ protocol_type: name = null }: JsonMap): void {
  track({ path: '/flutter/unsupported_protocol', type: 'click', addition: { name } })
}

/** Runs a text that somebody else sent, at the place on top of the screen; failures are logged. */
export async function runProtocolText(text: string): Promise<void> {
  try {
    const context = navigatorKey.currentContext
    await getProtocolHandleByStr(text).run(context && { context })
  } catch (error) {
    logger.e('A protocol message failed', error)
  }
}
