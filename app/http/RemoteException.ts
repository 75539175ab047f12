import { notBlankStr } from '#app/arch/texts.ts'
import type { Result, ResultStatus } from '#app/http/Result.ts'

export type RemoteExceptionKind =
  | 'noInternet'
  | 'network'
  | 'decodeError'
  | 'timeout'
  /** The provider refused the request with a status that the caller can't deal with. */
  | 'serverDefined'
  | 'badCertificate'
  | 'cancellation'
  /** An HTTP status tells of an error. */
  | 'serverUndefined'
  /** The user was asked something and went another way: nothing to tell them. */
  | 'aborted'
  | 'unknown'

interface Details {
  /** Meant for the user. */
  readonly message?: string
  readonly httpErrorCode?: number
  readonly answer?: Result
  readonly cause?: unknown
  readonly requestUrl?: string
  readonly requestMethod?: string
}

/** Why a remote call failed. Calls never throw it: it is the failure side of their answer. */
export class RemoteException extends Error {
  override readonly name = 'RemoteException'
  readonly kind: RemoteExceptionKind
  readonly httpErrorCode: number | undefined
  readonly answer: Result | undefined
  readonly requestUrl: string | undefined
  readonly requestMethod: string | undefined

  constructor(kind: RemoteExceptionKind, details: Details = {}) {
    super(details.message ?? '', { cause: details.cause })
    this.kind = kind
    this.httpErrorCode = details.httpErrorCode
    this.answer = details.answer
    this.requestUrl = details.requestUrl
    this.requestMethod = details.requestMethod
  }

  get serverStatus(): ResultStatus | undefined {
    return this.answer?.status
  }

  /** The text for the user, if there is one. */
  get generalMessage(): string | undefined {
    const { cause } = this
    const causeText = cause instanceof Error ? cause.message : undefined
    return [this.message, this.answer?.msg, causeText].find(notBlankStr)
  }

  override toString(): string {
    const fields = {
      kind: this.kind,
      httpErrorCode: this.httpErrorCode,
      request: this.requestUrl && `${this.requestMethod} ${this.requestUrl}`,
      message: this.generalMessage,
      status: this.serverStatus,
      cause: this.cause,
    }
    const present = Object.entries(fields).filter(([, value]) => value !== undefined)
    return `RemoteException(${present.map(([name, value]) => `${name}: ${value}`).join(', ')})`
  }
}
