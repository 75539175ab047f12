/*
 * Polls the worker for ping statistics, hands each sample on and occasionally reports route data,
 * all from one interval. The handle in #timer also tells whether a late answer still belongs to
 * the current run. A start resets the misses, but not the report count or its clock.
 */
import type { GatewayConfig } from '#app/accelerator/engine/records/GatewayConfig.ts'
import type { GatewayStatistics } from '#app/accelerator/engine/records/workerMessages.ts'
import type { BackCommands } from '#app/accelerator/engine/vpn/BackCommands.ts'
import { didReportRouteData } from '#app/accelerator/engine/vpn/sessionReports.ts'
import { logger } from '#app/arch/logger.ts'

/** So many samples in a row without an echo end the asking. */
const mostMisses = 20

/** Route data is reported twice in the life of the application, never more often than this. */
const mostReports = 2
const reportInterval = 10 * 60_000

/** Asks the worker once a second how the tunnel does. */
export class PingStatisticsObserver {
  #timer: ReturnType<typeof setInterval> | undefined
  #misses = 0
  #lastReportAt: number | undefined
  #reports = 0
  #isReporting = false

  start(
    commands: BackCommands,
    config: GatewayConfig,
    onSample: (sample: GatewayStatistics) => void,
  ): void {
    this.stop()
    this.#misses = 0
    const timer = setInterval(async () => {
      try {
        const sample = await commands.fetchPingStatistics()
        if (this.#timer !== timer) return
        onSample(sample)
        // A failed fetch skips this line, so it counts neither as a miss nor as an echo.
        this.#misses = sample.latestSecondHopPing === undefined ? this.#misses + 1 : 0
        if (this.#misses >= mostMisses) this.stop()
        await this.#reportRouteData(commands, config)
      } catch (error) {
        if (this.#timer === timer) logger.e('The tunnel’s statistics were not read', error)
      }
    }, 1000)
    this.#timer = timer
  }

  stop(): void {
    clearInterval(this.#timer)
    this.#timer = undefined
  }

  async #reportRouteData(commands: BackCommands, config: GatewayConfig): Promise<void> {
    // The first sample only starts the clock, so the first report is due ten minutes after it.
    this.#lastReportAt ??= Date.now()
    const isDue = Date.now() - this.#lastReportAt >= reportInterval
    // Ticks don't wait for each other, so without the flag a slow report would be sent again by
    // the next one.
    if (!isDue || this.#reports >= mostReports || this.#isReporting) return
    this.#isReporting = true
    try {
      await didReportRouteData(config, await commands.fetchReportRouteData())
      // Reached only on success; after a rejection the next tick tries again.
      this.#lastReportAt = Date.now()
      this.#reports++
    } finally {
      this.#isReporting = false
    }
  }
}
