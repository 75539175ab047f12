import type { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import type { ProviderRef } from '#app/arch/providers/provider.ts'
import { sameValue } from '#app/arch/records/sameValue.ts'
import type { ValueListenable } from '#app/arch/ValueNotifier.ts'
import { ValueNotifier } from '#app/arch/ValueNotifier.ts'

/** Holds the state of one provider for one set of arguments. `build` makes the first state. */
export abstract class Notifier<State, Args = object> implements ValueListenable<State> {
  /** Stays once made, also when nobody uses it. */
  static readonly keepAlive: boolean = false

  #container: ProviderContainer | undefined
  #args: Args | undefined
  #state: ValueNotifier<State> | undefined
  #watched = new Map<Notifier<unknown, unknown>, () => void>()
  #ending: (() => void)[] = []
  #rebuildPlanned = false
  #disposed = false

  /** Runs again whenever a watched provider changes. */
  protected abstract build(): unknown

  /** Called once by the container. */
  start(container: ProviderContainer, args: Args): void {
    this.#container = container
    this.#args = args
    this.rebuild()
  }

  get container(): ProviderContainer {
    return present(this.#container)
  }

  get args(): Args {
    return present(this.#args)
  }

  get disposed(): boolean {
    return this.#disposed
  }

  get value(): State {
    return this.state
  }

  get state(): State {
    return present(this.#state).value
  }

  protected set state(next: State) {
    if (this.#disposed) return
    if (this.#state) this.#state.value = next
    else this.#state = new ValueNotifier(next)
  }

  protected get hasState(): boolean {
    return this.#state !== undefined
  }

  listen = (listener: () => void): (() => void) => present(this.#state).listen(listener)

  /** Makes the state anew, as if it were the first time; the notifier and its listeners stay. */
  refresh(): unknown {
    return this.rebuild()
  }

  /** The state of another provider; when it changes, or what `pick` takes of it, `build` runs again. */
  protected watch<Other>(ref: ProviderRef<Notifier<Other, unknown>>): Other
  protected watch<Other, Part>(
    ref: ProviderRef<Notifier<Other, unknown>>,
    pick: (state: Other) => Part,
  ): Part
  protected watch(
    ref: ProviderRef<Notifier<unknown, unknown>>,
    pick: (state: unknown) => unknown = (state) => state,
  ): unknown {
    const other = this.container.notifier(ref)
    let part = pick(other.state)
    const release = this.container.hold(ref)
    const unlisten = other.listen(() => {
      const next = pick(other.state)
      if (sameValue(part, next)) return
      part = next
      this.#planRebuild()
    })
    const former = this.#watched.get(other)
    this.#watched.set(other, () => {
      former?.()
      unlisten()
      release()
    })
    return part
  }

  protected onDispose(end: () => void): void {
    this.#ending.push(end)
  }

  protected rebuild(): unknown {
    const former = this.#watched
    this.#watched = new Map()
    const letGo = () => {
      for (const end of former.values()) end()
    }
    const built = this.runBuild()
    // What an asynchronous build watches again after a wait must still be there.
    if (built instanceof Promise) void built.then(letGo, letGo)
    else letGo()
    return built
  }

  protected runBuild(): unknown {
    this.state = this.build() as State
    return undefined
  }

  dispose(): void {
    this.#disposed = true
    for (const end of this.#watched.values()) end()
    for (const end of this.#ending) end()
  }

  #planRebuild(): void {
    if (this.#rebuildPlanned) return
    this.#rebuildPlanned = true
    queueMicrotask(() => {
      this.#rebuildPlanned = false
      if (!this.#disposed) this.rebuild()
    })
  }
}

function present<T>(value: T | undefined): T {
  if (value === undefined) throw new Error('A notifier lives in a container: read it through one')
  return value
}
