import { Notifier } from '#app/arch/providers/Notifier.ts'

/** What is known of a value that takes time. Loading and error keep the former value. */
export type Async<T> =
  | { readonly status: 'loading'; readonly value?: T }
  | { readonly status: 'data'; readonly value: T }
  | { readonly status: 'error'; readonly value?: T; readonly error: unknown }

/**
 * Holds a value that takes time. A newer `build` or `load` drops the answer of an older one; a
 * plain `this.state =` always counts. Whoever waits for an answer keeps the provider alive.
 */
export abstract class AsyncNotifier<T, Args = object> extends Notifier<Async<T>, Args, Promise<T>> {
  #load = 0
  #settled: Promise<void> = Promise.resolve()

  /** The value once no load is under way; fails with the error state. */
  settled(): Promise<T> {
    return this.#held(async () => {
      let seen: Promise<void> | undefined
      while (seen !== this.#settled) {
        seen = this.#settled
        await seen
      }
      const { state } = this
      if (state.status === 'data') return state.value
      throw state.status === 'error' ? state.error : new Error('Nothing was loaded')
    })
  }

  /** Loads the value anew and answers the state that this led to. */
  override refresh(): Promise<Async<T>> {
    return this.#held(async () => {
      await this.rebuild()
      return this.state
    })
  }

  /** Loads something and puts it into the value, for example the next page of a list. */
  protected load<Loaded>(
    task: () => Promise<Loaded>,
    merge: (value: T | undefined, loaded: Loaded) => T,
  ): Promise<Async<T>> {
    return this.#held(async () => {
      await this.#run(task, merge)
      return this.state
    })
  }

  /** Changes the value that is there, whatever loads meanwhile. */
  protected update(change: (value: T) => T): void {
    const { state } = this
    if (hasValue(state)) this.state = { ...state, value: change(state.value) }
  }

  protected override runBuild(): Promise<void> {
    return this.#run(
      () => this.build(),
      (_, value) => value,
    )
  }

  #run<Loaded>(
    task: () => Promise<Loaded>,
    merge: (value: T | undefined, loaded: Loaded) => T,
  ): Promise<void> {
    const load = ++this.#load
    const run = async () => {
      let next: Async<T>
      try {
        const loaded = await task()
        next = { status: 'data', value: merge(this.state.value, loaded) }
      } catch (error) {
        next = { status: 'error', ...keep(this.state), error }
      }
      if (load === this.#load) this.state = next
    }
    this.state = { status: 'loading', ...keep(this.hasState ? this.state : undefined) }
    this.#settled = run()
    return this.#settled
  }

  async #held<Answer>(work: () => Promise<Answer>): Promise<Answer> {
    const release = this.hold()
    try {
      return await work()
    } finally {
      release()
    }
  }
}

function keep<T>(state: Async<T> | undefined): { value?: T } {
  return state && hasValue(state) ? { value: state.value } : {}
}

function hasValue<T>(state: Async<T>): state is Async<T> & { readonly value: T } {
  return 'value' in state
}
