/*
 * Plays whole sessions of VpnService against a simulated phone and a sandbox server: starting,
 * moving, restoring, stopping, and the ways in which a worker can fail. Each test prepares a
 * phone, makes a service and compares the recorded events, the progress and the phone's state. A
 * fault set on the phone's worker applies from that moment on, so its place between the calls
 * decides which step it hits. Tests that would have to sit through a time limit switch to a clock
 * that can jump, and must do so before the timers in question are set.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import type { GatewayStatistics } from '#app/accelerator/engine/records/workerMessages.ts'
import { startTestAccelerator } from '#app/accelerator/engine/startTestAccelerator.ts'
import { accPreferences } from '#app/accelerator/engine/state/accPreferences.ts'
import { BackCommands } from '#app/accelerator/engine/vpn/BackCommands.ts'
import {
  fetchAccGameItem,
  fetchDomainAndRoute,
} from '#app/accelerator/engine/vpn/fetchAccelerated.ts'
import { VpnService } from '#app/accelerator/engine/vpn/VpnService.ts'
import { BrimloAccKeyValues } from '#app/arch/BrimloAccKeyValues.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { toast } from '#app/ui/overlay/toast.tsx'
import { startApplication, testPhone } from '#device/testPhone.ts'
import type { WorkerFault } from '#device/vpn/WorkerControl.ts'
import { games } from '#sandbox/content/games.ts'
import { testSandbox } from '#sandbox/testSandbox.ts'

/** What a busy machine may take. */
const patience = { timeout: 15_000 }

/** A phone with a signed-in user and a game on it. */
async function prepare() {
  const sandbox = await testSandbox()
  onTestFinished(() => sandbox[Symbol.asyncDispose]())
  const phone = testPhone({ provider: sandbox.provider })
  onTestFinished(() => phone[Symbol.dispose]())
  await startTestAccelerator(sandbox.login)
  const [{ id = 0, packageName = '' } = {}] = games
  phone.owner.install(packageName)
  phone.owner.allow('vpn', true)
  const game = await fetchAccGameItem(String(id))
  const { accId, defaultRegionId, regionList = [] } = game.accInfo ?? {}
  const routes = await fetchDomainAndRoute(accId, defaultRegionId)
  const warning = vi.spyOn(toast, 'warning').mockResolvedValue()
  // The spy still calls the real setInterval and keeps the handles it returned, which is how
  // restart finds the intervals of the former application. Without that its service would go on
  // polling the worker beside the new one.
  const repeated = vi.spyOn(globalThis, 'setInterval')
  /** Starts the application anew; the former one is gone, with all that it does again and again. */
  const restart = () => {
    for (const { value } of repeated.mock.results) clearInterval(value)
    startApplication(phone)
  }
  return { sandbox, phone, game, routes, regionList, packageName, warning, restart }
}

/** The application's service, as after a start of the application, and what it tells. */
function makeService() {
  // Not the shared instance: a second service in one test stands for a newly started application
  // that knows nothing of the first one's session.
  const service = new VpnService()
  const events: string[] = []
  service.events.listen((event) => events.push(event))
  return { service, events }
}

function established(service: VpnService): Promise<boolean> {
  // A start may answer before the tunnel is up, when the worker's start command returns first;
  // only progress 1 means established.
  return vi.waitUntil(() => service.progress.value === 1, patience)
}

