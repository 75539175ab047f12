/*
 * Probes local gateways over UDP and checks the choice of node, its speed and the accuracy of the
 * averages. `startNodes` gives each gateway a fixed delay or full loss, from which the expected
 * winner follows. It closes them when disposed, so tests hold it with `using`.
 */
import { expect, test } from 'vitest'
import { NodeListItem } from '#app/accelerator/engine/records/AccNodeResult.ts'
import { findTheBestUdpNode, udpPing } from '#app/accelerator/engine/vpn/udpPing.ts'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import { testPhone } from '#device/testPhone.ts'
import { Gateway } from '#sandbox/Gateway.ts'

/** Nodes with these round trips; a negative one loses every datagram. */
async function startNodes(delays: readonly number[]) {
  const gateways = await Promise.all(
    delays.map((delay, index) =>
      Gateway.start(`node ${index}`, {
        delay: Math.max(0, delay),
        jitter: 0,
        loss: delay < 0 ? 1 : 0,
      }),
    ),
  )
  // A lost probe counts as 400 ms, and so does the average of a silent node.
  const nodes = gateways.map(
    ({ name, port }) =>
      new NodeListItem({ name, ip: '127.0.0.1', udpEchoPort: port, packetLossTime: 400 }),
  )
  return {
    gateways,
    nodes,
    [Symbol.dispose]() {
      for (const gateway of gateways) gateway.close()
    },
  }
}

test('the fastest of 200 nodes is found in the time of the slowest answer', async () => {
  initTestLogger()
  using _phone = testPhone()
  // Node 137 takes 40 ms and the others 60 to 149, so at least 20 ms separate it from the next.
  const delays = Array.from({ length: 200 }, (_, index) => (index === 137 ? 40 : 60 + (index % 90)))
  using started = await startNodes(delays)
  const began = performance.now()
  const best = await findTheBestUdpNode(started.nodes)
  expect(best.name).toBe('node 137')
  // One node after another would take at least 199 × 60 ms, about 12 seconds, so the nodes must be
  // probed together.
  expect(performance.now() - began).toBeLessThan(1000)
})

test('a node’s average is what the node itself took', async () => {
  using _phone = testPhone()
  using started = await startNodes(Array.from({ length: 20 }, (_, index) => 20 + index))
  const probe = () =>
    Promise.all(started.gateways.map(({ port }) => udpPing('127.0.0.1', 5, port, 400)))
  await probe() // The first probes are those of a cold machine.
  // Recording is asked for after the warm-up, so that the averages are compared with the second
  // round.
  const passages = started.gateways.map((gateway) => gateway.record())
  const averages = await probe()
  // Sets each measured average against the time the gateway itself held the datagrams. Of the 20
  // sorted differences the eleventh must be under 10 ms, so up to nine larger outliers don't fail
  // the test.
  const differences = averages.map((average, index) => {
    const times = (passages[index] ?? []).map(({ received, sent = 0 }) => sent - received)
    return Math.abs(average - times.reduce((sum, time) => sum + time, 0) / times.length)
  })
  // The nodes share this process and its pace; the benchmark measures them apart.
  expect(differences.sort((a, b) => a - b)[10]).toBeLessThan(10)
})

test('silent nodes count as slow, impossible ones not at all', async () => {
  initTestLogger()
  using _phone = testPhone()
  using started = await startNodes([-1, 30])
  const [silent, quick] = started.nodes as [NodeListItem, NodeListItem]
  const absent = new NodeListItem({ name: 'absent' })
  const favoured = quick.copyWith({ name: 'favoured', secondProxyPing: 500 })
  // The silent node scores 400, the favoured one about 30 + 500 = 530, and the absent one gets no
  // score, so silence wins.
  expect((await findTheBestUdpNode([absent, silent, favoured])).name).toBe(silent.name)
  // With no score at all, the first node of the list is returned.
  expect((await findTheBestUdpNode([absent, absent])).name).toBe('absent')
  await expect(findTheBestUdpNode([])).rejects.toThrow('没有可用的加速节点')
})
