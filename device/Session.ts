/*
 * Serves one application over one transport. Incoming frames are decoded and sorted by kind: calls
 * run a method of a service and send back an answer or a failure, closes run what was registered
 * for a handle, and answers and failures settle questions that the phone asked. Everything leaves
 * through one method that falls silent once the session is over. A frame that can't be handled, a
 * closed transport and a direct call all lead to the same `end`, which takes effect once.
 */
import { toPlatformException } from '#app/platform/Connection.ts'
import type { AnyService } from '#app/platform/Contract.ts'
import { PlatformException, platformCodes } from '#app/platform/PlatformException.ts'
import { Questions } from '#app/platform/Questions.ts'
import {
  decodeFrame,
  encodeFrame,
  type Handle,
  type Message,
  type Transport,
} from '#app/platform/wire.ts'

type EventArgs<Listener> = Listener extends (...args: infer Args) => unknown ? Args : never
/**
 * Awaited, because the promise of an async listener stays with the application; only what it comes
 * to is sent.
 */
type EventAnswer<Listener> = Listener extends (...args: never[]) => infer Answer
  ? Awaited<Answer>
  : never

/** Gives the service of a group, or nothing when the phone has no such group. */
export type FindService = (
  group: string,
) => Promise<AnyService | undefined> | AnyService | undefined

/**
 * The phone's end of the socket, for one running application. What the application opens is
 * registered here, so that it closes when the application closes it, reloads or dies.
 */
export class Session {
  readonly #transport: Transport
  readonly #findService: FindService
  readonly #open = new Map<number, Set<() => void>>()
  /** Handles that the application closed before their call got as far as `onClose`. */
  readonly #closedEarly = new Set<number>()
  readonly #asked = new Questions<unknown>()
  readonly #ended: (() => void)[] = []
  #over = false

  constructor(transport: Transport, findService: FindService) {
    this.#transport = transport
    this.#findService = findService
    transport.onFrame = (frame) => {
      try {
        this.#receive(decodeFrame(frame))
      } catch (error) {
        // The parser's message would quote the frame.
        console.error('Cut an application off:', error instanceof SyntaxError ? error.name : error)
        this.end()
      }
    }
    transport.onClose = () => {
      this.end()
    }
  }

  /** Runs `close` once the application has closed this handle, or is gone. */
  onClose(handle: Handle<unknown>, close: () => void): void {
    // A call may register its closer after the handle was closed or the session ended. Nothing
    // would run it later, so it runs now.
    if (this.#over || this.#closedEarly.has(handle)) {
      close()
      return
    }
    const closers = this.#open.get(handle) ?? new Set()
    closers.add(close)
    this.#open.set(handle, closers)
  }

  onEnd(listener: () => void): void {
    if (this.#over) listener()
    else this.#ended.push(listener)
  }

  tell<Events, Name extends keyof Events & string>(
    handle: Handle<Events>,
    name: Name,
    ...args: EventArgs<Events[Name]>
  ): void {
    // The 0 stands where `ask` puts the id of its question: no answer is expected.
    this.#send(['event', 0, handle, name, ...args])
  }

  /** Like `tell`, for events that the application answers. */
  ask<Events, Name extends keyof Events & string>(
    handle: Handle<Events>,
    name: Name,
    ...args: EventArgs<Events[Name]>
  ): Promise<EventAnswer<Events[Name]>> {
    // `#send` drops messages once the session is over, so a question asked then would wait
    // forever.
    if (this.#over) return Promise.reject(gone())
    const answer = this.#asked.ask((id) => {
      this.#send(['event', id, handle, name, ...args])
    })
    return answer as Promise<EventAnswer<Events[Name]>>
  }

  end(): void {
    if (this.#over) return
    // Set before anything is run, so closers that call back in find the session over, and a second
    // `end` from the transport's `onClose` does nothing.
    this.#over = true
    // Goes over a copy of the keys, since `#close` deletes from the map.
    for (const handle of [...this.#open.keys()]) this.#close(handle)
    this.#asked.rejectAll(gone())
    for (const listener of this.#ended) listener()
    this.#transport.close()
  }

  #send(message: Message): void {
    if (!this.#over) this.#transport.send(encodeFrame(message))
  }

  #receive(message: Message): void {
    switch (message[0]) {
      case 'call':
        // Not awaited: calls run side by side, and the id matches each answer to its call in
        // whatever order they finish.
        void this.#call(message[1], message[2], message[3], message.slice(4))
        break
      case 'close':
        this.#close(message[1])
        break
      case 'answer':
        this.#asked.resolve(message[1], message[2])
        break
      case 'failure':
        this.#asked.reject(message[1], new PlatformException(message[2], message[3], message[4]))
        break
    }
  }

  async #call(id: number, group: string, method: string, args: readonly unknown[]): Promise<void> {
    try {
      const found = this.#findService(group)
      // A service that is at hand isn't awaited, so its method starts before the next frame is
      // handled.
      const service = found instanceof Promise ? await found : found
      // The application may have gone while the service was being found; its method then doesn't
      // start.
      if (this.#over) return
      // Own properties only, or a call could reach what each object inherits, such as `toString`.
      const run = service && Object.hasOwn(service, method) ? service[method] : undefined
      if (!run) throw new PlatformException(platformCodes.missing, `${group}.${method}`)
      const value = await run(...(args as never[]))
      this.#send(['answer', id, value ?? null])
    } catch (error) {
      const { code, message, details } = toPlatformException(error)
      this.#send(['failure', id, code, message || null, details ?? null])
    }
  }

  #close(handle: number): void {
    const closers = this.#open.get(handle)
    if (!closers) this.#closedEarly.add(handle)
    // Removed before the closers run, so that closing the handle again can't run them twice.
    this.#open.delete(handle)
    for (const close of closers ?? []) close()
  }
}

function gone(): PlatformException {
  return new PlatformException(platformCodes.disconnected, 'The application has gone')
}
