/*
 * Keeps one request for an orientation together with its pending answer and its time limit. The
 * owner sets the status to "applied" once the phone has accepted the target, and `settle` ends the
 * wait. A failure is an ordinary answer, not a rejected promise.
 */
import type { MiniAppOrientation } from '#app/arch/orientation/MiniAppOrientation.ts'

export type OrientationFailure =
  | 'REQUEST_UNSUPPORTED'
  | 'INVALID_PARAMS'
  | 'ORIENTATION_SUPERSEDED'
  | 'REQUEST_ABORTED'
  | 'ORIENTATION_TIMEOUT'

export type OrientationAnswer =
  { readonly ok: true } | { readonly ok: false; readonly code: OrientationFailure }

export const success: OrientationAnswer = { ok: true }

export function failure(code: OrientationFailure): OrientationAnswer {
  return { ok: false, code }
}

interface Details {
  readonly sessionId: string
  readonly requestId: string
  readonly target: MiniAppOrientation
  /** How the mini app was shown before. */
  readonly previous: MiniAppOrientation
}

/** A page's wish for an orientation, until it is answered and after. */
export class OrientationRequest {
  readonly details: Details
  readonly answer: Promise<OrientationAnswer>
  status: 'made' | 'applied' | 'settled' = 'made'
  readonly #timer: ReturnType<typeof setTimeout>
  /**
   * Replaced while the constructor runs, because a promise calls its executor at once.
   */
  #resolve: (answer: OrientationAnswer) => void = () => {}

  constructor(details: Details, timedOut: () => void) {
    this.details = details
    this.answer = new Promise((resolve) => {
      this.#resolve = resolve
    })
    // Running out of time only calls `timedOut`; the answer stays open until that calls `settle`.
    this.#timer = setTimeout(timedOut, 4000)
  }

  /** Only the first answer counts. */
  settle(answer: OrientationAnswer): void {
    // Otherwise `timedOut` would still be called for a request that has its answer.
    clearTimeout(this.#timer)
    this.status = 'settled'
    this.#resolve(answer)
  }
}
