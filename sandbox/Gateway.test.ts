/*
 * Sends datagrams to a real node over UDP, first with certain loss, then with none, and compares
 * the echo and the recorded times.
 */
import { createSocket } from 'node:dgram'
import { once } from 'node:events'
import { expect, onTestFinished, test } from 'vitest'
import { Gateway } from '#sandbox/Gateway.ts'

test('a node echoes after its delay and loses its share', async () => {
  const gateway = await Gateway.start('test', { delay: 0, jitter: 0, loss: 1 })
  const socket = createSocket('udp4')
  onTestFinished(() => {
    gateway.close()
    socket.close()
  })
  const passages = gateway.record()
  const send = (text: string) => {
    socket.send(text, gateway.port, '127.0.0.1')
  }

  send('lost')
  // The node reads its route when a datagram arrives, so the first must be in before the route
  // changes.
  await expect.poll(() => passages.length).toBe(1)
  gateway.route = { delay: 30, jitter: 10, loss: 0 }
  send('PING 1 1700000000000')
  const [echo] = await once(socket, 'message')

  expect(String(echo)).toBe('PING 1 1700000000000')
  expect(passages[0]?.sent).toBeUndefined()
  const [, { received = 0, sent = 0 } = {}] = passages
  // One less than the delay of 30, as a timer may fire slightly early.
  expect(sent - received).toBeGreaterThanOrEqual(29)
  expect(Math.abs(received - Date.now())).toBeLessThan(5000)
})
