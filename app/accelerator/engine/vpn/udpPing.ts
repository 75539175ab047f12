import type { NodeListItem } from '#app/accelerator/engine/records/AccNodeResult.ts'
import { logger } from '#app/arch/logger.ts'
import { wait } from '#app/arch/wait.ts'
import { closeHandle, openHandle, platform } from '#app/platform/platform.ts'

/**
 * The average round trip to a node's echo service in milliseconds; a probe that is lost counts as
 * `limit`. Fails when the node can't be asked at all.
 */
export async function udpPing(
  host: string,
  count: number,
  port: number,
  limit: number,
): Promise<number> {
  if (count <= 0) throw new Error('No probes')
  const [address] = await platform.names.lookup(host)
  if (!address) throw new Error(`No address of ${host}`)

  const sentAt: number[] = []
  const backAt = new Map<number, number>()
  let allBack = () => {}
  const socket = openHandle({
    // Only the node's own echoes count.
    datagram(bytes: Uint8Array, from: string, fromPort: number, at: number) {
      const number = readEcho(bytes)
      if (number === undefined || number >= count) return
      if (from !== address || fromPort !== port || backAt.has(number)) return
      backAt.set(number, at)
      if (backAt.size === count) allBack()
    },
  })
  try {
    await platform.udp.bind(socket, 0)
    const back = new Promise<void>((resolve) => {
      allBack = resolve
    })
    for (let number = 0; number < count; number++) {
      const bytes = new TextEncoder().encode(`PING ${number} ${Date.now()}`)
      sentAt.push(await platform.udp.send(socket, address, port, bytes))
    }
    await Promise.race([back, wait(limit)])
    const trips = sentAt.map((sent, number) => (backAt.get(number) ?? Number.NaN) - sent)
    const times = trips.map((trip) => (trip <= limit ? Math.max(0, trip) : limit))
    return Math.round(times.reduce((sum, time) => sum + time, 0) / count)
  } finally {
    closeHandle(socket)
  }
}

/** The number of the probe that a node sent back. */
function readEcho(bytes: Uint8Array): number | undefined {
  const echo = /^PING (\d+) \d+$/.exec(new TextDecoder().decode(bytes))
  return echo ? Number(echo[1]) : undefined
}

/** Probes all nodes at once. Where none answers, the first one stands in. */
export async function findTheBestUdpNode(nodes: readonly NodeListItem[]): Promise<NodeListItem> {
  const [first] = nodes
  if (!first) throw new Error('没有可用的加速节点')
  const scores = await Promise.all(nodes.map(scoreOf))
  let best = { node: first, score: 65535 }
  for (const [index, node] of nodes.entries()) {
    const score = scores[index] ?? best.score
    if (score < best.score) best = { node, score }
  }
  return best.node
}

/** Nothing for a node that can't be asked. */
async function scoreOf(node: NodeListItem): Promise<number | undefined> {
  const { ip = '', udpEchoCount = 3, udpEchoPort = -1, packetLossTime = 1000 } = node
  try {
    const ping = await udpPing(ip, udpEchoCount, udpEchoPort, packetLossTime)
    const score = (node.secondProxyPing ?? 0) + ping
    logger.i(`UDP Ping ${ip}:${udpEchoPort} - ${score} ms`)
    return score
  } catch {
    return undefined
  }
}
