/*
 * Wraps each request to the VPN worker in a typed method on top of the channel's invoke, which
 * waits for the connection and matches the answer. Records go out through toJson and come back
 * through fromJson. Some answers are JSON values already, others are texts that hold JSON and need
 * parsing once more.
 */
import type { GatewayConfig } from '#app/accelerator/engine/records/GatewayConfig.ts'
import {
  BackgroundStates,
  GatewayRouteData,
  GatewayStatistics,
  RespondStop,
} from '#app/accelerator/engine/records/workerMessages.ts'
import { ControlChannel } from '#app/accelerator/engine/vpn/ControlChannel.ts'
import { FormatException, type Json, readJson } from '#app/arch/records/readJson.ts'
import { withTimeLimit } from '#app/arch/withTimeLimit.ts'

/** What the application asks of the VPN worker. */
export class BackCommands extends ControlChannel {
  async start(config: GatewayConfig): Promise<void> {
    await this.invoke('start', config.toJson())
  }

  async saveBackgroundStates(states: BackgroundStates): Promise<void> {
    await this.invoke('save_background_states', states.toJson())
  }

  async checkAlive(): Promise<boolean> {
    // The second includes the wait for a connection, with which invoke begins. A silent worker
    // therefore makes this fail; it doesn't answer false.
    const alive = await withTimeLimit(this.invoke('check_alive'), 1000)
    if (typeof alive !== 'boolean') throw new FormatException('"check_alive" answered no boolean')
    return alive
  }

  async fetchPingStatistics(): Promise<GatewayStatistics> {
    // The packet itself is parsed by then, but its result is a string such as '{"a":1}', hence the
    // second readJson.
    return GatewayStatistics.fromJson(readJson(textOf(await this.invoke('fetch_ping_statistics'))))
  }

  async fetchReportRouteData(): Promise<GatewayRouteData> {
    return GatewayRouteData.fromJson(readJson(textOf(await this.invoke('fetch_report_route_data'))))
  }

  async requestStop(skipNotify: boolean): Promise<RespondStop> {
    const answer = this.invoke('request_stop', { skipNotify })
    // Bounded to 3 seconds, so that stopping doesn't hang on a worker that no longer answers.
    return RespondStop.fromJson(await withTimeLimit(answer, 3000))
  }

  async fetchBackgroundStates(): Promise<BackgroundStates> {
    return BackgroundStates.fromJson(await this.invoke('fetch_background_states'))
  }

  async fetchNetworkDiagnosis(): Promise<string> {
    return textOf(await this.invoke('fetch_network_diagnosis'))
  }

  async prepareForInFlightFeedback(): Promise<void> {
    await this.invoke('prepare_for_inflight_feedback')
  }
}

/**
 * A method that returned nothing arrives as null and fails here as well.
 */
function textOf(answer: Json): string {
  if (typeof answer !== 'string') throw new FormatException('The worker answered no text')
  return answer
}
