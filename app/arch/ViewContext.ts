import type { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import type { EntryStack } from '#app/arch/stack/EntryStack.ts'
import type { ValueListenable } from '#app/arch/ValueNotifier.ts'

/** A value that views find above themselves: `scope('theme', { travels: true, fallback: light })`. */
export interface Scope<T> {
  readonly name: string
  /** Whether sheets, dialogs and pages opened from inside see it too; else it ends with its entry. */
  readonly travels: boolean
  /** What stands where nobody gave one. */
  readonly fallback: T
}

export function scope<T>(name: string, options: Omit<Scope<T>, 'name'>): Scope<T> {
  return { name, ...options }
}

/** What a context belongs to: an entry of a stack, a popup, a web view, the application. */
export interface ViewHost {
  readonly mounted: boolean
  /** Whether a person can see it now. */
  readonly shown: ValueListenable<boolean>
  /** The stack it lies in, where its pushes go. */
  readonly stack: EntryStack | undefined
  readonly container: ProviderContainer
  /** The context that opened it. */
  readonly opener: ViewContext | undefined
  close(result?: unknown): void
}

interface Cell {
  readonly scope: Scope<never>
  readonly value: ValueListenable<unknown>
  readonly outer: Cell | undefined
}

/**
 * Stands for a place on the screen. Services, runners and dialogs are given one and may act for it
 * long after it was drawn; when it has gone, its nearest living opener stands in.
 */
export class ViewContext {
  readonly #host: ViewHost
  readonly #cell: Cell | undefined

  constructor(host: ViewHost, cell?: Cell) {
    this.#host = host
    this.#cell = cell
  }

  /** Whether the place itself is still there. */
  get mounted(): boolean {
    return this.#host.mounted
  }

  get shown(): ValueListenable<boolean> {
    return this.#host.shown
  }

  get container(): ProviderContainer {
    return this.#living.#host.container
  }

  /** The nearest stack of pages; nothing before the application has one. */
  get stack(): EntryStack | undefined {
    return this.#living.#host.stack
  }

  /** Closes the place with an answer to whoever opened it; nothing happens when it has gone. */
  close(result?: unknown): void {
    this.#host.close(result)
  }

  /** The same place with one more scope, for what is drawn inside. */
  within<T>(scope: Scope<T>, value: ValueListenable<T>): ViewContext {
    return new ViewContext(this.#host, { scope: scope as Scope<never>, value, outer: this.#cell })
  }

  /** The nearest value given for a scope, to follow or to read once. */
  find<T>(scope: Scope<T>): ValueListenable<T> | undefined {
    for (let cell = this.#cell; cell; cell = cell.outer) {
      if (cell.scope === (scope as unknown)) return cell.value as ValueListenable<T>
    }
    return scope.travels ? this.#host.opener?.find(scope) : undefined
  }

  read<T>(scope: Scope<T>): T {
    const found = this.find(scope)
    return found ? found.value : scope.fallback
  }

  get #living(): ViewContext {
    let context: ViewContext = this
    while (!context.mounted && context.#host.opener) context = context.#host.opener
    return context
  }
}
