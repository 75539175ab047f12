import { Gateway } from '#sandbox/Gateway.ts'

/** Twenty nodes in a process of their own. Each message asks for what they took since the last. */
const gateways = await Promise.all(
  Array.from({ length: 20 }, (_, index) =>
    Gateway.start(`node ${index}`, { delay: 20 + index, jitter: 0, loss: 0 }),
  ),
)
let passages = gateways.map((gateway) => gateway.record())
process.on('message', () => {
  const averages = passages.map((times) => {
    const sum = times.reduce((total, { received, sent = 0 }) => total + sent - received, 0)
    return sum / times.length
  })
  passages = gateways.map((gateway) => gateway.record())
  process.send?.(averages)
})
process.send?.(gateways.map(({ port }) => port))
