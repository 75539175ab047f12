import { fork } from 'node:child_process'
import { once } from 'node:events'
import { fileURLToPath } from 'node:url'
import { udpPing } from '#app/accelerator/engine/vpn/udpPing.ts'
import { testPhone } from '#device/testPhone.ts'
import { median } from './median.ts'
import type { Figure } from './run.ts'

/** How far a node's average round trip is from what the node itself took, the worst of 20. */
export async function measure(): Promise<Figure[]> {
  using _phone = testPhone()
  const nodes = fork(fileURLToPath(new URL('gateways.ts', import.meta.url)), {
    execArgv: ['--import', 'tsx'],
  })
  const hear = async (): Promise<number[]> => (await once(nodes, 'message'))[0]
  const ports = await hear()
  const differences: number[] = []
  for (let round = 0; round < 12; round++) {
    const measured = await Promise.all(ports.map((port) => udpPing('127.0.0.1', 5, port, 400)))
    nodes.send('')
    const taken = await hear()
    const worst = Math.max(...measured.map((time, at) => Math.abs(time - (taken[at] ?? 0))))
    // The first rounds are those of a cold machine.
    if (round > 1) differences.push(worst)
  }
  nodes.kill()
  return [
    { name: 'Probe of 20 nodes, ms beyond their own time', ratio: median(differences), limit: 1 },
  ]
}
