import { tellAll } from '#app/arch/tellAll.ts'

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

const callbacks = new Set<(error: unknown) => void>()

/** Hears of every message that can't be read or whose runner fails, before the caller does. */
export function addProtocolExecutionErrorCallback(callback: (error: unknown) => void): void {
  callbacks.add(callback)
}

/** Tells the callbacks of a failure and gives it back, to be thrown. */
export function reported<T>(error: T): T {
  tellAll(callbacks, (callback) => {
    callback(error)
  })
  return error
}
