/*
 * Turns the phone's lifecycle states into application events from `initState` until `dispose`.
 */
import { AppEvent, triggerAppEvent } from '#app/arch/AppEvent.ts'
import type { LifecycleState } from '#app/platform/contract/phone.ts'
import { platform, subscribe } from '#app/platform/platform.ts'

/** Tells the application that it left the screen, and that it is back. */
export class AppLifecycleMixin {
  /**
   * Set by 'paused' and cleared by the next 'resumed', so that a 'resumed' after a mere 'inactive'
   * tells nothing.
   */
  #paused = false
  #stop = () => {}

  initState(): void {
    this.#stop = subscribe(platform.lifecycle.watch, { changed: (state) => this.#changed(state) })
  }

  dispose(): void {
    this.#stop()
  }

  #changed(state: LifecycleState): void {
    if (state === 'paused') {
      this.#paused = true
      // Not awaited: `triggerAppEvent` catches what observers throw, so no rejection goes
      // unhandled.
      void triggerAppEvent(AppEvent.appPaused)
    } else if (state === 'resumed' && this.#paused) {
      this.#paused = false
      void triggerAppEvent(AppEvent.appResumed)
    }
  }
}
