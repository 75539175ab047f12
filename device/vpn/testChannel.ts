import { vi } from 'vitest'
import type { TcpServerEvents } from '#app/platform/contract/network.ts'
import type { WorkerCalls, WorkerCommands } from '#app/platform/contract/vpnWorker.ts'
import { FrameReader, makeFrame } from '#app/platform/FrameReader.ts'
import { openHandle, platform } from '#app/platform/platform.ts'

interface Packet {
  readonly id: number
  readonly type: number
  readonly payload: {
    readonly method?: string
    readonly params?: Record<string, unknown>
    readonly result?: unknown
    readonly error?: string | null
  }
}

/** The application's end of the control channel, with the running worker at the other one. */
export async function testChannel() {
  const reader = new FrameReader()
  /** Everything that the worker said, in order; `null` for what is no packet. */
  const heard: (Packet | null)[] = []
  const clients: number[] = []
  const server = openHandle<TcpServerEvents>({
    connected: (client) => clients.push(client),
    data: (_client, bytes) => void heard.push(...reader.read(bytes).map(readPacket)),
    ended: (client) => clients.splice(clients.indexOf(client), 1),
  })
  const port = await platform.tcp.listen(server, 0)
  await platform.vpn_service_plugin.connectControlChannel({ port })
  await vi.waitUntil(() => clients.length > 0)
  let lastId = 0

  const channel = {
    port,
    clients,
    heard,
    write: (bytes: Uint8Array) => platform.tcp.write(server, clients[0] ?? 0, bytes),

    /** Calls a method of the worker without waiting for it. Answers the call's id. */
    async send(method: string, params?: unknown): Promise<number> {
      const id = ++lastId
      await channel.write(makeFrame(JSON.stringify({ id, type: 1, payload: { method, params } })))
      return id
    },

    /** The params of the worker's calls of a method. */
    calls: (method: keyof WorkerCalls) =>
      heard.flatMap((packet) => (packet?.payload.method === method ? [packet.payload.params] : [])),

    async command<Name extends keyof WorkerCommands>(
      method: Name,
      ...[params]: Parameters<WorkerCommands[Name]>
    ): Promise<ReturnType<WorkerCommands[Name]>> {
      const id = await channel.send(method, params)
      const { payload } = await vi.waitUntil(() =>
        heard.find((packet) => packet?.type === 2 && packet.id === id),
      )
      if (payload.error) throw new Error(payload.error)
      return payload.result as ReturnType<WorkerCommands[Name]>
    },
  }
  return channel
}

function readPacket(body: Uint8Array): Packet | null {
  try {
    return JSON.parse(new TextDecoder().decode(body))
  } catch {
    return null
  }
}