test('a game is accelerated, measured, moved to another region and stopped', async () => {
  const { sandbox, phone, game, routes, regionList, packageName } = await prepare()
  const { service, events } = makeService()
  const samples: GatewayStatistics[] = []
  service.pingStatisticsStream.listen((sample) => samples.push(sample))
  await service.start(routes, game)
  await established(service)
  expect(events).toEqual(['VpnServiceStart', 'VpnServiceEstablished'])
  expect(phone.owner.notifications).toMatchObject([
    { title: 'Pindle加速器正在加速', text: game.name },
  ])
  const launch = { what: 'launcher.openPackage', details: packageName }
  await vi.waitFor(() => expect(phone.acts).toEqual([launch]), patience)
  await vi.waitUntil(() => samples.length === 2, patience)
  expect(service.statisticsHistory).toEqual(samples)
  const gateway = sandbox.gateways.find(({ port }) => port === service.config?.udpPingNode.port)
  // With a precision of -2 the two may differ by less than 50 ms, which leaves room for the time
  // that the machine itself adds.
  expect(samples[1]?.latestSecondHopPing).toBeCloseTo(gateway?.route.delay ?? 0, -2)

  const { regionId } = service
  const other = regionList.find((region) => region.regionId !== regionId)?.regionId ?? ''
  await service.restart(() => events.push('between'), other)
  await established(service)
  expect(service.regionId).toBe(other)
  await service.stop()
  // The first two events belong to the first start. No exit comes before 'between', because a move
  // marks the old session as silent; the exit at the end is that of the second one.
  expect(events.slice(2)).toEqual([
    'between',
    'VpnServiceStart',
    'VpnServiceEstablished',
    'VpnServiceExit',
  ])
  expect(service.started).toBe(false)
  expect(phone.vpn.isRunning).toBe(false)
  await expect(service.stop()).rejects.toThrow('加速已停止')
  const reports = () => sandbox.requests.filter(({ path }) => path === '/proxy/mobile/stop_acc/')
  // Reports are sent without being awaited by the stop, so they may arrive after it. One belongs
  // to the session left by the move, the other to the last one.
  await vi.waitUntil(() => reports().length === 2, patience)
})

test('a restarted application takes the session over', async () => {
  const { phone, game, routes, restart } = await prepare()
  const { service } = makeService()
  expect(await service.ensureRestoringCompleted()).toBe(false)
  await expect(service.tryRestore()).rejects.toThrow('No VPN worker runs')
  await service.start(routes, game)
  await established(service)

  restart()
  const { service: next, events } = makeService()
  // The order matters: the second restore joins the first one's promise, and the start waits for
  // both, finds a session in place and returns without making another. Called first, the start
  // would make both restores fail.
  await Promise.all([next.tryRestore(), next.tryRestore(), next.start(routes, game)])
  expect(await next.ensureRestoringCompleted()).toBe(true)
  expect(next.game.value).toEqual(game)
  expect(next.timeSinceEstablished).toBeGreaterThan(0)
  expect(events).toEqual(['VpnServiceStart', 'VpnServiceEstablished'])
  // The one launch is that of the first start; a restored session doesn't open the game again.
  expect(phone.acts).toHaveLength(1)
  await next.stop()
  expect(phone.vpn.isRunning).toBe(false)
})

test('a start gets its turn when the worker of a former one no longer answers', async () => {
  const { phone, game, routes, restart } = await prepare()
  const { service } = makeService()
  await service.start(routes, game)
  await established(service)
  phone.vpn.fault = 'hangs'
  restart()
  const { service: next } = makeService()
  // Has to come before the restore, whose limit of 6 seconds would otherwise be set on the real
  // clock and not react to the jump.
  const hurry = skipWaits()
  const restore = expect(next.tryRestore()).rejects.toThrow()
  const start = next.start(routes, game)
  // Shown already before the first await: the start sees a session without a game, which means
  // that a restore is running, and lets the user see that it waits.
  expect(next.progress.value).toBe(0.05)
  await hurry(6000)
  await restore
  phone.vpn.fault = null
  await start
  await next.stop()
})

test('a start can be stopped at each of its steps, also by those who hear of it', async () => {
  const { phone, game, routes } = await prepare()
  // The string is an event, the numbers are values of the progress. The listeners run
  // synchronously, so most of these stops happen in the middle of #bringUp, and what it would show
  // afterwards must not bring the ended session back into view.
  for (const moment of ['VpnServiceStart', 0, 0.1, 0.5, 0.6, 0.7, 0.8, 1]) {
    const { service, events } = makeService()
    const stops: Promise<void>[] = []
    const stopAt = (now: unknown) => {
      if (now === moment) stops.push(service.stop())
    }
    service.progress.listen(() => stopAt(service.progress.value))
    service.events.listen(stopAt)
    // The progress is 0 from the beginning and tells no listener so. The microtask runs once the
    // start has reached its first wait.
    if (moment === 0) queueMicrotask(() => stopAt(0))
    const start = service.start(routes, game)
    // At 1 the session's `up` signal has settled already, so the start succeeds and the stop goes
    // through the worker.
    if (moment !== 1) await expect(start, String(moment)).rejects.toThrow('启动中断')
    await vi.waitUntil(() => stops.length > 0, patience)
    await Promise.all(stops)
    expect([service.started, service.progress.value, phone.vpn.isRunning]).toEqual([
      false,
      0,
      false,
    ])
    expect(events.filter((event) => event === 'VpnServiceExit')).toHaveLength(1)
  }
})

