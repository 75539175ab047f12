/**
 * What the application and the VPN worker say to each other. The worker is a process of the phone:
 * it carries the traffic, outlives the application, and comes to a port of it when
 * `VpnServiceChannel.connectControlChannel` names one.
 *
 * Both send frames: the length of a body in four bytes, the highest first, then the body, one
 * packet as compact JSON in UTF-8. {"id", "type": 1, "payload": {"method", "params"?}} calls a
 * method of the other side; {"id", "type": 2, "payload": {"result", "error"}} answers the call of
 * this id, with "error" null or a text. A frame that is no packet is dropped.
 */

/** Bytes of a body; a longer one ends the connection. */
export const largestFrame = 16 * 1024 * 1024

/** What the application calls, with the params as the only argument. */
export interface WorkerCommands {
  /** Kept as it is, for an application that takes the session over. */
  save_background_states(states: Readonly<Record<string, unknown>>): null
  /** Answers once the gateway is known; "established" follows with its first echo. */
  start(configuration: GatewayConfiguration): null
  /** False when nothing was started, or it was stopped. */
  check_alive(): boolean
  /** JSON text: {"latest_second_hop_loss", "overall_enhancement", "latest_second_hop_ping"?} */
  fetch_ping_statistics(): string
  /** JSON text: {"ip_list", "domain_list"} */
  fetch_report_route_data(): string
  /** Ends the session, but not the worker. `statistics` is null when it never came up. */
  request_stop(how: { skipNotify: boolean }): {
    skipNotify: boolean
    statistics: SessionStatistics | null
    routeData: RouteData | null
  }
  /** What was saved, with "establishedAt" in milliseconds since 1970 once the session is up. */
  fetch_background_states(): Readonly<Record<string, unknown>>
  fetch_network_diagnosis(): string
  /** Brings the files of the running session up to date. */
  prepare_for_inflight_feedback(): null
}

/** What the worker calls. It doesn't wait for the answers. */
export interface WorkerCalls {
  /** Levels as in the application's log: 3000 info, 4000 warning, 5000 error. */
  log(line: { level: number; message: string; stackTrace?: string }): null
  /** Milliseconds since 1970. Lost when no application is connected. */
  established(moment: { at: number }): null
  service_errored(failure: { reason: string }): null
}

/** The keys that every worker reads; all others are kept with them. */
export interface GatewayConfiguration {
  readonly session_id: string
  /** The login key: it never reaches a file. */
  readonly password: string
  /** The gateway, with the port of its echo service. */
  readonly udp_ping_node: {
    readonly name?: string
    readonly ip?: string
    readonly port?: number
  }
  readonly domain_list: readonly { readonly domain?: string }[]
  /** Percent. */
  readonly promote_ratio: number
  readonly [key: string]: unknown
}

export interface SessionStatistics {
  /** Milliseconds; absent when nothing came back. */
  readonly average_ping?: number
  /** Percent. */
  readonly loss: number
  /** Milliseconds. */
  readonly session_duration: number
  /** Bytes. */
  readonly discharge: number
}

export interface RouteData {
  readonly ip_list: readonly string[]
  readonly domain_list: readonly string[]
}
