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
export type EntryPhase = 'opening' | 'open' | 'closing' | 'leaving'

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

/** A page, sheet or dialog of a stack, from its opening until its closing animation has ended. */
export class Entry<Result = unknown> implements ViewHost {
  readonly id: number
  readonly options: EntryOptions
  readonly stack: EntryStack
  readonly container: ProviderContainer
  readonly context: ViewContext
  readonly phase = new ValueNotifier<EntryPhase>('opening')
  readonly shown = new ValueNotifier(true)
  /** Whether it is the one that a person can use now: the top one. */
  readonly active = new ValueNotifier(true)
  /** What the entry closes with; `undefined` when it closes without an answer. */
  readonly result: Promise<Result | undefined>
  readonly #backTakers: { readonly order: number; take(): boolean | Promise<boolean> }[] = []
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

  get mounted(): boolean {
    return this.phase.value === 'opening' || this.phase.value === 'open'
  }

  /** Called by the stack, once. */
  close(phase: 'closing' | 'leaving', result?: Result): void {
    this.phase.value = phase
    this.#answer(result)
  }

  /** Lets a view inside take the way back first; the innermost and latest is asked first. */
  onBack(order: number, take: () => boolean | Promise<boolean>): () => void {
    const taker = { order, take }
    this.#backTakers.push(taker)
    this.#backTakers.sort((a, b) => b.order - a.order)
    return () => {
      this.#backTakers.splice(this.#backTakers.indexOf(taker), 1)
    }
  }

  /** Whether a view inside took the way back. */
  async takesBack(): Promise<boolean> {
    for (const { take } of [...this.#backTakers]) {
      if (await take()) return true
    }
    return false
  }
}
