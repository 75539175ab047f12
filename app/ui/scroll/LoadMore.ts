import { logger } from '#app/arch/logger.ts'
import { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import type { ScrollController } from '#app/ui/scroll/ScrollController.ts'

/** How near the end of the content comes before the next page is loaded, in pixels. */
const trigger = 30

/** Loads the pages of a list, one after the other, as far as they are read. */
export class LoadMore {
  readonly loading = new ValueNotifier(false)
  readonly #controller: ScrollController
  readonly #action: () => Promise<unknown>
  /** How many rows there were when it last asked: a list at its end isn't asked for ever. */
  #asked: number | undefined

  constructor(controller: ScrollController, action: () => Promise<unknown>) {
    this.#controller = controller
    this.#action = action
  }

  /** Loads a page if the end is near and there are other rows than at the last time. */
  check = (): void => {
    const { extent, offset, viewport, rowCount } = this.#controller
    if (this.loading.value || viewport === 0) return
    if (extent - offset > trigger) this.#asked = undefined
    else if (this.#asked !== rowCount) void this.#load(rowCount)
  }

  /** Somebody wants more, whatever the last time brought. */
  retry(): void {
    if (this.loading.value) return
    this.#asked = undefined
    this.check()
  }

  async #load(rowCount: number): Promise<void> {
    this.#asked = rowCount
    this.loading.value = true
    try {
      await this.#action()
    } catch (error) {
      logger.w('Loading more failed', error)
    }
    this.loading.value = false
    this.check()
  }
}
