import { Readable } from 'node:stream'
import type { Dispatcher } from 'undici'
import type { HttpHead, HttpRequest } from '#app/platform/contract/network.ts'
import { PlatformException } from '#app/platform/PlatformException.ts'

/** What a request sends; read anew for each redirect that wants it again. */
export interface Content {
  readonly size: number
  pieces(): Iterable<Uint8Array> | AsyncIterable<Uint8Array>
}

export interface ExchangeOptions
  extends Pick<HttpRequest, 'connectTimeout' | 'sendTimeout' | 'receiveTimeout'> {
  readonly signal: AbortSignal
  sent(bytes: number, total: number): void
}

type Head = Pick<HttpHead, 'status' | 'statusText' | 'headers'>

/**
 * One request on the wire and its answer: first `head`, then the body, which is this stream.
 * Whenever it is destroyed, the rest of both is given up.
 */
export class Exchange extends Readable implements Dispatcher.DispatchHandler {
  readonly head: Promise<Head>
  readonly #options: ExchangeOptions
  #answer: (head: Head) => void = () => {}
  #controller: Dispatcher.DispatchController | undefined
  #timer: NodeJS.Timeout | undefined

  constructor(options: ExchangeOptions) {
    super({ signal: options.signal, highWaterMark: 256 * 1024 })
    this.#options = options
    this.head = new Promise((resolve, reject) => {
      this.#answer = resolve
      this.on('error', reject)
    })
    this.#expect('connect')
  }

  /** The request's body, as fast as the socket takes it. */
  send({ size, pieces }: Content): Readable {
    return Readable.from(this.#send(size, pieces()))
  }

  async *#send(total: number, pieces: ReturnType<Content['pieces']>): AsyncGenerator<Uint8Array> {
    let bytes = 0
    for await (const piece of pieces) {
      this.#expect('send')
      yield piece
      bytes += piece.length
      this.#options.sent(bytes, total)
    }
    this.#expect('receive')
  }

  onRequestStart(controller: Dispatcher.DispatchController): void {
    this.#controller = controller
    if (this.errored) controller.abort(this.errored)
    else this.#expect('receive')
  }

  onResponseStart(
    { rawHeaders }: Dispatcher.DispatchController,
    status: number,
    _headers: unknown,
    statusText = '',
  ): void {
    this.#expect('receive')
    // Others only announce the answer.
    if (status >= 200) {
      this.#answer({ status, statusText, headers: readHeaders(rawHeaders as Buffer[]) })
    }
  }

  onResponseData(controller: Dispatcher.DispatchController, bytes: Buffer): void {
    this.#expect('receive')
    if (!this.push(bytes)) {
      // The silence that follows is the reader's.
      clearTimeout(this.#timer)
      controller.pause()
    }
  }

  onResponseEnd(): void {
    clearTimeout(this.#timer)
    this.push(null)
  }

  onResponseError(_controller: unknown, error: Error): void {
    this.destroy(error)
  }

  override _read(): void {
    if (this.#controller?.paused) {
      this.#expect('receive')
      this.#controller.resume()
    }
  }

  override _destroy(error: Error | null, done: (error: Error | null) => void): void {
    clearTimeout(this.#timer)
    this.#controller?.abort(error ?? new Error('Given up'))
    done(error)
  }

  /** Gives up when the next sign of life takes longer than its limit. */
  #expect(phase: 'connect' | 'send' | 'receive'): void {
    clearTimeout(this.#timer)
    const limit = this.#options[`${phase}Timeout`]
    // The rest of a body may still come to its end when everything else is over.
    if (!limit || this.destroyed) return
    this.#timer = setTimeout(() => {
      this.destroy(new PlatformException(`${phase}_timeout`, `Nothing happened for ${limit} ms`))
    }, limit)
  }
}

/** Byte by byte, so that a value of any encoding can be sent back as it came. */
function readHeaders(raw: readonly Buffer[]): (readonly [string, string])[] {
  const texts = raw.map((part) => part.toString('latin1'))
  const headers: (readonly [string, string])[] = []
  for (let at = 0; at < texts.length; at += 2) headers.push([texts[at] ?? '', texts[at + 1] ?? ''])
  return headers
}
