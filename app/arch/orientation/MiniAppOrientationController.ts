import { afterFrame } from '#app/arch/afterFrame.ts'
import {
  type MiniAppOrientation,
  orientationsOf,
  parseMiniAppOrientation,
  portrait,
} from '#app/arch/orientation/MiniAppOrientation.ts'
import {
  failure,
  type OrientationAnswer,
  type OrientationFailure,
  OrientationRequest,
  success,
} from '#app/arch/orientation/OrientationRequest.ts'
import {
  type OrientationLease,
  PreferredOrientations,
} from '#app/arch/orientation/PreferredOrientations.ts'
import { sameValue } from '#app/arch/records/sameValue.ts'
import { ValueNotifier } from '#app/arch/ValueNotifier.ts'

interface Size {
  readonly width: number
  readonly height: number
}

/**
 * Turns the phone for the pages of a mini app, each of which is a session; one is served at a time.
 * The value is how the mini app is to be laid out.
 */
export class MiniAppOrientationController extends ValueNotifier<MiniAppOrientation> {
  readonly #size: () => Size | undefined
  /** How each session is shown; those without an accepted request aren't here. */
  readonly #orientations = new Map<string, MiniAppOrientation>()
  readonly #released = new Set<string>()
  #session: string | undefined
  /** The latest one. It stays after its answer, so that the page can take it back. */
  #request: OrientationRequest | undefined
  #lease: OrientationLease | undefined
  /** What the screen was last seen to show. */
  #confirmed: MiniAppOrientation | undefined
  #confirming = false
  #active = true
  #sessionActive = true
  #disposed = false

  /** `size` is that of the view that shows the mini app. */
  constructor(size: () => Size | undefined) {
    super(portrait, sameValue)
    this.#size = size
  }

