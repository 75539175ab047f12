/*
 * Sends datagrams from the UDP service to an echo socket, made afresh for each test, and checks
 * what comes back: from many sockets at once, with the network gone, and where sending must fail.
 * The times of leaving and arriving come from one clock, so the test can compare them.
 */
import { createSocket, type Socket } from 'node:dgram'
import { once } from 'node:events'
import { setImmediate } from 'node:timers/promises'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { UdpEvents } from '#app/platform/contract/network.ts'
import { closeHandle, openHandle, platform } from '#app/platform/platform.ts'
import { testPhone } from '#device/testPhone.ts'

const { udp } = platform

let echo: Socket
let port: number

beforeEach(async () => {
  echo = createSocket('udp4')
  echo.on('message', (bytes, from) => {
    // Goes back to its sender, so each socket should hear its own bytes.
    echo.send(bytes, from.port, from.address)
  })
  echo.bind(0, '127.0.0.1')
  await once(echo, 'listening')
  port = echo.address().port
})

afterEach(() => {
  echo.close()
})

test('200 sockets at once hear their own echoes, with the time they took', async () => {
  using _phone = testPhone()
  const heard: [socket: number, text: string, from: string, at: number][] = []
  const handles = Array.from({ length: 200 }, (_, socket) =>
    openHandle<UdpEvents>({
      datagram(bytes, address, from, at) {
        heard.push([socket, new TextDecoder().decode(bytes), `${address}:${from}`, at])
      },
    }),
  )
  await Promise.all(handles.map((handle) => udp.bind(handle, 0)))
  const before = Date.now()
  // `left[5]` is when the datagram of socket 5 left, since `Promise.all` keeps the order of the
  // handles.
  const left = await Promise.all(
    handles.map((handle, socket) =>
      udp.send(handle, '127.0.0.1', port, new TextEncoder().encode(`PING ${socket}`)),
    ),
  )
  await vi.waitUntil(() => heard.length === 200)
  // Each text names its sender, so an echo told to the wrong handle would show.
  for (const [socket, text, from, at] of heard) {
    expect([text, from]).toEqual([`PING ${socket}`, `127.0.0.1:${port}`])
    // A missing time becomes NaN, which no number exceeds, so the check would fail.
    expect(at).toBeGreaterThan(left[socket] ?? Number.NaN)
    // Bounds the arrival too: each echo must be in within two seconds of the start.
    expect(at).toBeLessThan(before + 2000)
  }
})

test('a phone without network loses what it sends and hears nothing', async () => {
  using phone = testPhone()
  const datagram = vi.fn()
  const handle = openHandle<UdpEvents>({ datagram })
  const own = await udp.bind(handle, 0)
  const send = (text: string) => udp.send(handle, '127.0.0.1', port, new TextEncoder().encode(text))
  phone.owner.connect([])
  // With -4 digits the times may differ by just under 5000 ms, which is enough to tell that the
  // answer is in milliseconds since the epoch.
  expect(await send('lost')).toBeCloseTo(Date.now(), -4)
  // Goes straight to the phone's socket, past the service's own sending.
  echo.send('unheard', own, '127.0.0.1')
  // It arrives within a turn of the event loop.
  await setImmediate()
  await setImmediate()
  phone.owner.connect(['wifi'])
  await send('sent')
  await vi.waitUntil(() => datagram.mock.calls.length > 0)
  // Had `lost` gone out or `unheard` been passed on, it would be among these.
  expect(datagram.mock.calls.map(([bytes]) => String(Buffer.from(bytes)))).toEqual(['sent'])
})

test('what can’t be sent fails as a call', async () => {
  using _phone = testPhone()
  const handle = openHandle<UdpEvents>({ datagram: () => {} })
  const bytes = new Uint8Array([1])
  // The echo socket holds this port already.
  await expect(udp.bind(handle, port)).rejects.toMatchObject({ code: 'EADDRINUSE' })
  await udp.bind(handle, 0)
  // Valid ports to send to run from 1 to 65535, so 0 and 65,536 are the nearest misses.
  for (const bad of [-1, 0, 65_536]) {
    await expect(udp.send(handle, '127.0.0.1', bad, bytes)).rejects.toMatchObject({
      code: 'ERR_SOCKET_BAD_PORT',
    })
  }
  // The text isn't looked up as a name, so the sending itself fails.
  await expect(udp.send(handle, 'no address', port, bytes)).rejects.toThrow()
  // Over IPv4 a UDP datagram carries at most 65,507 bytes.
  await expect(udp.send(handle, '127.0.0.1', port, new Uint8Array(70_000))).rejects.toMatchObject({
    code: 'EMSGSIZE',
  })
  closeHandle(handle)
  await expect(udp.send(handle, '127.0.0.1', port, bytes)).rejects.toMatchObject({
    code: 'not_found',
  })
})
