/*
 * Tests the VPN service with a phone in this process, a real worker process and, where a tunnel is
 * needed, a gateway on this machine. Most tests start the service, open a channel that plays the
 * application's end of the worker's connection, and compare what comes back with what the phone,
 * the gateway or the disk shows. The service has to run before a channel is opened, since the
 * worker is what connects to it. The last test runs its phone in a process of its own, to be able
 * to kill it.
 */
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs'
import { type AddressInfo, connect, createServer, type Socket } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { setTimeout } from 'node:timers/promises'
import { expect, onTestFinished, test, vi } from 'vitest'
import { makeFrame } from '#app/platform/FrameReader.ts'
import { openHandle, platform } from '#app/platform/platform.ts'
import type { Phone } from '#device/Phone.ts'
import { startApplication, testPhone } from '#device/testPhone.ts'
import { testChannel } from '#device/vpn/testChannel.ts'
import type { WorkerFault } from '#device/vpn/WorkerControl.ts'
import { Gateway } from '#sandbox/Gateway.ts'

const { vpn_permission: permission, vpn_service_plugin: service } = platform
const provider = { domain: 'brimlo.test', local: { http: 0, https: 0 } }

/**
 * Asks for the permission first, because the service starts no worker unless it is granted. The
 * payload is also the name of the handle on which the notification's tap is awaited further down.
 */
async function startService(): Promise<boolean | null> {
  await permission.requestVpnPermission()
  return service.startVpnService({
    acc_id: '7',
    notification_title: '正在加速',
    notification_description: '深海',
    channel_name: '正在加速',
    payload: 'vpn_service_notification',
  })
}

/** A gateway that takes 20 ms, and the configuration that leads to it. */
async function startGateway() {
  // Without jitter and loss, any loss that a test sees comes from the phone's side.
  const gateway = await Gateway.start('上海', { delay: 20, jitter: 0, loss: 0 })
  onTestFinished(() => gateway.close())
  const configuration = {
    session_id: 'session-1',
    password: 'the secret',
    udp_ping_node: { name: '上海', ip: 'node.brimlo.test', port: gateway.port },
    domain_list: [{ domain: 'game.test' }, {}],
    promote_ratio: 40,
  }
  return { gateway, configuration }
}

