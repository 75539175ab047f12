import { Notifier } from '#app/arch/providers/Notifier.ts'

/** What is known of a value that takes time. Loading and error keep the former value. */
export type Async<T> =
  | { readonly status: 'loading'; readonly value?: T }
  | { readonly status: 'data'; readonly value: T }
  | { readonly status: 'error'; readonly value?: T; readonly error: unknown }

/**
 * Holds a value that takes time. A newer `build` or `load` drops the answer of an older one; a
 * plain `this.state =` always counts.
 */
export abstract class AsyncNotifier<T, Args = object> extends Notifier<Async<T>, Args> {
  #load = 0
  #settled: Promise<void> = Promise.resolve()

  protected abstract override build(): Promise<T>

  /** The value once no load is under way; fails with the error state. */
  async settled(): Promise<T> {
    let seen: Promise<void> | undefined
    while (seen !== this.#settled) {
      seen = this.#settled
      await seen
    }
    const { state } = this
    if (state.status === 'data') return state.value
    throw state.status === 'error' ? state.error : new Error('Nothing was loaded')
  }

  /** Loads the value anew and answers the state that this led to. */
  override async refresh(): Promise<Async<T>> {
    this.rebuild()
    await this.#settled
    return this.state
  }

  /** Loads something and puts it into the value, for example the next page of a list. */
  protected async load<Loaded>(
    task: () => Promise<Loaded>,
    merge: (value: T | undefined, loaded: Loaded) => T,
  ): Promise<Async<T>> {
    const load = ++this.#load
    const former = this.hasState ? this.state : undefined
    this.state = { status: 'loading', ...keep(former) }
    const settled = task().then(
      (loaded) => {
        if (load !== this.#load) return
        this.state = { status: 'data', value: merge(this.state.value, loaded) }
      },
      (error: unknown) => {
        if (load !== this.#load) return
        this.state = { status: 'error', ...keep(this.state), error }
      },
    )
    this.#settled = settled
    await settled
    return this.state
  }

  protected override runBuild(): Promise<unknown> {
    return this.load(
      async () => this.build(),
      (_, value) => value,
    )
  }
}

function keep<T>(state: Async<T> | undefined): { value?: T } {
  return state && 'value' in state ? { value: state.value as T } : {}
}
