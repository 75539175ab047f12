import type { ReactNode } from 'react'
import type { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import type { EntryStack } from '#app/arch/stack/EntryStack.ts'
import type { RouteArguments } from '#app/arch/stack/RouteArguments.ts'
import { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import { ViewContext, type ViewHost } from '#app/arch/ViewContext.ts'

/** How an entry comes and goes. `none` leaves that to its own view, as sheets and dialogs do. */
export type Transition = 'slide' | 'rise' | 'fade' | 'none'

/**
 * `closing` moves out of sight; `leaving` stands still until what lies over it has opened. Both have
 * answered already.
 */
type EntryPhase = 'opening' | 'open' | 'closing' | 'leaving'

export interface EntryOptions {
  readonly view: ReactNode
  /** Finds the entry again: "AccRunningScreen". */
  readonly name?: string
  readonly route?: RouteArguments
  /** Whether it hides what lies below: a page does, a sheet or dialog doesn't. */
  readonly opaque: boolean
  readonly transition: Transition
  /** How long opening and closing take, in milliseconds. */
  readonly duration: number
  readonly opener?: ViewContext
}

interface BackTaker {
  readonly order: number
  take(): boolean | Promise<boolean>
}

/** A page, sheet or dialog of a stack, from its opening until its closing animation has ended. */
export class Entry<Result = unknown> implements ViewHost {
  readonly id: number
  readonly options: EntryOptions
  readonly stack: EntryStack
  readonly container: ProviderContainer
  readonly context: ViewContext
  readonly phase = new ValueNotifier<EntryPhase>('opening')
  readonly shown = new ValueNotifier(true)
  /** Whether it is the top one of its stack; the others take no input. */
  readonly active = new ValueNotifier(true)
  /** What the entry closes with; `undefined` when it closes without an answer. */
  readonly result: Promise<Result | undefined>
  readonly #backTakers = new Set<BackTaker>()
  #opened = false
  #answer: (result: Result | undefined) => void = () => {}

  constructor(id: number, options: EntryOptions, stack: EntryStack, container: ProviderContainer) {
    this.id = id
    this.options = options
    this.stack = stack
    this.container = container
    this.context = new ViewContext(this)
    this.result = new Promise((resolve) => {
      this.#answer = resolve
    })
  }

  get opener(): ViewContext | undefined {
    return this.options.opener
  }

  /** Whether it has answered; its views may still be on their way out. */
  get closed(): boolean {
    return this.phase.value === 'closing' || this.phase.value === 'leaving'
  }

  get mounted(): boolean {
    return !this.closed && this.stack.mounted
  }

  /** Whether nothing below it can be seen. */
  get hides(): boolean {
    return this.options.opaque && this.#opened && this.phase.value !== 'closing'
  }

  /** Called by the stack when the opening animation has ended. */
  open(): void {
    if (this.closed) return
    this.#opened = true
    this.phase.value = 'open'
  }

  /** Closes it with an answer, and the sheets that stand on it; once it has gone, nothing happens. */
  close(result?: Result): void {
    this.stack.remove(this as Entry, result)
  }

  /** Called by the stack, once. */
  end(phase: 'closing' | 'leaving', result?: Result): void {
    this.phase.value = phase
    this.#answer(result)
  }

  /** Lets a view inside take the way back first; the innermost and latest is asked first. */
  onBack(order: number, take: () => boolean | Promise<boolean>): () => void {
    const taker = { order, take }
    this.#backTakers.add(taker)
    return () => {
      this.#backTakers.delete(taker)
    }
  }

  /** Whether a view inside took the way back. */
  async takesBack(): Promise<boolean> {
    for (const { take } of [...this.#backTakers].sort((a, b) => b.order - a.order)) {
      if (await take()) return true
    }
    return false
  }
}