test('a session outlives the application, and measures what the gateway measures', async () => {
  using phone = testPhone({ provider })
  const { gateway, configuration } = await startGateway()
  expect(await startService()).toBe(true)
  expect(await platform.brimlo_platform_service.isAccConnected()).toBe(true)
  const first = await testChannel()
  const states = { game: { name: '深海' }, config: configuration, establishedAt: null }
  await first.command('save_background_states', states)
  await first.command('start', configuration)
  await vi.waitUntil(() => first.calls('established').length > 0)
  const at = first.calls('established')[0]?.at
  // With -4 digits the two may differ by less than 5000 ms.
  expect(at).toBeCloseTo(Date.now(), -4)

  // Only the application starts anew. The worker keeps the saved states, and fills in the time of
  // the first echo where null was saved.
  startApplication(phone)
  const channel = await testChannel()
  expect(await channel.command('fetch_background_states')).toEqual({ ...states, establishedAt: at })
  expect(await channel.command('check_alive')).toBe(true)

  const latestSecond = async () => JSON.parse(await channel.command('fetch_ping_statistics'))
  const passages = gateway.record()
  // Again and again: other processes may hold these up.
  await vi.waitFor(
    async () => {
      const latest = await latestSecond()
      const times = passages.flatMap(({ received, sent }) => (sent ? sent - received : []))
      // Ten passages are about one second, at one datagram every 100 ms. With fewer the average
      // comes out too low and the attempt is repeated: five of 20 ms give 100 / 10 = 10.
      const average = times.slice(-10).reduce((sum, time) => sum + time, 0) / 10
      // The worker rounds its average down to whole milliseconds, hence the tolerance of one.
      expect(Math.abs(latest.latest_second_hop_ping - average)).toBeLessThan(1)
      expect(latest).toMatchObject({ latest_second_hop_loss: 0, overall_enhancement: 40 })
    },
    { timeout: 5000, interval: 200 },
  )
  // Without a network the echoes stop counting. The last good one leaves the window after a
  // second, and by then the first datagrams have waited the second that makes them lost; 3 seconds
  // leave room for that. The ping is then missing from the answer altogether.
  phone.owner.connect([])
  await vi.waitFor(
    async () => {
      const nothingBack = { latest_second_hop_loss: 100, overall_enhancement: 40 }
      expect(await latestSecond()).toEqual(nothingBack)
    },
    { timeout: 3000, interval: 200 },
  )

  const { statistics, ...rest } = await channel.command('request_stop', { skipNotify: true })
  const routeData = { ip_list: ['127.0.0.1'], domain_list: ['game.test'] }
  expect(rest).toEqual({ skipNotify: true, routeData })
  // With -1 digits anything between 16 and 26 ms will do.
  expect(statistics?.average_ping).toBeCloseTo(21, -1)
  expect(statistics?.loss).toBeGreaterThan(0)
  expect(statistics?.session_duration).toBeCloseTo(Date.now() - Number(at), -3)
  // The shortest datagram has 20 bytes, so a passage there and back makes at least 40. Higher
  // numbers have more digits, and datagrams without an echo count too, so the sum must be greater.
  expect(statistics?.discharge).toBeGreaterThan(passages.length * 2 * 'PING 1 1700000000000'.length)
  expect(await channel.command('check_alive')).toBe(false)
  await expect(channel.command('fetch_background_states')).rejects.toThrow('No session')
  // Every object inherits this name, so it shows that the worker looks only at the commands' own
  // properties.
  await expect(channel.command('constructor' as 'check_alive')).rejects.toThrow('Unknown method')
})

test('a session leaves files that the application finds, without the login key', async () => {
  using phone = testPhone({ provider })
  const { configuration } = await startGateway()
  await startService()
  const channel = await testChannel()
  // The second start takes the place of the first session. Its id would lead out of the folder if
  // its slash weren't encoded.
  for (const session_id of ['one', '../two']) {
    await channel.command('start', { ...configuration, session_id })
  }
  await channel.command('prepare_for_inflight_feedback')

  const folder = join(phone.data, 'files/cache/gateway')
  const names = (readdirSync(folder, { recursive: true }) as string[]).sort()
  // SQLite removes the files ending in -shm and -wal when the last connection closes. Only the
  // running session still has them, so their absence beside one.db3 shows that the first was
  // closed. The sorting puts the history first, where `names[0]` expects it.
  expect(names).toEqual([
    'gateway_statistics_history.json',
    'log',
    'log/gateway.log...%2Ftwo',
    'log/gateway.log.one',
    'session',
    'session/..%2Ftwo.db3',
    'session/..%2Ftwo.db3-shm',
    'session/..%2Ftwo.db3-wal',
    'session/one.db3',
  ])
  const history = JSON.parse(readFileSync(join(folder, String(names[0])), 'utf8'))
  // The newest session comes first.
  expect(history.map(({ session_id }: { session_id: string }) => session_id)).toEqual([
    '../two',
    'one',
  ])
  expect(history[1].timestamp).toBeCloseTo(Date.now() / 1000, -1)
  // The session is a JSON text within the JSON, with the password emptied and everything else
  // kept.
  expect(JSON.parse(history[1].session)).toEqual({
    ...configuration,
    session_id: 'one',
    password: '',
  })
  // Takes only names with a dot in their last part: the folders "log" and "session" can't be read
  // as files.
  for (const name of names.filter((name) => /\.[^/]+$/.test(name))) {
    expect(readFileSync(join(folder, name)).includes(configuration.password)).toBe(false)
  }
})

