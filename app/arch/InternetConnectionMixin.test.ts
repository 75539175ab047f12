/*
 * Runs InternetConnectionMixin against a real local HTTP server and a simulated phone, and checks
 * when it probes and when it announces the network's return. Tests steer it through `status`,
 * which the server answers with, and through the phone's connections and lifecycle; `asked`,
 * `entries` and `onAppEvent` record what came of it. Only timeouts are faked, so requests really
 * travel while the pauses between probes stand still until a test advances the clock.
 */
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import {
  AppEvent,
  registerAppEventObserver,
  unregisterAppEventObserver,
} from '#app/arch/AppEvent.ts'
import { InternetConnectionMixin } from '#app/arch/InternetConnectionMixin.ts'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import type { LogEntry } from '#app/arch/logger.ts'
import type { ConnectivityKind } from '#app/platform/contract/network.ts'
import { platform } from '#app/platform/platform.ts'
import type { Phone } from '#device/Phone.ts'
import { testPhone } from '#device/testPhone.ts'

let status = 200
let asked: (string | undefined)[] = []
let entries: LogEntry[] = []
const onAppEvent = vi.fn()
const observer = { onAppEvent }
const server = createServer(({ url }, response) => {
  asked.push(url)
  // A client that followed the redirect would come back here, and '/elsewhere' would show up in
  // `asked`.
  response.writeHead(status, { location: '/elsewhere' }).end()
})

beforeEach(async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve))
  asked = []
  entries = initTestLogger()
  onAppEvent.mockReset()
  registerAppEventObserver(observer)
})

afterEach(() => {
  vi.useRealTimers()
  server.closeAllConnections()
  server.close()
  unregisterAppEventObserver(observer)
})

/** Waits for the phone and the server without moving the clock. */
async function until(isSo: () => boolean): Promise<void> {
  // `setImmediate` isn't faked, so each round lets the event loop handle real input and output.
  while (!isSo()) await new Promise((resolve) => setImmediate(resolve))
}

async function start(phone: Phone): Promise<InternetConnectionMixin> {
  const { port } = server.address() as AddressInfo
  // The path is the index in the list, so `asked` tells which address was probed.
  const urls = [0, 1, 2].map((path) => `http://127.0.0.1:${port}/${path}`)
  const mixin = new InternetConnectionMixin(urls)
  mixin.initState()
  await until(() => phone.owner.listenerCount('lifecycle') > 0)
  await platform.connectivity.current()
  return mixin
}

test.each<[string, ConnectivityKind[][]]>([
  ['lost and found', [['none'], ['wifi', 'vpn']]],
  ['lost to a VPN alone', [['vpn'], ['vpn', 'mobile']]],
])('the return of a network is told once: %s', async (_, changes) => {
  using phone = testPhone()
  const mixin = await start(phone)
  // A redirect is below 400 and so counts as an answer.
  status = 302
  for (const kinds of changes) phone.owner.connect(kinds)
  await until(() => onAppEvent.mock.calls.length > 0)
  phone.owner.setLifecycle('resumed')
  // The first probe follows the network's return, the second the lifecycle change. That one finds
  // nothing recovered, so the event stays single.
  await until(() => asked.length === 2)
  expect(asked).toEqual(['/1', '/1'])
  expect(onAppEvent.mock.calls).toEqual([[AppEvent.networkRecovery]])
  mixin.dispose()
})

test('an application that starts without a network hears of the first one', async () => {
  using phone = testPhone()
  // The phone is offline before the mixin subscribes, so it learns this by asking for the present
  // state.
  phone.owner.connect([])
  const mixin = await start(phone)
  status = 200
  phone.owner.connect(['wifi'])
  await until(() => onAppEvent.mock.calls.length > 0)
  mixin.dispose()
})

test('failing probes wait longer and longer, until something changes', async () => {
  using phone = testPhone()
  const mixin = await start(phone)
  const send = vi.spyOn(platform.http, 'send')
  status = 500
  phone.owner.setLifecycle('resumed')
  let probes = 1
  // The pause doubles up to its limit: after 16 seconds 32 would follow, which is cut to 30.
  for (const pause of [1000, 2000, 4000, 8000, 16_000, 30_000, 30_000]) {
    // The line is logged in the same task that sets the timer, so once it is there the clock can
    // be moved.
    await until(() => entries.length === probes)
    await vi.advanceTimersByTimeAsync(pause - 1)
    expect(send).toHaveBeenCalledTimes(probes)
    await vi.advanceTimersByTimeAsync(1)
    expect(send).toHaveBeenCalledTimes(++probes)
  }
  await until(() => entries.length === probes)
  // Attempts 1 to 4, modulo three addresses, give 1, 2, 0 and 1.
  expect(asked.slice(0, 4)).toEqual(['/1', '/2', '/0', '/1'])
  expect(entries[1]).toMatchObject({ level: 't', message: '_checkingInternet retrying(2)...' })

  status = 200
  // The clock stands still from here on, so only the cut pause can bring the next probe.
  phone.owner.connect(['mobile'])
  await until(() => onAppEvent.mock.calls.length > 0)
  mixin.dispose()
})

test('probing ends with the application', async () => {
  using phone = testPhone()
  const mixin = await start(phone)
  status = 500
  phone.owner.setLifecycle('resumed')
  await until(() => entries.length === 1)
  mixin.dispose()
  // A minute outlasts the longest pause, so a probe still waiting would have gone out.
  await vi.advanceTimersByTimeAsync(60_000)
  expect(asked).toHaveLength(1)
})
