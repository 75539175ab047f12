/*
 * Turns a step into an undici request and chooses how its socket is opened. There is one agent for
 * each proxy and one for going direct, and each keeps its sockets between requests. Plain HTTP
 * through a proxy is addressed to the proxy itself, while HTTPS goes through a tunnel that is made
 * when a socket opens. The provider's hosts lead to local ports when this machine plays it.
 */
import { request } from 'node:http'
import type { Socket } from 'node:net'
import { createSecureContext } from 'node:tls'
import { Agent, buildConnector } from 'undici'
import { isWithin } from '#app/platform/hosts.ts'
import type { Exchange } from '#device/http/Exchange.ts'
import { findHeader } from '#device/http/headers.ts'
import type { Step } from '#device/http/redirect.ts'
import type { Provider } from '#device/Phone.ts'

/**
 * Finds the way to each host and keeps its sockets for the next request. A provider played by this
 * machine is reached without a proxy. Its certificate counts for its own hosts alone.
 */
export class HttpSockets {
  readonly #provider: Provider
  /**
   * By proxy, with null for the direct way. A tunnelled request has the same origin as a direct
   * one, so a shared agent would mix their sockets.
   */
  readonly #agents = new Map<string | null, Agent>()
  /**
   * A timeout of 0 turns the connector's own limit off; the exchange already watches the time.
   */
  readonly #connect = buildConnector({ timeout: 0 })
  readonly #connectProvider: buildConnector.connector

  constructor(provider: Provider) {
    this.#provider = provider
    const { certificate } = provider
    this.#connectProvider = certificate
      ? buildConnector({ timeout: 0, secureContext: createSecureContext({ ca: certificate }) })
      : this.#connect
  }

  /** Starts a request; `exchange` hears what becomes of it. */
  dispatch(step: Step, proxy: string | null | undefined, exchange: Exchange): void {
    const { method, url, content } = step
    const way = this.#isHere(url.hostname) ? null : proxy || null
    const body = content && exchange.send(content)
    // With a body, its real size replaces any Content-Length of the caller. Flattened, names and
    // values alternate in one list, as undici takes them.
    const headers = step.headers
      .filter(([name]) => !content || !/^content-length$/i.test(name))
      .flat()
    if (content) headers.push('Content-Length', String(content.size))
    let { origin } = url
    let path = url.pathname + url.search
    // A proxy for plain HTTP wants the full URL in the request line, so `/x?y=1` becomes the
    // origin followed by `/x?y=1`. Host is set here because it would otherwise be derived from the
    // origin, which is now the proxy.
    if (way && url.protocol === 'http:') {
      if (findHeader(step.headers, 'host') === undefined) headers.push('Host', url.host)
      path = origin + path
      origin = `http://${way}`
    }
    this.#agent(way).dispatch({ method, origin, path, headers, body }, exchange)
  }

  close(): void {
    for (const agent of this.#agents.values()) void agent.destroy()
  }

  #isHere(host: string): boolean {
    return this.#provider.local !== undefined && isWithin(host, this.#provider.domain)
  }

  #agent(proxy: string | null): Agent {
    const known = this.#agents.get(proxy)
    if (known) return known
    const agent = new Agent({
      // Each exchange keeps its own time.
      headersTimeout: 0,
      bodyTimeout: 0,
      connect: (target, done) => {
        this.#open(target, proxy, done)
      },
    })
    this.#agents.set(proxy, agent)
    return agent
  }

  #open(target: buildConnector.Options, proxy: string | null, done: buildConnector.Callback): void {
    const { local } = this.#provider
    const secure = target.protocol === 'https:'
    const own = isWithin(target.hostname, this.#provider.domain)
    const connect = own ? this.#connectProvider : this.#connect
    if (own && local) {
      const port = String(secure ? local.https : local.http)
      // Only the place to connect to changes; the rest of `target` still describes the provider's
      // host.
      connect({ ...target, hostname: '127.0.0.1', port }, done)
    } else if (secure && proxy) {
      // CONNECT needs a port, and a target on the default port of HTTPS carries none, so 443 is
      // added.
      openTunnel(proxy, target.port ? `${target.host}` : `${target.host}:443`).then(
        (httpSocket) => {
          // Given a socket, the connector runs TLS inside the tunnel instead of opening a
          // connection.
          connect({ ...target, httpSocket }, done)
        },
        (error: Error) => {
          done(error, null)
        },
      )
    } else {
      connect(target, done)
    }
  }
}

/** A socket to `target` through the proxy, which can't read what is encrypted in it. */
function openTunnel(proxy: string, target: string): Promise<Socket> {
  const { hostname, port } = new URL(`http://${proxy}`)
  return new Promise((resolve, reject) => {
    // Without an agent the socket belongs to this request alone and can be handed over.
    request({ method: 'CONNECT', hostname, port, path: target, agent: false })
      .on('connect', ({ statusCode }, socket: Socket) => {
        // Node.js emits 'connect' for whatever status the proxy answers, so a refusal ends up here
        // too and its socket has to be destroyed.
        if (statusCode === 200) {
          resolve(socket)
        } else {
          socket.destroy()
          reject(new Error(`The proxy refused with status ${statusCode}`))
        }
      })
      .on('error', reject)
      .end()
  })
}
