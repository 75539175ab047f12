import { createSocket, type Socket } from 'node:dgram'
import { once } from 'node:events'

/** How datagrams fare on the way to a node and back. */
export interface Route {
  /** Shortest round trip, in milliseconds. */
  readonly delay: number
  /** The most that chance adds to it, in milliseconds. */
  readonly jitter: number
  /** Share of datagrams that get lost, from 0 to 1. */
  readonly loss: number
}

/** Times are milliseconds since the epoch, with fractions. */
interface Passage {
  readonly received: number
  /** When the echo left; `undefined` as long as it hasn't, and for ever when it got lost. */
  sent?: number
}

/** A gateway node: a UDP service that sends every datagram back. */
export class Gateway {
  readonly name: string
  /** May be changed at any time; holds for the datagrams that arrive from then on. */
  route: Route
  readonly #socket: Socket
  readonly #waiting = new Set<NodeJS.Timeout>()
  #passages: Passage[] | undefined

  private constructor(name: string, route: Route, socket: Socket) {
    this.name = name
    this.route = route
    this.#socket = socket
    socket.on('message', (bytes, { address, port }) => {
      const passage: Passage = { received: now() }
      this.#passages?.push(passage)
      const { delay, jitter, loss } = this.route
      if (Math.random() < loss) return
      const echo = () => {
        passage.sent = now()
        // One that can't leave is lost like any other; without a listener it would end the process.
        socket.send(bytes, port, address, () => {})
      }
      const wait = delay + Math.random() * jitter
      if (wait === 0) {
        echo()
        return
      }
      const timer = setTimeout(() => {
        this.#waiting.delete(timer)
        echo()
      }, wait)
      this.#waiting.add(timer)
    })
  }

  static async start(name: string, route: Route): Promise<Gateway> {
    const socket = createSocket('udp4')
    socket.bind(0, '127.0.0.1')
    await once(socket, 'listening')
    return new Gateway(name, route, socket)
  }

  get port(): number {
    return this.#socket.address().port
  }

  /** Writes down every datagram from now on, in the list that it answers. */
  record(): readonly Passage[] {
    this.#passages = []
    return this.#passages
  }

  close(): void {
    for (const timer of this.#waiting) clearTimeout(timer)
    this.#socket.close()
  }
}

function now(): number {
  return performance.timeOrigin + performance.now()
}
