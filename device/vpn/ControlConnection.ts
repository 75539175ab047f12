/*
 * Carries JSON packets in frames between the VPN worker and the application, over one loopback
 * socket at a time. Incoming bytes are cut into frames, parsed and run against the commands given
 * to the constructor; the result or the error message goes back under the id of the call. The
 * worker's own calls leave by the same sender, which applies the current fault to whatever goes
 * out.
 */
import { connect, type Socket } from 'node:net'
import type { Service } from '#app/platform/Contract.ts'
import type { WorkerCalls, WorkerCommands } from '#app/platform/contract/vpnWorker.ts'
import { FrameReader, makeFrame } from '#app/platform/FrameReader.ts'
import type { WorkerFault } from '#device/vpn/WorkerControl.ts'

const types = { call: 1, answer: 2 }

interface Packet {
  readonly id: number
  readonly type: number
  readonly payload: { readonly method?: string; readonly params?: never }
}

/** The worker's end of the connection to the application. */
export class ControlConnection {
  readonly #commands: Service<WorkerCommands>
  fault: WorkerFault | null = null
  #socket: Socket | undefined
  #lastId = 0

  constructor(commands: Service<WorkerCommands>) {
    this.#commands = commands
  }

  /** Turns to the application at this port; a former one is left. */
  open(port: number): void {
    this.#socket?.destroy()
    const socket = connect({ port, host: '127.0.0.1', noDelay: true })
    this.#socket = socket
    // An application that has gone comes back and names another port.
    socket.on('error', () => {})
    // Each connection gets its own reader, so half a frame left by a former socket can't run into
    // the first frame of the next.
    const reader = new FrameReader()
    socket.on('data', (bytes) => {
      try {
        for (const body of reader.read(bytes)) void this.#take(socket, body)
      } catch {
        socket.destroy()
      }
    })
  }

  /** Whether the connection comes from here. */
  isFrom(address: string, port: number): boolean {
    return this.#socket?.localAddress === address && this.#socket.localPort === port
  }

  call<Method extends keyof WorkerCalls>(
    method: Method,
    params: Parameters<WorkerCalls[Method]>[0],
  ): void {
    // Without a connection the call is dropped, not queued, and uses up no id.
    if (this.#socket) this.#send(this.#socket, ++this.#lastId, types.call, { method, params })
  }

  async #take(socket: Socket, body: Uint8Array): Promise<void> {
    const packet = readPacket(body)
    // Answers to its own calls tell the worker nothing.
    if (packet?.type !== types.call) return
    if (this.fault === 'dies') process.exit(1)
    if (this.fault === 'breaks') this.call('service_errored', { reason: 'The tunnel broke' })
    // The answer goes to the socket that brought the command, even if `open` has turned to another
    // one while the command ran.
    this.#send(socket, packet.id, types.answer, await this.#run(packet.payload))
  }

  async #run({ method = '', params }: Packet['payload']): Promise<object> {
    try {
      // Only own properties count: a name such as "constructor", which objects inherit, is refused
      // as unknown.
      if (!Object.hasOwn(this.#commands, method)) throw new Error(`Unknown method: ${method}`)
      const value = await this.#commands[method as keyof WorkerCommands](params as never)
      return { result: value, error: null }
    } catch (error) {
      return { result: null, error: (error as Error).message }
    }
  }

  #send(socket: Socket, id: number, type: number, payload: object): void {
    const write = (content: object) => {
      socket.write(makeFrame(JSON.stringify({ id, type, payload: content })))
    }
    if (this.fault === 'hangs') return
    if (this.fault === 'late') {
      setTimeout(write, 4000, payload)
      return
    }
    // There is no return here: this write and the one at the end make the two.
    if (this.fault === 'twice') write(payload)
    if (this.fault === 'rubbish') {
      // First comes a body that isn't UTF-8, then a well-formed packet whose values have the wrong
      // shape.
      const rubbish = { rubbish: [] }
      socket.write(makeFrame(Uint8Array.of(0xff, 0xfe)))
      write(
        type === types.call ? { ...payload, params: rubbish } : { result: rubbish, error: null },
      )
      return
    }
    write(payload)
  }
}

/** Nothing for what is no packet. */
function readPacket(body: Uint8Array): Packet | undefined {
  try {
    return JSON.parse(new TextDecoder().decode(body))
  } catch {
    return undefined
  }
}
