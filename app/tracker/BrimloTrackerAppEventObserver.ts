/*
 * Turns application events into reports of the tracker. The startup event prepares the reportData
 * runner and the lifecycle, the consent sends what has gathered, and each pause sends again. With
 * a stopwatch callback, the consent also starts a series of stays at /app, whose period comes from
 * the provider's state.
 */
import { AppEvent, type AppEventObserver } from '#app/arch/AppEvent.ts'
import { isNewDevice } from '#app/arch/deviceIdentity.ts'
import { ITrackerService } from '#app/arch/ITrackerService.ts'
import { logger } from '#app/arch/logger.ts'
import type { ReportDataProtocol } from '#app/protocol/messages/ReportDataProtocol.ts'
import { registerRunner } from '#app/protocol/ProtocolRunner.ts'
import { BrimloTipsState } from '#app/services/flags/BrimloTipsState.ts'
import { followLifecycle } from '#app/tracker/lifecycle.ts'

/** Sends what was tracked after the consent, and whenever the application leaves the screen. */
export class BrimloTrackerAppEventObserver implements AppEventObserver {
  readonly #resetStopwatch: (() => void) | undefined
  /**
   * Set only after the event was tracked, so a failed attempt is made again with the next stay.
   */
  #toldNewDevice = false

  /**
   * With `resetStopwatch`, which starts the stay in the application anew, that stay is told as often
   * as the provider wishes, and that the phone is new.
   */
  constructor(resetStopwatch?: () => void) {
    this.#resetStopwatch = resetStopwatch
  }

  async onAppEvent(event: AppEvent): Promise<void> {
    if (event === AppEvent.appStartup) {
      registerRunner<ReportDataProtocol>('reportData', () => void ITrackerService.get.report())
      await followLifecycle()
    }
    if (event === AppEvent.appPaused) void ITrackerService.get.report()
    if (event === AppEvent.privacyAgreedAtStartup) {
      void ITrackerService.get.report()
      if (this.#resetStopwatch) await this.#reportPeriodically()
    }
  }

  async #reportPeriodically(): Promise<void> {
    // A first stay of 0 goes out at once, without waiting for the period to be known.
    void this.#reportStay(0)
    const { eventlog104 } = await BrimloTipsState.getState()
    const seconds = eventlog104?.appStayDurationReportPeriodSecond ?? 0
    // With no period, or one below a second, that first stay remains the only one.
    if (seconds < 1) logger.d('appStayDurationReportPeriodSecond is 0')
    else setInterval(() => void this.#reportStay(seconds * 1000), seconds * 1000)
  }

  async #reportStay(stayDuration: number): Promise<void> {
    // The stopwatch restarts before the tracking, so time spent on sending belongs to the next
    // stay.
    this.#resetStopwatch?.()
    const tracker = ITrackerService.get
    try {
      await tracker.track({ path: '/app', type: 'stay', stayDuration })
      const isNew = await isNewDevice()
      logger.i(`isNewDevice: ${isNew}`)
      if (isNew && !this.#toldNewDevice) await tracker.track({ path: '/new_device', type: 'visit' })
      this.#toldNewDevice ||= isNew
    } catch (error) {
      logger.e('The stay in the application was not tracked', error)
    }
    // Outside the try, so events that were tracked earlier leave even when this stay could not be.
    await tracker.report()
  }
}
