/*
 * Runs a TCP server that the VPN worker connects to, and carries calls both ways as framed JSON
 * packets of id, type and payload. create() has to come first, since it opens the port and the
 * signal that ensureConnected() and invoke() wait for. An outgoing call is registered under an id,
 * and the answer with that id settles it. Incoming calls go to the handler given to the
 * constructor and are answered under the caller's id.
 */
import { debugPrint } from '#app/arch/logger.ts'
import { makeSignal, type Signal } from '#app/arch/makeSignal.ts'
import { FormatException, isJsonMap, type Json, readJson } from '#app/arch/records/readJson.ts'
import { notBlankStr } from '#app/arch/texts.ts'
import { withTimeLimit } from '#app/arch/withTimeLimit.ts'
import type { TcpServerEvents } from '#app/platform/contract/network.ts'
import { FrameReader, makeFrame } from '#app/platform/FrameReader.ts'
import { closeHandle, openHandle, platform } from '#app/platform/platform.ts'
import { Questions } from '#app/platform/Questions.ts'
import type { Handle } from '#app/platform/wire.ts'

type Params = Readonly<Record<string, unknown>>

/** Answers the calls of the VPN worker. */
export type MethodCallHandler = (method: string, params: Params | undefined) => Promise<unknown>

const types = { call: 1, answer: 2 }

/**
 * The connection to the VPN worker: the worker comes to a port of this side, then both call each
 * other's methods.
 */
export class ControlChannel {
  readonly #onMethodCall: MethodCallHandler
  /**
   * TCP delivers bytes without regard to frames, so each client has its own reader for what is
   * still incomplete. Data from a client no longer in this map is ignored.
   */
  readonly #clients = new Map<number, FrameReader>()
  readonly #calls = new Questions<Json>()
  #server: Handle<TcpServerEvents> | undefined
  /**
   * Undefined until create(); settled by the first client, or with an error by close().
   */
  #connected: Signal | undefined

  constructor(onMethodCall: MethodCallHandler) {
    this.#onMethodCall = onMethodCall
  }

  /** Waits for the worker on a new port, and answers which. */
  async create(): Promise<number> {
    // A second create() thus closes the former server and fails whoever still waits on it, before
    // the new signal takes the old one's place.
    this.close()
    this.#connected = makeSignal()
    this.#server = openHandle<TcpServerEvents>({
      connected: (client, address, port) => {
        debugPrint(`ControlChannelServer: Client connected: ${address}:${port}`)
        // The client is in the map before the signal settles, because invoke checks the map as
        // soon as its wait ends.
        this.#clients.set(client, new FrameReader())
        this.#connected?.settle()
      },
      data: (client, bytes) => this.#receive(client, bytes),
      ended: (client) => {
        debugPrint(`ControlChannelServer: Client disconnected: ${client}`)
        this.#clients.delete(client)
        // With the last client gone nobody can answer the open calls. While another remains they
        // stay open.
        if (this.#clients.size === 0) this.#calls.rejectAll(new Error('加速服务已断开'))
      },
    })
    // Port 0 lets the system choose a free port.
    return platform.tcp.listen(this.#server, 0)
  }

  /** Waits at most 3 seconds for the worker. */
  async ensureConnected(): Promise<void> {
    if (!this.#connected) {
      throw new Error('Server not created. Call create() before ensuring connection.')
    }
    await withTimeLimit(this.#connected.promise, 3000)
  }

  /** Calls a method of the worker once it is there; fails when the channel closes meanwhile. */
  async invoke(method: string, params?: Params): Promise<Json> {
    await this.#connected?.promise
    // The signal stays settled after the worker has left, so the wait alone proves no connection.
    // Before create() there is no signal, and the call fails here at once.
    if (this.#clients.size === 0) {
      throw new Error(`No connected sockets to invoke method: ${method}`)
    }
    return this.#calls.ask((id) => {
      this.#send(id, types.call, params ? { method, params } : { method })
    })
  }

  close(): void {
    const server = this.#server
    // Cleared first, so that an answer still being worked out finds no server in #send and is
    // dropped. A repeated close() skips closeHandle.
    this.#server = undefined
    this.#clients.clear()
    if (server) closeHandle(server)
    // Only matters to those still waiting for a first client; a signal that one has settled stays
    // as it is.
    this.#connected?.settle(new Error('Server closed before any client connected.'))
    this.#calls.rejectAll(new Error('The channel was closed'))
  }

  #send(id: number, type: number, payload: object): void {
    const server = this.#server
    if (!server) return
    const frame = makeFrame(JSON.stringify({ id, type, payload }))
    for (const client of this.#clients.keys()) {
      platform.tcp.write(server, client, frame).catch((error) => {
        debugPrint(`ControlChannelServer: Client error: ${error}`)
      })
    }
  }

  #receive(client: number, bytes: Uint8Array): void {
    try {
      // One chunk may end in the middle of a frame or hold several; the reader gives the complete
      // ones.
      for (const body of this.#clients.get(client)?.read(bytes) ?? []) this.#take(body)
    } catch (error) {
      debugPrint(`Error processing incoming data: ${error}`)
      // When the bytes can't be split into frames, the start of the next one is unknown, so the
      // whole client is given up, not just one packet as in #take.
      this.#clients.delete(client)
      // It may have gone by itself.
      if (this.#server) platform.tcp.end(this.#server, client).catch(() => {})
    }
  }

  /** A frame that is no packet is dropped; those behind it count. */
  #take(body: Uint8Array): void {
    try {
      const { id, type, payload } = readPacket(body)
      // Not awaited, so a slow handler doesn't hold up the packets behind it. Answers may leave in
      // another order than the calls came; the id tells them apart.
      if (type === types.call) void this.#answer(id, payload)
      else if (type === types.answer) this.#settle(id, payload)
      else throw new FormatException(`Unknown packet type: ${type}`)
    } catch (error) {
      debugPrint(`Error parsing complete message: ${error}`)
    }
  }

  #settle(id: number, { result = null, error }: Record<string, Json>): void {
    // The error text decides: { result: null, error: 'No session' } rejects the call, while a null
    // or blank error resolves it, with null if the result is missing.
    if (typeof error === 'string' && notBlankStr(error)) this.#calls.reject(id, new Error(error))
    else this.#calls.resolve(id, result)
  }

  async #answer(id: number, { method, params }: Record<string, Json>): Promise<void> {
    try {
      const value = await this.#onMethodCall(String(method), isJsonMap(params) ? params : undefined)
      // JSON.stringify would leave out an undefined result, so it is sent as null.
      this.#send(id, types.answer, { result: value ?? null, error: null })
    } catch (error) {
      debugPrint(`Error processing method ${method}: ${error}`)
      // The worker is told of a failure too, as it would otherwise wait for this id in vain.
      this.#send(id, types.answer, { result: null, error: String(error) })
    }
  }
}

function readPacket(body: Uint8Array) {
  // With fatal, bytes that aren't valid UTF-8 throw instead of turning into replacement
  // characters.
  const packet = readJson(new TextDecoder('utf-8', { fatal: true }).decode(body))
  // Anything but a map becomes {}, whose missing fields fail the check below.
  const { id, type, payload } = isJsonMap(packet) ? packet : {}
  if (typeof id !== 'number' || typeof type !== 'number' || !isJsonMap(payload)) {
    throw new FormatException('Not a packet')
  }
  return { id, type, payload }
}
