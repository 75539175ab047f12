/*
 * Carries calls to the phone and the phone's events back over one transport. A call waits under an
 * id until an answer or failure frame bears the same id; an event finds its listeners through the
 * handle that `open` gave out. Once the connection has ended, waiting calls are rejected, handles
 * are forgotten and later calls fail at once.
 */
import { PlatformException, platformCodes } from '#app/platform/PlatformException.ts'
import { Questions } from '#app/platform/Questions.ts'
import {
  decodeFrame,
  encodeFrame,
  type Handle,
  type Message,
  type Transport,
} from '#app/platform/wire.ts'

type Listeners = Readonly<Record<string, ((...args: unknown[]) => unknown) | undefined>>

/** The application's end of the socket: calls that wait for an answer, and what it has open. */
export class Connection {
  readonly #transport: Transport
  readonly #calls = new Questions<unknown>()
  readonly #open = new Map<number, Listeners>()
  /** Resolves when the phone has gone, refuses to go on, or runs the application elsewhere. */
  readonly ended: Promise<void>
  /**
   * Stands in only until the constructor puts the resolver of `ended` here.
   */
  #tellEnd = () => {}
  #lastHandle = 0
  #closed = false

  constructor(transport: Transport) {
    this.#transport = transport
    this.ended = new Promise((resolve) => {
      this.#tellEnd = resolve
    })
    transport.onFrame = (frame) => {
      this.#receive(decodeFrame(frame))
    }
    transport.onClose = () => {
      this.#end()
    }
  }

  call(group: string, method: string, args: readonly unknown[]): Promise<unknown> {
    if (this.#closed) return Promise.reject(disconnected())
    return this.#calls.ask((id) => {
      this.#transport.send(encodeFrame(['call', id, group, method, ...args]))
    })
  }

  /**
   * Sends nothing: the phone learns of the handle when a call passes it along. Numbers start at 1
   * and aren't used again, so a late event for a closed handle can't reach newer listeners.
   */
  open<Events extends object>(listeners: Events): Handle<Events> {
    const handle = ++this.#lastHandle
    this.#open.set(handle, listeners as Listeners)
    return handle as Handle<Events>
  }

  close(handle: Handle<unknown>): void {
    // `delete` is false for a handle that is closed already, so a second `close` sends no frame.
    if (this.#open.delete(handle) && !this.#closed) {
      this.#transport.send(encodeFrame(['close', handle]))
    }
  }

  /** Leaves the phone: what is open there closes, and calls on their way fail. */
  end(): void {
    this.#transport.close()
    this.#end()
  }

  #end(): void {
    // Both `end` and the transport's `onClose` lead here; whichever comes second finds nothing
    // left to do.
    if (this.#closed) return
    this.#closed = true
    this.#open.clear()
    this.#calls.rejectAll(disconnected())
    this.#tellEnd()
  }

  #receive(message: Message): void {
    switch (message[0]) {
      case 'answer':
        this.#calls.resolve(message[1], message[2])
        break
      case 'failure':
        this.#calls.reject(message[1], new PlatformException(message[2], message[3], message[4]))
        break
      case 'event':
        this.#deliver(message[1], message[2], message[3], message.slice(4))
        break
    }
  }

  #deliver(id: number, handle: number, name: string, args: unknown[]): void {
    const listener = this.#open.get(handle)?.[name]
    // Id 0 marks an event that expects no answer; without a listener it is dropped. With any other
    // id the phone gets an answer or a failure, even when the listener is missing.
    if (id === 0) {
      listener?.(...args)
      return
    }
    void this.#answer(id, listener, args)
  }

  async #answer(id: number, listener: Listeners[string], args: unknown[]): Promise<void> {
    try {
      if (!listener) throw new PlatformException(platformCodes.missing)
      const value = await listener(...args)
      this.#transport.send(encodeFrame(['answer', id, value ?? null]))
    } catch (error) {
      const { code, message, details } = toPlatformException(error)
      this.#transport.send(encodeFrame(['failure', id, code, message, details ?? null]))
    }
  }
}

export function toPlatformException(error: unknown): PlatformException {
  if (error instanceof PlatformException) return error
  if (!(error instanceof Error)) return new PlatformException(platformCodes.error, String(error))
  // Keeps a code only if it is a text: 'ENOENT' stays, while the numeric code of a DOMException
  // becomes 'error'.
  const code = 'code' in error && typeof error.code === 'string' ? error.code : platformCodes.error
  return new PlatformException(code, error.message)
}

function disconnected(): PlatformException {
  return new PlatformException(platformCodes.disconnected, 'The phone has gone')
}
