/*
 * Times three round trips one after another in every round, so that a slow spell of the machine
 * falls on all of them. The platform has to be connected before its first call. The two handlers
 * are set up once and hand each answer to whichever promise the current round has put in `back` or
 * `arrived`.
 */
import type { UdpEvents } from '#app/platform/contract/network.ts'
import { connectPlatform, openHandle, platform } from '#app/platform/platform.ts'
import { openSocket } from '#app/platform/socketTransport.ts'
import { median } from './median.ts'

const rounds = 500

/** Median times in milliseconds of an echo, a contract call and a UDP round trip. */
export async function measure(address: string, echoPort: number) {
  const echo = await openSocket(`${address}/echo`)
  connectPlatform(await openSocket(`${address}/phone`))
  let back = () => {}
  echo.onFrame = () => {
    back()
  }
  let arrived: (at: number) => void = () => {}
  const socket = openHandle<UdpEvents>({
    datagram: (_bytes, _address, _port, at) => {
      arrived(at)
    },
  })
  await platform.udp.bind(socket, 0)
  const bytes = new TextEncoder().encode('PING')

  const times = { echo: [] as number[], call: [] as number[], datagram: [] as number[] }
  for (let round = 0; round < rounds; round++) {
    const start = performance.now()
    await new Promise<void>((resolve) => {
      back = resolve
      echo.send('["call",1,"info","provider"]')
    })
    const middle = performance.now()
    await platform.info.provider()
    // `middle` ends one time and starts the other: 10.0, 10.2 and 10.5 give 0.2 for the echo and
    // 0.3 for the call.
    times.echo.push(middle - start)
    times.call.push(performance.now() - middle)

    // Made before sending, as the datagram may be back before the call of `send` is answered.
    const arrival = new Promise<number>((resolve) => {
      arrived = resolve
    })
    const left = await platform.udp.send(socket, '127.0.0.1', echoPort, bytes)
    times.datagram.push((await arrival) - left)
  }
  return {
    echo: median(times.echo),
    call: median(times.call),
    datagram: median(times.datagram),
  }
}