test('a start waits until the former session is gone', async () => {
  const { phone, game, routes } = await prepare()
  const { service, events } = makeService()
  // Nothing was left to take over, as at most starts of the application.
  await expect(service.tryRestore()).rejects.toThrow()
  await service.start(routes, game)
  // The new start comes once while the worker is still being asked to stop, and once when the
  // teardown has begun and the game is already cleared.
  for (const isFarOn of [false, true]) {
    await established(service)
    const stopping = service.stop()
    // Polls without a pause, as the teardown may be over before a slower check looks again.
    if (isFarOn) await vi.waitUntil(() => !service.started, { interval: 0 })
    await service.start(routes, game)
    await stopping
  }
  await established(service)
  // The end of the former one would close what the user sees of the new one.
  expect(events).not.toContain('VpnServiceExit')

  const stopping = service.stop()
  await vi.waitUntil(() => !service.started, { interval: 0 })
  const start = expect(service.start(routes, game)).rejects.toThrow('启动中断')
  await expect(service.tryRestore()).rejects.toThrow('无需恢复')
  // This stop ends the waiting start and joins the stop that is under way. With no start waiting
  // any more, the former session does announce its exit.
  await Promise.all([service.stop(), stopping, start])
  expect([service.progress.value, phone.vpn.isRunning]).toEqual([0, false])
  expect(events.at(-1)).toBe('VpnServiceExit')
})

const tooLate = '启动超时，请重试'

// Each row holds the fault, a part of the error with which the start fails, and the warning shown
// to the user. A worker that dies fails the pending command, which shows no warning; a crash
// message or the time limit goes through #fail, which does.
test.each<[WorkerFault | 'offline', failure: string, notice?: string]>([
  ['dies', '加速服务已断开'],
  ['breaks', '加速服务异常崩溃', '加速服务异常崩溃'],
  ['hangs', tooLate, tooLate],
  // Its answers end the start, but the tunnel never comes up.
  ['rubbish', '', tooLate],
  ['loses', '', tooLate],
  ['offline', '', tooLate],
])('a start ends well when the worker %s', async (fault, failure, notice) => {
  const { sandbox, phone, game, routes, warning } = await prepare()
  const { service, events } = makeService()
  const hurry = skipWaits()
  if (fault !== 'offline') phone.vpn.fault = fault
  const probes = sandbox.gateways.map((gateway) => gateway.record())
  // Turned into a string at once, so that a rejection is handled although it is awaited only much
  // later.
  const start = service.start(routes, game).then(() => '', String)
  if (fault === 'offline') {
    // Cuts the network once a gateway has recorded something, while the start is still choosing
    // its gateway.
    await vi.waitUntil(() => probes.some(({ length }) => length > 0), { interval: 1, ...patience })
    phone.owner.connect([])
  }
  // Lets the start get as far as the fault allows before the clock jumps over its limit of 20
  // seconds.
  await vi.waitUntil(
    () => service.progress.value >= 0.7 || events.includes('VpnServiceExit'),
    patience,
  )
  if (notice === tooLate) await hurry(20_000)
  expect(await start).toContain(failure)
  await vi.waitUntil(() => events.includes('VpnServiceExit'), patience)
  expect(service.started || phone.vpn.isRunning).toBe(false)
  expect(warning.mock.calls).toEqual(notice ? [[notice]] : [])

  // A plain start has to work afterwards, which shows that the failed one left no session, timer
  // or worker in its way.
  phone.vpn.fault = null
  phone.owner.connect(['wifi'])
  await service.start(routes, game)
  await established(service)
  await service.stop()
})

