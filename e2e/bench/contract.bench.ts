/*
 * Compares what the page measures with what this process can measure itself. One WebSocket server
 * gives the page both a bare echo and the phone, told apart by the path, so both calls cross the
 * same kind of socket. A UDP echo answers the page's datagrams, which go through the phone, and
 * those of `deviceRoundTrip`, which don't.
 */
import { createSocket } from 'node:dgram'
import { once } from 'node:events'
import { mkdtempSync, rmSync } from 'node:fs'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { WebSocketServer } from 'ws'
import { Phone } from '#device/Phone.ts'
import { socketTransport } from '#device/socketTransport.ts'
import { withPage } from './browserBench.ts'
import { median } from './median.ts'
import type { Figure } from './run.ts'

/** The application in Chromium, its phone and an echo here: what the contract adds to the socket. */
export async function measure(): Promise<Figure[]> {
  const data = mkdtempSync(join(tmpdir(), 'phone-'))
  const phone = new Phone({ data, provider: { domain: 'brimlo.test' } })
  const server = new WebSocketServer({ host: '127.0.0.1', port: 0, perMessageDeflate: false })
  server.on('connection', (socket, { url }) => {
    if (url === '/phone') phone.run(socketTransport(socket))
    else socket.on('message', (message) => socket.send(message.toString()))
  })
  const echo = createSocket('udp4', (bytes, { port }) => echo.send(bytes, port, '127.0.0.1'))
  echo.bind(0, '127.0.0.1')
  // Both waits begin before either is awaited, so neither event can slip by. The ports can be read
  // only afterwards.
  await Promise.all([once(server, 'listening'), once(echo, 'listening')])
  const address = `ws://127.0.0.1:${(server.address() as AddressInfo).port}`
  const echoPort = echo.address().port

  try {
    const seen = await withPage((page) =>
      page.evaluate(
        async ({ address, echoPort }) => {
          // Runs in the page, where the path is resolved by the page's server. `as string` keeps
          // the type checker from looking for it; the type is given beside it.
          const module: typeof import('./contract.page.ts') = await import(
            '/e2e/bench/contract.page.ts' as string
          )
          return module.measure(address, echoPort)
        },
        { address, echoPort },
      ),
    )
    // A difference in milliseconds, though it goes into `ratio`: 0.9 in the page and 0.4 here give
    // 0.5, within the limit of 1.
    const apart = Math.abs(seen.datagram - (await deviceRoundTrip(echoPort)))
    return [
      { name: 'A contract call against a bare echo', ratio: seen.call / seen.echo, limit: 2 },
      {
        name: 'A UDP round trip in the application and in the phone, ms apart',
        ratio: apart,
        limit: 1,
      },
    ]
  } finally {
    phone.close()
    server.close()
    // Closing the server leaves its open connections alone, so they are ended one by one.
    for (const socket of server.clients) socket.terminate()
    echo.close()
    rmSync(data, { recursive: true, force: true })
  }
}

/** The same round trip as a plain socket of this process sees it. */
async function deviceRoundTrip(port: number): Promise<number> {
  const socket = createSocket('udp4')
  const times: number[] = []
  for (let round = 0; round < 300; round++) {
    const start = performance.now()
    socket.send('PING', port, '127.0.0.1')
    // The answer can't come before this line listens, since events wait until the running code
    // yields.
    await once(socket, 'message')
    times.push(performance.now() - start)
  }
  socket.close()
  return median(times)
}
