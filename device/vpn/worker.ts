/*
 * Runs at most one gateway session at a time, for two callers: the application sends its commands
 * through `ControlConnection`, and the phone steers through the pipe to this process. Both work on
 * the variables below, so what one changes the other's next call sees. The process exits when the
 * phone's end of the pipe is gone.
 */
import type { AnyService, Service } from '#app/platform/Contract.ts'
import type { GatewayConfiguration, WorkerCommands } from '#app/platform/contract/vpnWorker.ts'
import type { Provider } from '#device/Phone.ts'
import { Session } from '#device/Session.ts'
import { findAddresses } from '#device/services/names.ts'
import { ControlConnection } from '#device/vpn/ControlConnection.ts'
import { GatewaySession } from '#device/vpn/GatewaySession.ts'
import { pipeTransport } from '#device/vpn/pipeTransport.ts'
import type { WorkerControl } from '#device/vpn/WorkerControl.ts'

/**
 * Arrives as JSON in the process's first argument, so it can carry plain data but no functions.
 */
export interface WorkerOptions {
  /** Folder for its files. */
  readonly folder: string
  readonly provider: Provider
}

/** A process of its own: it carries an acceleration on while the application starts anew. */
const { folder, provider }: WorkerOptions = JSON.parse(String(process.argv[2]))
/**
 * Kept apart from the session, so that one that starts later takes it over.
 */
let passable = true
let states: Readonly<Record<string, unknown>> | undefined
let starting: GatewayConfiguration | undefined
let session: GatewaySession | undefined

const commands: Service<WorkerCommands> = {
  save_background_states(saved) {
    states = saved
    return null
  },

  async start(configuration) {
    stop()
    starting = configuration
    const { ip = '' } = configuration.udp_ping_node
    const [address] = ip ? await findAddresses(provider, ip) : []
    // The lookup takes time. A stop or another start meanwhile has cleared or replaced `starting`,
    // and this call must not put its session over the newer state. Objects are compared, so the
    // same configuration sent twice counts as two starts.
    if (starting !== configuration) throw new Error('Stopped meanwhile')
    if (!address) throw new Error(`No address of the gateway "${ip}"`)
    session = new GatewaySession(folder, configuration, address, application)
    session.passable = passable
    return null
  },

  check_alive: () => session !== undefined,
  fetch_ping_statistics: () => JSON.stringify(session?.latestSecond ?? {}),
  fetch_report_route_data: () => JSON.stringify(session?.routeData ?? {}),
  fetch_network_diagnosis: () => session?.diagnosis ?? '',

  fetch_background_states() {
    if (!states) throw new Error('No session')
    return { ...states, establishedAt: session?.establishedAt ?? null }
  },

  prepare_for_inflight_feedback() {
    session?.flush()
    return null
  },

  request_stop({ skipNotify }) {
    // Read before `stop` drops the session; without one, both are null.
    const { statistics = null, routeData = null } = session ?? {}
    stop()
    states = undefined
    return { skipNotify, statistics, routeData }
  },
}

function stop(): void {
  // Also makes a start that still waits for its address give up.
  starting = undefined
  session?.close()
  session = undefined
}

const application = new ControlConnection(commands)

const control: Service<WorkerControl> = {
  behave({ online, fault }) {
    application.fault = fault
    passable = online && fault !== 'loses'
    if (session) session.passable = passable
  },
  connect(port) {
    application.open(port)
  },
  owns: (address, port) => application.isFrom(address, port),
}

const phone = new Session(pipeTransport(process), () => control as AnyService)
phone.onEnd(() => process.exit())