test.each<[WorkerFault, failure: string]>([
  ['dies', '加速服务已断开'],
  ['breaks', ''],
  ['hangs', '操作超时'],
  ['late', '操作超时'],
  ['rubbish', 'FormatException'],
  ['twice', ''],
  ['loses', ''],
])('a session can be stopped when the worker %s', async (fault, failure) => {
  const { phone, game, routes, warning } = await prepare()
  const { service, events } = makeService()
  await service.start(routes, game)
  await established(service)
  phone.vpn.fault = fault
  const hurry = skipWaits()
  // Both calls share one promise in session.stopped, so they end with the same text. The session
  // is torn down even when the request to the worker fails, and the failure is passed on after
  // that.
  const stops = [service.stop(), service.stop()].map((stop) => stop.then(() => '', String))
  if (fault === 'hangs' || fault === 'late') await hurry(3000)
  const [first, second] = await Promise.all(stops)
  expect(first).toContain(failure)
  expect(second).toBe(first)
  expect(events.slice(2)).toEqual(['VpnServiceExit'])
  expect(phone.vpn.isRunning).toBe(false)
  expect(warning).not.toHaveBeenCalled()
})

test('a move to another region ends the session when the worker doesn’t stop', async () => {
  const { phone, game, routes } = await prepare()
  const { service, events } = makeService()
  await service.start(routes, game)
  await established(service)
  phone.vpn.fault = 'dies'
  await expect(service.restart(() => {}, service.regionId ?? '')).rejects.toThrow('已断开')
  // The silent session announces nothing itself. As no new one follows, restart makes up for the
  // exit, exactly once.
  expect(events.slice(2)).toEqual(['VpnServiceExit'])
  await expect(service.restart(() => {}, '')).rejects.toThrow('加速未启动，无法重启。')
})

test('a start is over once the tunnel is up, whatever else the worker owes', async () => {
  const { game, routes } = await prepare()
  const { service } = makeService()
  const { start } = BackCommands.prototype
  vi.spyOn(BackCommands.prototype, 'start').mockImplementation(async function (
    this: BackCommands,
    config,
  ) {
    // The real command is carried out, but its promise never settles. The start can then end only
    // through the session's `up` signal.
    await start.call(this, config)
    await new Promise(() => {})
  })
  await service.start(routes, game)
  expect(service.progress.value).toBe(1)
  await service.stop()
})

test('a session ends by itself once the worker is gone', async () => {
  const { phone, game, routes } = await prepare()
  const { service, events } = makeService()
  // Set before the start, so that the check every 5 seconds that the worker is alive runs on the
  // clock that can jump.
  const hurry = skipWaits()
  await service.start(routes, game)
  await established(service)
  await phone.vpn.stop()
  await hurry(5000)
  await vi.waitUntil(() => events.includes('VpnServiceExit'), patience)
  expect(service.started).toBe(false)
})

/** Lets the application's clock run with the real one, and jump. */
function skipWaits(): (time: number) => Promise<unknown> {
  // Only timers are replaced; Date stays real. Timers set before this call stay on the real clock
  // and don't follow a jump.
  vi.useFakeTimers({
    toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'],
    shouldAdvanceTime: true,
  })
  onTestFinished(() => void vi.useRealTimers())
  return (time) => vi.advanceTimersByTimeAsync(time)
}

test('what stands in the way of a start is told', async () => {
  const { phone, game, routes, packageName } = await prepare()
  const { service } = makeService()
  const first = service.start(routes, game)
  await expect(service.start(routes, game)).rejects.toThrow('VPN正在启动')
  await first
  // With a session in place, a further start returns without touching it.
  await expect(service.start(routes, game)).resolves.toBeUndefined()
  await service.stop()

  phone.owner.allow('vpn', false)
  await expect(service.start(routes, game)).rejects.toThrow('需要授予VPN权限')
  phone.owner.allow('vpn', true)
  phone.owner.uninstall(packageName)
  BrimloAccKeyValues.installedApks.remove()
  accPreferences.launchAppBeforeAcc.value = false
  await expect(service.start(routes, game)).rejects.toThrow('请先安装游戏后加速')
  // Logging out comes last, because #bringUp checks the login first and would hide the other two
  // reasons.
  await IBrimloAuthService.get.logout({ needTriggerLogoutApi: false })
  await expect(service.start(routes, game)).rejects.toThrow('请先登录')
})
