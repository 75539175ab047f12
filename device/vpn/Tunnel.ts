import { createSocket } from 'node:dgram'
import { Tally } from '#device/vpn/Tally.ts'

/** Milliseconds between two datagrams. */
const interval = 100

/** Milliseconds after which a datagram counts as lost. */
const patience = 1000

interface Outcome {
  readonly at: number
  /** Nothing when the datagram got lost. */
  readonly trip: number | undefined
}

/** The way to a gateway, measured from its first echo until it is closed. */
export class Tunnel {
  readonly address: string
  /** Milliseconds since the epoch. */
  establishedAt: number | undefined
  /** Whether anything gets through. */
  passable = true
  /** Bytes, both ways. */
  traffic = 0
  readonly total = new Tally()
  readonly #socket = createSocket('udp4')
  readonly #underway = new Map<number, number>()
  #recent: readonly Outcome[] = []
  #timer: NodeJS.Timeout | undefined
  #lastNumber = 0

  constructor(address: string, port: number, established: (at: number) => void) {
    this.address = address
    this.#socket.on('message', (bytes) => {
      const number = Number(/^PING (\d+) /.exec(String(bytes))?.[1])
      const sent = this.#underway.get(number)
      if (sent === undefined || !this.passable) return
      this.#underway.delete(number)
      this.traffic += bytes.length
      const isFirst = this.establishedAt === undefined
      this.establishedAt ??= Date.now()
      this.#settle(performance.now() - sent)
      if (isFirst) established(this.establishedAt)
    })
    // A gateway that isn't there loses what is sent to it, like one that is silent.
    this.#socket.on('error', () => {})
    // From here on the system drops what comes from anybody else.
    this.#socket.connect(port, address, () => {
      this.#timer = setInterval(() => this.#send(), interval)
      this.#send()
    })
  }

  /** How the datagrams fared whose fate was settled in the last second. */
  get latest(): Tally {
    const tally = new Tally()
    for (const { trip } of this.#recent.filter(isRecent)) tally.add(trip)
    return tally
  }

  close(): void {
    clearInterval(this.#timer)
    this.#socket.close()
  }

  #send(): void {
    const now = performance.now()
    for (const [number, sent] of this.#underway) {
      if (now - sent < patience) break
      this.#underway.delete(number)
      this.#settle(undefined)
    }
    const number = ++this.#lastNumber
    const datagram = Buffer.from(`PING ${number} ${Date.now()}`)
    this.traffic += datagram.length
    this.#underway.set(number, performance.now())
    if (this.passable) this.#socket.send(datagram, () => {})
  }

  #settle(trip: number | undefined): void {
    if (this.establishedAt === undefined) return
    this.total.add(trip)
    this.#recent = [...this.#recent.filter(isRecent), { at: performance.now(), trip }]
  }
}

function isRecent({ at }: Outcome): boolean {
  return at > performance.now() - 1000
}
