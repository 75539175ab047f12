/*
 * Carries a request through as many exchanges as its redirects need and answers with the last one.
 * Each round sends the current step over the shared sockets, waits for the head and asks
 * `redirect` for the next step. Without one, the body is unpacked and returned as a stream that
 * the caller reads.
 */
import type { Readable } from 'node:stream'
import type { HttpHead, HttpRequest } from '#app/platform/contract/network.ts'
import { PlatformException } from '#app/platform/PlatformException.ts'
import { decodeBody, knownEncodings } from '#device/http/decodeBody.ts'
import { type Content, Exchange, type ExchangeOptions } from '#device/http/Exchange.ts'
import { HttpSockets } from '#device/http/HttpSockets.ts'
import { findHeader } from '#device/http/headers.ts'
import { redirect, type Step, webUrl } from '#device/http/redirect.ts'
import type { Provider } from '#device/Phone.ts'

export interface Answer {
  readonly head: HttpHead
  /** Nothing where the protocol allows no body, which isn't the same as an empty one. */
  readonly body: Readable | null
}

/** Sends requests, follows where they are redirected, and unpacks what comes back. */
export class HttpClient {
  readonly #provider: Provider
  readonly #sockets: HttpSockets

  constructor(provider: Provider) {
    this.#provider = provider
    this.#sockets = new HttpSockets(provider)
  }

  async send(
    request: HttpRequest,
    content: Content | undefined,
    options: Pick<ExchangeOptions, 'signal' | 'sent'>,
  ): Promise<Answer> {
    const { headers = [], followRedirects = true, maxRedirects = 5 } = request
    // A caller's own Accept-Encoding goes out unchanged; otherwise the encodings that `decodeBody`
    // knows are offered.
    const accepting = findHeader(headers, 'accept-encoding') !== undefined
    const redirects: HttpHead['redirects'][number][] = []
    let step: Step = {
      method: request.method,
      url: webUrl(request.url),
      headers: accepting ? headers : [...headers, ['Accept-Encoding', knownEncodings]],
      content,
    }
    for (;;) {
      options.signal.throwIfAborted()
      // Each step gets an exchange of its own, so the time limits start afresh after a redirect.
      const exchange = new Exchange({ ...request, ...options })
      this.#sockets.dispatch(step, request.proxy, exchange)
      const head = await exchange.head
      const next = followRedirects ? redirect(step, head, this.#provider) : undefined
      if (!next) {
        const bare = step.method === 'HEAD' || head.status === 204 || head.status === 304
        const plain = bare
          ? { body: null, headers: head.headers }
          : decodeBody(exchange, head.headers)
        // Nobody will read this stream, and unread it would never come to its end.
        if (bare) exchange.resume()
        const url = step.url.href
        return { head: { ...head, headers: plain.headers, url, redirects }, body: plain.body }
      }
      // An answer read to its end leaves the socket to the next request.
      exchange.resume()
      // With the default of 5, five redirects are followed and a sixth one throws. With 0, the
      // first one does.
      if (redirects.length >= maxRedirects) {
        throw new PlatformException('redirects', `More than ${maxRedirects} redirects`)
      }
      // Keeps the status of this answer with the method and address of the request that follows
      // from it.
      redirects.push({ status: head.status, method: next.method, location: next.url.href })
      step = next
    }
  }

  close(): void {
    this.#sockets.close()
  }
}