  /** Serves a page's request: { sessionId, requestId, operation, mode, hideCapsule }. Never fails. */
  async handle(request: Readonly<Record<string, unknown>>): Promise<OrientationAnswer> {
    const { sessionId, requestId, operation } = request
    if (this.#disposed || !isId(sessionId)) return failure('REQUEST_UNSUPPORTED')
    if (operation === 'release') {
      this.release(sessionId)
      return success
    }
    if (!isId(requestId)) return failure('INVALID_PARAMS')
    const current = this.#request
    const isKnown =
      current?.details.requestId === requestId && current.details.sessionId === sessionId
    if (operation === 'cancel') {
      if (isKnown) this.#undo(current, 'REQUEST_ABORTED')
      return success
    }
    const target = operation === 'set' ? parseMiniAppOrientation(request) : undefined
    if (!target) return failure('INVALID_PARAMS')
    if (isKnown) {
      return sameValue(current.details.target, target) ? current.answer : failure('INVALID_PARAMS')
    }
    if (!this.acceptsSession(sessionId)) return failure('REQUEST_UNSUPPORTED')

    current?.settle(failure('ORIENTATION_SUPERSEDED'))
    if (sessionId !== this.#session) this.#switchTo(sessionId)
    this.#lease ??= PreferredOrientations.shared.acquire()
    const previous = this.#orientationOf(sessionId)
    const next = new OrientationRequest({ sessionId, requestId, target, previous }, () =>
      this.#undo(next, 'ORIENTATION_TIMEOUT'),
    )
    this.#request = next
    void this.#apply(next, this.#lease)
    return next.answer
  }

  /** Whether a page may turn the phone now. */
  acceptsSession(sessionId: string): boolean {
    if (this.#disposed || !this.#active || this.#released.has(sessionId)) return false
    // Another one has to be out of sight, and this one in sight.
    const isThis = this.#session === sessionId
    if (this.#session !== undefined && isThis !== this.#sessionActive) return false
    return this.#lease?.isCurrent ?? true
  }

  /** Ends a session for good. */
  release(sessionId: string): void {
    this.#released.add(sessionId)
    this.#orientations.delete(sessionId)
    if (sessionId !== this.#session) return
    this.#session = undefined
    this.#sessionActive = true
    this.#letGo()
    this.value = portrait
  }

  /** Whether the mini app is on the screen, with no page above it. */
  setActive(active: boolean): void {
    this.#active = active
    this.#updateActivity()
  }

  /** Whether the page of a session can be seen. */
  setSessionActive(sessionId: string, active: boolean): void {
    if (this.#disposed || !this.#orientations.has(sessionId)) return
    if (sessionId !== this.#session) {
      if (!active) return
      this.#switchTo(sessionId)
    }
    this.#sessionActive = active
    this.#updateActivity()
  }

  /** To be called when the size of the view has changed. */
  didChangeMetrics(): void {
    if (this.#request?.status === 'applied' && !this.#confirming) void this.#confirm(this.#request)
  }

  dispose(): void {
    if (this.#session !== undefined) this.release(this.#session)
    this.#disposed = true
  }

  /** Back to portrait while nobody can see the page; then as the page had it. */
  #updateActivity(): void {
    if (this.#session === undefined) return
    if (!this.#active || !this.#sessionActive) {
      this.#letGo()
      this.value = portrait
    } else if (!this.#lease) {
      this.#lease = PreferredOrientations.shared.acquire()
      this.#restore(this.#orientationOf(this.#session))
    }
  }

  #switchTo(sessionId: string): void {
    this.#letGo()
    this.#session = sessionId
    this.#sessionActive = true
    const orientation = this.#orientationOf(sessionId)
    this.#orientations.set(sessionId, orientation)
    this.value = orientation
  }

  #orientationOf(sessionId: string): MiniAppOrientation {
    return this.#orientations.get(sessionId) ?? portrait
  }

  #letGo(): void {
    this.#request?.settle(failure('REQUEST_ABORTED'))
    this.#request = undefined
    this.#confirmed = undefined
    this.#lease?.release().catch(() => {})
    this.#lease = undefined
  }

  async #apply(request: OrientationRequest, lease: OrientationLease): Promise<void> {
    const { target } = request.details
    try {
      if (this.#confirmed?.mode !== target.mode || !fits(this.#size(), target)) {
        this.#confirmed = undefined
        await lease.set(orientationsOf(target))
      }
    } catch {
      if (request === this.#request) this.#undo(request, 'REQUEST_UNSUPPORTED')
    }
    if (request !== this.#request) return
    request.status = 'applied'
    this.value = target
    this.didChangeMetrics()
  }

  /** Waits until the screen has the shape that was asked for, and keeps it for two frames. */
  async #confirm(request: OrientationRequest): Promise<void> {
    const { target, sessionId } = request.details
    const isOpen = () => request === this.#request && request.status === 'applied'
    this.#confirming = true
    while (isOpen()) {
      await afterFrame()
      const before = this.#size()
      await afterFrame()
      const size = this.#size()
      const isSteady = size?.width === before?.width && size?.height === before?.height
      if (!isOpen() || !isSteady || !fits(size, target) || !sameValue(this.value, target)) continue
      this.#orientations.set(sessionId, target)
      this.#confirmed = target
      request.settle(success)
    }
    this.#confirming = false
    // A newer request may have come meanwhile.
    this.didChangeMetrics()
  }

  #undo(request: OrientationRequest, code: OrientationFailure): void {
    const { sessionId, previous } = request.details
    this.#request = undefined
    request.settle(failure(code))
    this.#orientations.set(sessionId, previous)
    this.#restore(previous)
  }

  #restore(orientation: MiniAppOrientation): void {
    this.#confirmed = undefined
    this.value = orientation
    this.#lease?.set(orientationsOf(orientation)).catch(() => {})
  }
}

function isId(value: unknown): value is string {
  return typeof value === 'string' && value !== ''
}

function fits(size: Size | undefined, { mode }: MiniAppOrientation): boolean {
  if (!size || size.width <= 0 || size.height <= 0) return false
  const isWide = size.width > size.height
  return isWide === (mode === 'landscape')
}
