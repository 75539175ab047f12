import type { ReactNode } from 'react'
import type { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import type { EntryStack } from '#app/arch/stack/EntryStack.ts'
import { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import { ViewContext, type ViewHost } from '#app/arch/ViewContext.ts'
import { wait } from '#app/arch/wait.ts'

/**
 * What becomes of the screen around an overlay. A mask takes all taps and dims what lies below it;
 * `below` only covers what lies under the anchor, `clear` dims nothing.
 */
export type OverlayMask = 'dim' | 'below' | 'clear' | 'none'

export interface OverlayAnchor {
  /** Where it is in the window, as `getBoundingClientRect` tells. */
  readonly rect: DOMRect
  /** `below` starts at the anchor's left edge, `above` stands over its middle. */
  readonly side: 'below' | 'above'
}

/** How an overlay comes and goes; `fadeOut` is there at once. */
export type OverlayMotion = 'lift' | 'rise' | 'unfold' | 'fade' | 'fadeOut'

export interface OverlayOptions {
  readonly view: ReactNode
  /** Toasts lie above dialogs. */
  readonly layer: 'dialog' | 'toast'
  readonly motion: OverlayMotion
  /** How long coming and going take, in milliseconds. */
  readonly duration: number
  /** What it hangs on; else it stands in the middle of the screen. */
  readonly anchor?: OverlayAnchor
  /** The name of a dialog that keeps all that lies below out of reach. */
  readonly modal?: string
  readonly mask: OverlayMask
  /** Whether it stays when its mask is tapped. */
  readonly staysOnTap?: boolean
  /** Whether it stays when somebody wants to go back. */
  readonly staysOnBack?: boolean
  /** Whether it hides and ends with the entry it was opened from. */
  readonly bindPage?: boolean
  readonly tag?: string | undefined
}

let lastId = 0

/** An alert, popup or toast, from its opening until its closing animation has ended. */
export class Overlay<Result = unknown> implements ViewHost {
  readonly id = ++lastId
  readonly options: OverlayOptions
  readonly opener: ViewContext
  readonly context = new ViewContext(this)
  readonly phase = new ValueNotifier<'open' | 'closing' | 'gone'>('open')
  readonly shown = new ValueNotifier(true)
  /** What it closes with; `undefined` when it closes without an answer. */
  readonly result: Promise<Result | undefined>
  #answer: (result?: Result) => void = () => {}

  constructor(options: OverlayOptions, opener: ViewContext) {
    this.options = options
    this.opener = opener
    this.result = new Promise((resolve) => {
      this.#answer = resolve
    })
  }

  get mounted(): boolean {
    return this.phase.value === 'open'
  }

  get stack(): EntryStack | undefined {
    return this.opener.stack
  }

  get container(): ProviderContainer {
    return this.opener.container
  }

  /** Answers at once, and waits until the overlay has gone. Closing it again does nothing. */
  async close(result?: Result): Promise<void> {
    if (!this.mounted) return
    this.phase.value = 'closing'
    this.#answer(result)
    await wait(this.options.duration)
    this.phase.value = 'gone'
  }

  /** Goes at once and without an answer. */
  drop(): void {
    this.phase.value = 'gone'
    this.#answer()
  }
}
