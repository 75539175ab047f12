/** A call that the phone refused or couldn't carry out. */
export class PlatformException extends Error {
  override readonly name = 'PlatformException'
  readonly code: string
  readonly details: unknown

  constructor(code: string, message: string | null = null, details: unknown = null) {
    super(message ?? '')
    this.code = code
    this.details = details
  }

  override toString(): string {
    return `PlatformException(${this.code}, ${this.message || null})`
  }
}

/** Codes that the connection itself gives; all others belong to the call that failed. */
export const platformCodes = {
  /** The phone has no such group or method. */
  missing: 'missing',
  /** The socket to the phone ended before the answer came. */
  disconnected: 'disconnected',
  /** The called code failed without a code of its own. */
  error: 'error',
} as const