test('only the worker reaches the application, with one connection at a time', async () => {
  using _phone = testPhone()
  await startService()
  const channel = await testChannel()
  const stranger = connect(channel.port, '127.0.0.1')
  // A well-formed call, so that it would be heard if the connection were let in.
  stranger.write(makeFrame('{"id":1,"type":1,"payload":{"method":"established"}}'))
  // The refusal may arrive as a reset, which makes `once` reject; either way the stranger is out.
  await once(stranger, 'close').catch(() => {})
  expect(channel.clients).toEqual([1])
  expect(channel.heard).toEqual([])

  await service.connectControlChannel({ port: channel.port })
  // The text is "2" only if the second connection stands alone; with the first still open it would
  // be "1,2".
  await vi.waitUntil(() => String(channel.clients) === '2')
  expect(await channel.command('check_alive')).toBe(false)
})

test('frames arrive whole and in order, however they are cut', async () => {
  using _phone = testPhone()
  await startService()
  const channel = await testChannel()
  const call = (id: number, method: string, params?: unknown) =>
    makeFrame(JSON.stringify({ id, type: 1, payload: { method, params } }))
  // 1.4 million characters of three bytes each make 4.2 MB, so this one frame spans more than 40
  // of the pieces written below.
  const large = { text: '加速'.repeat(700_000) }
  // The three frames after the first get no answer: an empty body, a byte that isn't UTF-8, and a
  // packet without a type. That leaves 1 + 1 + 10,000 = 10,002 answers, with ids that run from 1
  // without a gap.
  const frames = [
    call(1, 'save_background_states', large),
    makeFrame(''),
    makeFrame(Uint8Array.of(0xff)),
    makeFrame('{"id":1}'),
    call(2, 'fetch_background_states'),
    ...Array.from({ length: 10_000 }, (_, index) => call(index + 3, 'check_alive')),
  ]
  const bytes = Buffer.concat(frames)
  // The pieces ignore where frames begin and end.
  for (let at = 0; at < bytes.length; at += 99_991) {
    await channel.write(bytes.subarray(at, at + 99_991))
  }
  await vi.waitUntil(() => channel.heard.length === 10_002, 5000)
  expect(channel.heard.map((packet) => packet?.id)).toEqual(
    channel.heard.map((_, index) => index + 1),
  )
  const [saved, fetched] = channel.heard.map((packet) => packet?.payload)
  expect(saved).toEqual({ result: null, error: null })
  expect(fetched?.result).toEqual({ ...large, establishedAt: null })
  // The reader refuses these bytes, whereupon the worker drops the connection.
  await channel.write(Uint8Array.of(0xff, 0, 0, 0))
  await vi.waitUntil(() => channel.clients.length === 0)
})

type Channel = Awaited<ReturnType<typeof testChannel>>

/**
 * Long enough for an answer that isn't held back, and far shorter than the 4 seconds of "late".
 */
const soon = () => setTimeout(300)

