import { track } from '#app/arch/ITrackerService.ts'
import { notBlankStr } from '#app/arch/texts.ts'

/** A text or message that can't be read or has no runner. `protocol` is masked already. */
export class InvalidProtocolError extends Error {
  override readonly name: string = 'InvalidProtocolError'
  readonly protocol: string

  constructor(message: string, protocol: string) {
    super(`Invalid Protocol ${message}: ${protocol}`)
    this.protocol = protocol
  }
}

export class UnimplementedProtocolError extends InvalidProtocolError {
  override readonly name = 'UnimplementedProtocolError'

  constructor(protocol: string) {
    super(`Unimplemented protocol: ${protocol}`, protocol)
  }
}

/** A runner failed; `cause` says why. */
export class ProtocolExecutionError extends Error {
  override readonly name = 'ProtocolExecutionError'
  readonly protocol: string

  constructor(protocol: string, cause: unknown) {
    super(`Protocol Execution Error: ${protocol}.\n ${cause}`, { cause })
    this.protocol = protocol
  }
}

/** Tracks that a message couldn't be read or run, and gives the failure back, to be thrown. */
export function reported<T>(error: T): T {
  const addition = { reason: reasonOf(error), ...protocolOf(error) }
  track({ path: '/execute_protocol_error', type: 'visit', addition })
  return error
}

function reasonOf(error: unknown): string {
  if (error instanceof UnimplementedProtocolError) return 'not_found'
  return error instanceof InvalidProtocolError ? 'format_error' : 'unexpected'
}

function protocolOf(error: unknown): { readonly pro?: string } {
  const isKnown = error instanceof InvalidProtocolError || error instanceof ProtocolExecutionError
  return isKnown && notBlankStr(error.protocol) ? { pro: error.protocol } : {}
}
