/*
 * Drives the TCP service with real sockets on this machine: clients connect, talk, are ended or
 * reset, and flood a handler that never finishes. Events arrive later than the calls that cause
 * them, so the tests wait for a condition before they go on.
 */
import { once } from 'node:events'
import { connect } from 'node:net'
import { setTimeout } from 'node:timers/promises'
import { expect, test, vi } from 'vitest'
import type { TcpServerEvents } from '#app/platform/contract/network.ts'
import { closeHandle, openHandle, platform } from '#app/platform/platform.ts'
import { testPhone } from '#device/testPhone.ts'

const { tcp } = platform

/** A phone that takes every client for its VPN worker. */
function openPhone() {
  const phone = testPhone()
  vi.spyOn(phone.vpn, 'owns').mockResolvedValue(true)
  return phone
}

test('a server hears and answers each of its clients until it closes', async () => {
  using _phone = openPhone()
  const heard: unknown[] = []
  const handle = openHandle<TcpServerEvents>({
    connected: (client, address) => heard.push([client, 'connected', address]),
    data: (client, bytes) => heard.push([client, new TextDecoder().decode(bytes)]),
    ended: (client, failure) => heard.push([client, 'ended', failure]),
  })
  // Port 0 lets the system choose a free port, which the call returns.
  const port = await tcp.listen(handle, 0)
  const first = connect(port, '127.0.0.1')
  // Waiting here fixes the numbering: the first client is 1, the next one 2.
  await vi.waitUntil(() => heard.length === 1)
  const second = connect(port, '127.0.0.1')
  await vi.waitUntil(() => heard.length === 2)
  first.write('hello')
  await vi.waitUntil(() => heard.length === 3)
  expect(heard).toEqual([
    [1, 'connected', '127.0.0.1'],
    [2, 'connected', '127.0.0.1'],
    [1, 'hello'],
  ])

  const answer = once(second, 'data')
  await tcp.write(handle, 2, new Uint8Array([1, 2]))
  expect(await answer).toEqual([Buffer.from([1, 2])])
  await tcp.end(handle, 2)
  await vi.waitUntil(() => heard.length === 4)
  expect(heard[3]).toEqual([2, 'ended', null])
  // The number is forgotten once the socket has closed, so a late write fails.
  await expect(tcp.write(handle, 2, new Uint8Array([1]))).rejects.toMatchObject({
    code: 'not_found',
  })

  // A reset instead of an orderly end, so `ended` carries the error's message rather than null.
  first.resetAndDestroy()
  await vi.waitUntil(() => heard.length === 5)
  expect(heard[4]).toEqual([1, 'ended', expect.stringContaining('ECONNRESET')])

  // Closing the handle may reach this client as an error, which would be thrown if nobody heard
  // it.
  const third = connect(port, '127.0.0.1').on('error', () => {})
  await vi.waitUntil(() => heard.length === 6)
  closeHandle(handle)
  await once(third, 'close')
  // Waiting for `error` itself, `once` resolves with the error in an array. The catch gives a
  // rejection the same shape.
  const [refused] = await once(connect(port, '127.0.0.1'), 'error').catch((error) => [error])
  expect(refused).toMatchObject({ code: 'ECONNREFUSED' })
})

test('a client that floods a slow application waits, and goes when it is ended', async () => {
  using _phone = openPhone()
  // Never settles, so the service keeps waiting for the application to take the first piece.
  const data = vi.fn(() => new Promise<void>(() => {}))
  const handle = openHandle<TcpServerEvents>({ connected: () => {}, data, ended: () => {} })
  const flooding = connect(await tcp.listen(handle, 0), '127.0.0.1').on('error', () => {})
  const gone = new Promise((resolve) => flooding.on('close', resolve))
  const sent = vi.fn()
  // 50 MB are more than the buffers on the way are expected to hold, so the callback stays out
  // while the server doesn't read.
  flooding.write(new Uint8Array(50_000_000), sent)
  await vi.waitUntil(() => data.mock.calls.length > 0)
  // Gives further pieces the time to show up if the pause didn't hold.
  await setTimeout(50)
  expect(data).toHaveBeenCalledOnce()
  expect(sent).not.toHaveBeenCalled()
  await tcp.end(handle, 1)
  await gone
})

// Each row makes its port from the one already taken: the same again is in use, and -1 lies
// outside 0 to 65535.
test.each([
  ['EADDRINUSE', (taken: number) => taken],
  ['ERR_SOCKET_BAD_PORT', () => -1],
])('listening fails with %s', async (code, port) => {
  using _phone = testPhone()
  const listeners = { connected: () => {}, data: () => {}, ended: () => {} }
  const taken = await tcp.listen(openHandle(listeners), 0)
  await expect(tcp.listen(openHandle(listeners), port(taken))).rejects.toMatchObject({ code })
})
