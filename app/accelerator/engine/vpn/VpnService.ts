import type { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import type { DomainAndRouteResult } from '#app/accelerator/engine/records/DomainAndRouteResult.ts'
import type { GatewayConfig } from '#app/accelerator/engine/records/GatewayConfig.ts'
import {
  BackgroundStates,
  type GatewayStatistics,
} from '#app/accelerator/engine/records/workerMessages.ts'
import { accPreferences } from '#app/accelerator/engine/state/accPreferences.ts'
import { AndroidTranslationBallManager } from '#app/accelerator/engine/translation/AndroidTranslationBallManager.ts'
import { answerWorker } from '#app/accelerator/engine/vpn/answerWorker.ts'
import { createGatewayConfig } from '#app/accelerator/engine/vpn/createGatewayConfig.ts'
import { fetchDomainAndRoute } from '#app/accelerator/engine/vpn/fetchAccelerated.ts'
import {
  canLaunchGame,
  ensureCanStart,
  launchGame,
  openLink,
} from '#app/accelerator/engine/vpn/launchGame.ts'
import { PingStatisticsObserver } from '#app/accelerator/engine/vpn/PingStatisticsObserver.ts'
import { ensureVpnPermission } from '#app/accelerator/engine/vpn/platformVpn.ts'
import { Session } from '#app/accelerator/engine/vpn/Session.ts'
import {
  didReportRouteData,
  reportNetworkStatistics,
} from '#app/accelerator/engine/vpn/sessionReports.ts'
import { placeholderString } from '#app/arch/converters.ts'
import { EventStream } from '#app/arch/EventStream.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { logger } from '#app/arch/logger.ts'
import { notBlankStr } from '#app/arch/texts.ts'
import { type ValueListenable, ValueNotifier } from '#app/arch/ValueNotifier.ts'
import { withTimeLimit } from '#app/arch/withTimeLimit.ts'
import { platform } from '#app/platform/platform.ts'
import { toast } from '#app/ui/overlay/toast.tsx'

/** A session begins, its tunnel is up, it has ended. A change of region is no end. */
export type VpnServiceEvent = 'VpnServiceStart' | 'VpnServiceEstablished' | 'VpnServiceExit'

const notificationTitle = 'Pindle加速器正在加速'

/**
 * Accelerates one game at a time: finds its gateways, has the phone start the VPN worker, and stays
 * with the session until it ends. Failures carry texts for the user.
 */
export class VpnService {
  static readonly instance = new VpnService()

  readonly events = new EventStream<VpnServiceEvent>()
  /** One sample a second, from the first with an echo on. */
  readonly pingStatisticsStream = new EventStream<GatewayStatistics>()
  /** Milliseconds since the tunnel came up, once a second. */
  readonly timeSinceEstablishedStream = new EventStream<number>()

  readonly #game = new ValueNotifier<AccGameItem | undefined>(undefined)
  readonly #progress = new ValueNotifier(0)
  readonly #observer = new PingStatisticsObserver()
  /** Here until all of it is torn down. */
  #session: Session | undefined
  #starting: Session | undefined
  #restoring: Promise<void> | undefined

  /** The accelerated game, from the start on. */
  get game(): ValueListenable<AccGameItem | undefined> {
    return this.#game
  }

  /** How far a start has come, from 0 to 1. */
  get progress(): ValueListenable<number> {
    return this.#progress
  }

  get started(): boolean {
    return this.#game.value !== undefined
  }

  /** The tunnel is up, and its last sample had an echo. */
  get connected(): boolean {
    return this.#running?.isConnected ?? false
  }

  get config(): GatewayConfig | undefined {
    return this.#running?.config
  }

  get regionId(): string | undefined {
    return this.config?.regionId ?? this.#game.value?.accInfo?.defaultRegionId
  }

  /** Milliseconds; 0 while the tunnel isn't up. */
  get timeSinceEstablished(): number {
    const at = this.#running?.establishedAt
    return at === undefined ? 0 : Date.now() - at
  }

  /** At most 8 samples, the oldest first. */
  get statisticsHistory(): readonly GatewayStatistics[] {
    return this.#running?.history ?? []
  }

  get #running(): Session | undefined {
    return this.#session?.ended ? undefined : this.#session
  }

  /** Accelerates a game, or does nothing while another one is. Answers when the worker has begun. */
  async start(
    routes: DomainAndRouteResult,
    game: AccGameItem,
    regionId?: string,
    schemeToOpen?: string,
  ): Promise<void> {
    if (this.#starting) throw new Error('VPN正在启动')
    const session = this.#makeSession('启动')
    this.#starting = session
    try {
      if (this.#session) await session.step(() => this.#settleFormer())
      if (this.#session) return
      this.#session = session
      session.schemeToOpen = schemeToOpen
      await this.#bringUp(session, routes, game, regionId)
    } catch (error) {
      logger.w('The acceleration didn’t start', error)
      await this.#end(session).catch(logError)
      throw error
    } finally {
      if (this.#starting === session) this.#starting = undefined
    }
  }

  /** Ends the session, also when the worker doesn't answer; that failure comes afterwards. */
  async stop(): Promise<void> {
    const [starting, session] = [this.#starting, this.#session]
    if (!starting && !session) throw new Error('加速已停止')
    if (starting && starting !== session) void this.#end(starting)
    if (!session) return
    session.isSilent = false
    await this.#stop(session)
  }

  /** Moves the session to another region; `beforeStart` runs between the old one and the new. */
  async restart(beforeStart: () => void, regionId: string): Promise<void> {
    if (this.#progress.value !== 0 && this.#progress.value !== 1) {
      logger.w('Already starting')
      return
    }
    const session = this.#running
    const game = session?.game
    if (!game) throw new Error('加速未启动，无法重启。')
    const routes = await fetchDomainAndRoute(game.accInfo?.accId, regionId)
    if (session.isLeaving) throw new Error('加速已停止')
    session.isSilent = true
    try {
      await this.#stop(session)
      beforeStart()
    } catch (error) {
      if (session.isSilent) this.#announceExit()
      throw error
    }
    // Whoever stops it in the meantime wants no other one.
    if (session.isSilent) await this.start(routes, game, regionId)
  }

  /** Takes over a session that the worker kept while the application was closed. */
  async tryRestore(): Promise<void> {
    const isTaken = this.#starting || this.started || this.#session?.ended
    if (isTaken) throw new Error('无需恢复，VPN已启动')
    if (this.#session) logger.w('VPN is already restoring, returning existing future.')
    else this.#restoring = this.#restore()
    await this.#restoring
  }

  /** Whether there was a session to take over, once that is known; fails when it wasn't possible. */
  async ensureRestoringCompleted(): Promise<boolean> {
    await this.#restoring
    return this.#restoring !== undefined
  }

  async canLaunchApp(): Promise<boolean> {
    const game = this.#game.value
    return game !== undefined && canLaunchGame(game)
  }

  async launchApp(): Promise<void> {
    if (!this.#game.value) throw new Error('加速未启动')
    await launchGame(this.#game.value)
  }

  async fetchNetworkDiagnosis(): Promise<string> {
    if (!this.#running?.isConnected) throw new Error('VPN未连接，无法进行网络诊断')
    return this.#running.commands.fetchNetworkDiagnosis()
  }

  /** Has the worker complete its log files. */
  async prepareForInFlightFeedback(): Promise<void> {
    if (!this.#running?.game) throw new Error('VPN未启动')
    if (!this.#running.isConnected) throw new Error('VPN未连接')
    await this.#running.commands.prepareForInFlightFeedback()
  }

  #makeSession(name: '启动' | '恢复'): Session {
    return new Session(name, (session) =>
      answerWorker({
        established: (at) => this.#establish(session, at),
        failed: () => this.#fail(session, '加速服务异常崩溃'),
      }),
    )
  }

  /** Waits while the former session is being restored, stopped or torn down. */
  async #settleFormer(): Promise<void> {
    if (this.#running && !this.started) this.#progress.value = 0.05
    await Promise.allSettled([this.#restoring, this.#session?.stopped, this.#session?.ended])
  }

  /** Nothing more is shown of a session that a listener has ended. */
  #show(session: Session, progress: number): void {
    if (!session.ended) this.#game.value = session.game
    if (!session.ended) this.#progress.value = progress
  }

  async #bringUp(
    session: Session,
    routes: DomainAndRouteResult,
    game: AccGameItem,
    regionId: string | undefined,
  ): Promise<void> {
    const { commands } = session
    if (!IBrimloAuthService.get.hasLoggedIn) throw new Error('请先登录')
    await session.step(() => platform.permissions.request('notification'))
    if (!(await session.step(ensureVpnPermission))) throw new Error('需要授予VPN权限')
    await session.step(() => ensureCanStart(game))

    session.after(20_000, () => this.#fail(session, '启动超时，请重试'))
    this.events.add('VpnServiceStart')
    session.game = game
    this.#show(session, 0.1)
    const config = await session.step(() => createGatewayConfig(routes, game, regionId))
    session.config = config

    this.#show(session, 0.5)
    const port = await session.step(() => commands.create())
    const isStarted = await session.step(() =>
      platform.vpn_service_plugin.startVpnService({
        acc_id: config.accId,
        notification_title: notificationTitle,
        notification_description: placeholderString(game.name),
        channel_name: notificationTitle,
        payload: 'vpn_service_notification',
      }),
    )
    if (isStarted !== true) throw new Error('VPN服务启动失败')

    this.#show(session, 0.6)
    await session.step(() => platform.vpn_service_plugin.connectControlChannel({ port }))
    this.#show(session, 0.7)
    const states = new BackgroundStates({ domainAndRoute: routes, game, config })
    await session.step(() => commands.saveBackgroundStates(states))
    this.#show(session, 0.8)
    await session.step(() => Promise.race([commands.start(config), session.up.promise]))
  }

  async #restore(): Promise<void> {
    const session = this.#makeSession('恢复')
    const { commands } = session
    this.#session = session
    session.isSilent = true
    // Whoever wants to start a game waits for it.
    session.after(6000, () => session.interrupt())
    try {
      const port = await session.step(() => commands.create())
      await session.step(() => platform.vpn_service_plugin.connectControlChannel({ port }))
      await session.step(() => commands.ensureConnected())
      const states = await session.step(() => commands.fetchBackgroundStates())
      const { config, game, establishedAt } = states
      if (establishedAt === undefined) throw new Error('恢复VPN任务失败')
      session.isSilent = false
      session.config = config
      session.game = game
      this.#show(session, 0.8)
      this.events.add('VpnServiceStart')
      this.#establish(session, establishedAt, false)
      logger.i('VPN state restored from background service.')
    } catch (error) {
      logger.e('No session was restored', error)
      await this.#end(session).catch(logError)
      throw error
    }
  }

  #establish(session: Session, at: number, launches = true): void {
    logger.i('VPN Service Established')
    const { config, game, schemeToOpen } = session
    if (session.establishedAt !== undefined) {
      logger.w('Ignoring duplicate established message.')
      return
    }
    if (session.isLeaving || !config || !game) {
      logger.w('Ignoring stale established message after session cleanup.')
      return
    }
    session.stopTimers()
    session.isConnected = true
    session.establishedAt = at
    session.up.settle()
    session.every(5000, () => this.#checkAlive(session))
    session.every(1000, () => this.timeSinceEstablishedStream.add(this.timeSinceEstablished))
    this.#show(session, 1)
    this.events.add('VpnServiceEstablished')
    this.#observer.start(session.commands, config, (sample) => this.#take(session, sample))
    if (notBlankStr(schemeToOpen)) void openLink(schemeToOpen)
    else if (launches && accPreferences.launchAppBeforeAcc.value) {
      this.#launch(session, game).catch(logError)
    }
  }

  async #launch(session: Session, game: AccGameItem): Promise<void> {
    if (!(await canLaunchGame(game))) return
    // The ball asks for its permissions here, before the game covers the application.
    if (notBlankStr(game.supportTranslateLanguage)) await AndroidTranslationBallManager.started
    if (!session.isLeaving) await launchGame(game)
  }

  #take(session: Session, sample: GatewayStatistics): void {
    const hasPing = sample.latestSecondHopPing !== undefined
    // The first echo may take a while.
    if (session.history.length === 0 && !hasPing) return
    session.history = [...session.history, sample].slice(-8)
    session.isConnected = hasPing
    this.pingStatisticsStream.add(sample)
  }

  async #checkAlive(session: Session): Promise<void> {
    const isAlive = await session.commands.checkAlive().catch((error) => {
      logger.e('The VPN worker didn’t answer', error)
      return false
    })
    if (isAlive || session.isLeaving) return
    logger.w('VPN service is not alive, stopping...')
    this.#giveUp(session)
  }

  /** Ends a session by itself, and tells the user why; a start fails with the same words. */
  #fail(session: Session, reason: string): void {
    if (session.isLeaving) return
    void toast.warning(reason)
    session.interrupt(reason)
    this.#giveUp(session)
  }

  #giveUp(session: Session): void {
    session.isSilent = false
    this.#stop(session).catch(logError)
  }

  /** Lets the worker finish an established session; another one just ends. */
  #stop(session: Session): Promise<void> {
    if (session.ended || session.establishedAt === undefined) return this.#end(session)
    session.stopped ??= this.#askToStop(session)
    return session.stopped
  }

  async #askToStop(session: Session): Promise<void> {
    const { config, commands, isSilent } = session
    this.#observer.stop()
    try {
      const { statistics, routeData } = await commands.requestStop(isSilent)
      if (config && statistics) void reportNetworkStatistics(config, statistics)
      if (config && routeData) void didReportRouteData(config, routeData)
    } finally {
      await this.#end(session)
    }
  }

  #end(session: Session): Promise<void> {
    if (!session.ended) {
      session.ended = this.#tearDown(session)
      // Not before: whoever hears of it may ask for the end, too.
      if (this.#session === session) {
        this.#game.value = undefined
        this.#progress.value = 0
      }
    }
    return session.ended
  }

  async #tearDown(session: Session): Promise<void> {
    session.interrupt()
    session.commands.close()
    if (this.#starting === session) this.#starting = undefined
    if (this.#session !== session) return
    this.#observer.stop()
    try {
      await withTimeLimit(platform.vpn_service_plugin.stopVpnService(), 10_000)
    } finally {
      this.#session = undefined
      if (!session.isSilent) this.#announceExit()
    }
  }

  #announceExit(): void {
    AndroidTranslationBallManager.end().catch(logError)
    // Whoever waits to start another game would take it for the end of that one.
    if (!this.#starting) this.events.add('VpnServiceExit')
  }
}

function logError(error: unknown): void {
  logger.e('The acceleration failed behind the scenes', error)
}
