/*
 * Runs one acceleration inside the worker: it opens the tunnel to the gateway, stores the tunnel's
 * latest second in the session's files once a second, and tells the application when the first
 * echo has come. The getters compute their answers from the tunnel's tallies when asked. The files
 * are optional: the first failure drops them, and the tunnel goes on without them.
 */
import type {
  GatewayConfiguration,
  RouteData,
  SessionStatistics,
} from '#app/platform/contract/vpnWorker.ts'
import type { ControlConnection } from '#device/vpn/ControlConnection.ts'
import { SessionFiles } from '#device/vpn/SessionFiles.ts'
import { Tunnel } from '#device/vpn/Tunnel.ts'

/** One acceleration, from "start" to "request_stop". */
export class GatewaySession {
  readonly #configuration: GatewayConfiguration
  readonly #application: ControlConnection
  readonly #tunnel: Tunnel
  readonly #timer: NodeJS.Timeout
  #files: SessionFiles | undefined

  constructor(
    folder: string,
    configuration: GatewayConfiguration,
    address: string,
    application: ControlConnection,
  ) {
    this.#configuration = configuration
    this.#application = application
    // The callback waits for an echo, so it runs after the constructor is through, when the tunnel
    // and the files are in place.
    this.#tunnel = new Tunnel(address, configuration.udp_ping_node.port ?? -1, (at) => {
      application.call('established', { at })
      this.#log(`Established through ${this.#gateway}`)
    })
    this.#keep(() => {
      this.#files = new SessionFiles(folder, configuration)
    })
    this.#log(`Started session ${configuration.session_id}`)
    this.#timer = setInterval(() => {
      this.#keep(() => this.#files?.addSecond(this.#tunnel.latest))
    }, 1000)
  }

  get establishedAt(): number | null {
    return this.#tunnel.establishedAt ?? null
  }

  set passable(passable: boolean) {
    this.#tunnel.passable = passable
  }

  /**
   * Without an echo in the last second the ping is undefined, and JSON leaves its key out.
   */
  get latestSecond(): object {
    const { loss, ping } = this.#tunnel.latest
    return {
      latest_second_hop_loss: loss,
      // What the provider has found out: nothing here goes the slow way to compare.
      overall_enhancement: this.#configuration.promote_ratio,
      latest_second_hop_ping: ping,
    }
  }

  /** No game's traffic comes through here, so it names what a game would reach. */
  get routeData(): RouteData {
    // Entries without a domain vanish: `[{ domain: 'game.test' }, {}]` gives `['game.test']`.
    const domains = this.#configuration.domain_list.flatMap(({ domain }) => domain ?? [])
    return { ip_list: [this.#tunnel.address], domain_list: domains }
  }

  get statistics(): SessionStatistics | null {
    const { establishedAt, total, traffic } = this.#tunnel
    if (establishedAt === undefined) return null
    // The traffic counts from the first datagram sent, while ping and loss count only from the
    // first echo on.
    return {
      average_ping: total.ping,
      loss: total.loss,
      session_duration: Date.now() - establishedAt,
      discharge: traffic,
    }
  }

  get diagnosis(): string {
    const { latest, total, traffic } = this.#tunnel
    const time = (ping: number | undefined) => (ping === undefined ? '无回应' : `${ping} ms`)
    return [
      `网关  ${this.#gateway}`,
      `延迟  ${time(latest.ping)}，平均 ${time(total.ping)}`,
      `丢包  ${latest.loss}%，平均 ${total.loss}%`,
      `流量  ${Math.ceil(traffic / 1024)} KB`,
    ].join('\n')
  }

  flush(): void {
    this.#keep(() => this.#files?.flush())
  }

  close(): void {
    // The timer stops first, so that no second is written to a closed database; "Stopped" still
    // needs the open files.
    clearInterval(this.#timer)
    this.#tunnel.close()
    this.#log('Stopped')
    this.#keep(() => this.#files?.close())
  }

  get #gateway(): string {
    const { name = '', port } = this.#configuration.udp_ping_node
    return `${name} ${this.#tunnel.address}:${port}`.trim()
  }

  #log(message: string): void {
    this.#keep(() => this.#files?.log(message))
    this.#application.call('log', { level: 3000, message })
  }

  /** The cache may be cleared and the disk be full: the session goes on. */
  #keep(task: () => void): void {
    try {
      task()
    } catch (error) {
      // Later tasks reach the files through `?.` and so do nothing: the loss is reported once, not
      // every second.
      this.#files = undefined
      const { code } = error as NodeJS.ErrnoException
      this.#application.call('log', { level: 4000, message: `Lost the session’s files: ${code}` })
    }
  }
}
