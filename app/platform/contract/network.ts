import type { Handle } from '#app/platform/wire.ts'

export type ConnectivityKind =
  'mobile' | 'wifi' | 'ethernet' | 'vpn' | 'bluetooth' | 'other' | 'none'

export interface ConnectivityGroup {
  current(): ConnectivityKind[]
  watch(watcher: Handle<{ changed(kinds: ConnectivityKind[]): void }>): void
}

export interface NamesGroup {
  /** IPv4 addresses of a host name; an unknown or empty name fails with "not_found". */
  lookup(host: string): string[]
}

export interface TcpServerEvents {
  connected(client: number, address: string, port: number): void
  /** More follows once the listener has ended. */
  data(client: number, bytes: Uint8Array): void
  /** The connection is over; `failure` tells why when it broke. */
  ended(client: number, failure: string | null): void
}

export interface TcpGroup {
  /**
   * Listens on the loopback address; port 0 lets the system choose. Answers the port. The phone lets
   * its own VPN worker in and turns away whoever else comes: no event tells of them.
   */
  listen(server: Handle<TcpServerEvents>, port: number): number
  write(server: Handle<TcpServerEvents>, client: number, bytes: Uint8Array): void
  end(server: Handle<TcpServerEvents>, client: number): void
}

export interface UdpEvents {
  /** `at` is the phone's clock at arrival: milliseconds since the epoch, with fractions. */
  datagram(bytes: Uint8Array, address: string, port: number, at: number): void
}

export interface UdpGroup {
  /** Binds to any IPv4 address; port 0 lets the system choose. Answers the port. */
  bind(socket: Handle<UdpEvents>, port: number): number
  /** Answers when the datagram left, by the clock that `UdpEvents.datagram` uses. */
  send(socket: Handle<UdpEvents>, address: string, port: number, bytes: Uint8Array): number
}

export interface HttpRequest {
  readonly method: string
  readonly url: string
  /** Sent in this order and with this spelling; a name may come several times. */
  readonly headers?: readonly (readonly [name: string, value: string])[]
  /** Sends the file at this path instead of `body`. */
  readonly bodyFile?: string
  /** Milliseconds; absent or 0 sets no limit. */
  readonly connectTimeout?: number
  readonly sendTimeout?: number
  /** The longest silence of the server, before the answer and between its pieces. */
  readonly receiveTimeout?: number
  readonly followRedirects?: boolean
  readonly maxRedirects?: number
  /** "host:port" of an HTTP proxy. Certificates are checked as without one. */
  readonly proxy?: string
  /** Writes the body to this path instead of telling it; the file appears once it is whole. */
  readonly toFile?: string
}

export interface HttpEvents {
  data?(bytes: Uint8Array): void
  /** The body is over, or broke off: then `failure` holds a code of `HttpGroup`. */
  done(failure: { code: string; message: string } | null): void
  sent?(bytes: number, total: number): void
  /** `total` is -1 when the server doesn't tell. */
  received?(bytes: number, total: number): void
}

export interface HttpHead {
  readonly status: number
  readonly statusText: string
  readonly headers: readonly (readonly [name: string, value: string])[]
  /** The address that answered in the end. */
  readonly url: string
  readonly redirects: readonly {
    readonly status: number
    readonly method: string
    readonly location: string
  }[]
}

/**
 * Codes of a failed request: "connect_timeout", "send_timeout", "receive_timeout",
 * "bad_certificate", "connection" (refused, broken, unknown host), "redirects" (too many),
 * "cancelled", "invalid" (not an http or https address).
 */
export interface HttpGroup {
  /** Answers with the head; the body follows as events. Closing the handle cancels the request. */
  send(
    request: Handle<HttpEvents>,
    options: HttpRequest,
    body?: string | Uint8Array | null,
  ): HttpHead
}
