import { logger } from '#app/arch/logger.ts'
import { shareRun } from '#app/arch/shareRun.ts'
import { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import { platform } from '#app/platform/platform.ts'

/** `armed`: letting go now refreshes. How a refresh ended is known until the next pull. */
export type RefreshStatus = 'idle' | 'armed' | 'refreshing' | 'completed' | 'failed'

/** How far a pull goes until it refreshes, in pixels. */
const trigger = 80
/** How long it is shown how a refresh ended, in milliseconds. */
const afterglow = 600

/** The refreshing of one list, begun by a pull or by the screen. */
export class Refresh {
  readonly status = new ValueNotifier<RefreshStatus>('idle')
  /** Whether it stays in view that the list refreshes, or how that ended. */
  readonly shown = new ValueNotifier(false)
  readonly #action: () => Promise<unknown>
  #timer: ReturnType<typeof setTimeout> | undefined

  constructor(action: () => Promise<unknown>) {
    this.#action = action
  }

  pull(distance: number): void {
    if (this.shown.value) return
    const status = distance < trigger ? 'idle' : 'armed'
    if (status === 'armed' && this.status.value !== 'armed') void platform.touch.lightImpact()
    this.status.value = status
  }

  release(): void {
    if (this.status.value === 'armed') void this.start()
  }

  readonly start = shareRun(async () => {
    clearTimeout(this.#timer)
    this.shown.value = true
    this.status.value = 'refreshing'
    try {
      await this.#action()
      this.status.value = 'completed'
    } catch (error) {
      logger.w('A refresh failed', error)
      this.status.value = 'failed'
    }
    this.#timer = setTimeout(() => {
      this.shown.value = false
    }, afterglow)
  })
}