// Each check runs after one "check_alive" has been sent to a worker that already has the fault, so
// the counts of packets below refer to that single command.
test.each<[WorkerFault, (channel: Channel, phone: Phone) => Promise<void>]>([
  [
    'dies',
    async ({ clients }, { owner, vpn }) => {
      await vi.waitUntil(() => clients.length === 0 && !vpn.isRunning)
      expect(owner.notifications).toEqual([])
      // The port doesn't matter: without a worker the call fails before using it.
      await expect(service.connectControlChannel({ port: 1 })).rejects.toMatchObject({
        code: 'not_found',
      })
    },
  ],
  [
    'breaks',
    async (channel) => {
      // The two packets are the worker's report of an error and the answer to the command.
      await vi.waitUntil(() => channel.heard.length === 2)
      expect(channel.calls('service_errored')[0]).toEqual({
        reason: expect.any(String),
      })
    },
  ],
  [
    'hangs',
    async (channel, { vpn }) => {
      await soon()
      expect(channel.heard).toEqual([])
      // What was swallowed stays lost; only a new command gets an answer.
      vpn.fault = null
      expect(await channel.command('check_alive')).toBe(false)
    },
  ],
  [
    'late',
    async (channel) => {
      await soon()
      expect(channel.heard).toEqual([])
      await vi.waitUntil(() => channel.heard.length === 1, 4500)
    },
  ],
  [
    'rubbish',
    async (channel) => {
      await vi.waitUntil(() => channel.heard.length === 2)
      // The first body can't be read as a packet; the second is an answer whose result is an
      // object where a boolean belongs.
      expect(channel.heard[0]).toBeNull()
      expect(channel.heard[1]?.payload.result).not.toBeTypeOf('boolean')
    },
  ],
  [
    'twice',
    async (channel) => {
      await vi.waitUntil(() => channel.heard.length === 2)
      expect(channel.heard[0]).toEqual(channel.heard[1])
    },
  ],
  [
    'loses',
    async (channel, { vpn }) => {
      const { configuration } = await startGateway()
      await channel.command('start', { ...configuration })
      await soon()
      expect(channel.calls('established')).toEqual([])
      // The tunnel goes on sending every 100 ms, so a later datagram gets its echo and the session
      // is established without a new start.
      vpn.fault = null
      await vi.waitUntil(() => channel.calls('established').length === 1)
    },
  ],
])('a worker fails as it is told: %s', async (fault, check) => {
  using phone = testPhone({ provider })
  // Set before the start, which hands the fault to the worker before it answers.
  phone.vpn.fault = fault
  await startService()
  const channel = await testChannel()
  // Sent without waiting for the answer, which never comes when the worker hangs or dies.
  await channel.send('check_alive')
  await check(channel, phone)
})

test('the service needs the owner’s permission, and tells of itself while it runs', async () => {
  using phone = testPhone()
  const { owner } = phone
  expect(await permission.checkVpnPermission()).toBe(false)
  owner.allow('vpn', false)
  expect(await startService()).toBe(false)
  owner.allow('vpn', true)
  expect(await startService()).toBe(true)
  expect(await permission.checkVpnPermission()).toBe(true)
  const [notification] = owner.notifications
  expect(notification).toMatchObject({ title: '正在加速', text: '深海' })

  const tapped = vi.fn(() => null)
  await service.listen(openHandle({ vpn_service_notification: tapped }))
  owner.tap(notification?.id ?? 0)
  await vi.waitFor(() => expect(tapped).toHaveBeenCalledOnce())
  expect(await service.needOpenRunningScreen()).toBe(false)

  // Nobody listens after the reload, so the tap is kept until the application asks. It is told
  // once: after the next reload the answer is false again.
  startApplication(phone)
  owner.tap(notification?.id ?? 0)
  expect(await service.needOpenRunningScreen()).toBe(true)
  startApplication(phone)
  expect(await service.needOpenRunningScreen()).toBe(false)

  await service.stopVpnService()
  // True without waiting, because stopping lasts until the process has ended, and the service lets
  // go of the worker at that moment.
  expect(phone.vpn.isRunning).toBe(false)
  expect(owner.notifications).toEqual([])
})

test('no worker outlives a phone that is killed', async () => {
  const application = createServer().listen(0, '127.0.0.1')
  await once(application, 'listening')
  const data = mkdtempSync(join(tmpdir(), 'phone-'))
  onTestFinished(() => rmSync(data, { recursive: true, force: true }))
  // The phone gets its own process, as SIGKILL would end this one too. The permission has to be
  // asked for before the start, and the worker has to run before it can be sent to the port.
  const code = `
    import { testPhone } from '#device/testPhone.ts'
    const { owner, vpn } = testPhone({ data: ${JSON.stringify(data)} })
    owner.ask('vpn')
    await vpn.start('', '', '')
    await vpn.connect(${(application.address() as AddressInfo).port})
  `
  const options = ['--import', 'tsx', '--input-type', 'module', '--eval', code]
  const phone = spawn(process.execPath, options, { stdio: 'ignore' })
  const [worker] = (await once(application, 'connection')) as [Socket]
  phone.kill('SIGKILL')
  // A socket that nobody reads doesn't notice its end, hence `resume`. Its closing shows that the
  // worker has let go of the connection.
  await once(worker.resume(), 'close')
  application.close()
})
