import type { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import type { ProviderRef } from '#app/arch/providers/provider.ts'
import { sameValue } from '#app/arch/records/sameValue.ts'
import { type ValueListenable, ValueNotifier } from '#app/arch/ValueNotifier.ts'

/** Any notifier with this state. */
export type AnyNotifier<State = unknown> = Notifier<State, unknown, unknown>

/** Holds the state of one provider for one set of arguments. `build` makes the first state. */
export abstract class Notifier<State, Args = object, Built = State>
  implements ValueListenable<State>
{
  /** Stays once made, also when nobody uses it. */
  static readonly keepAlive: boolean = false

  #container: ProviderContainer | undefined
  #ref: ProviderRef | undefined
  #state: ValueNotifier<State> | undefined
  #builds = 0
  #rebuildPlanned = false
  /** The providers in use, each with the latest build that watched it. */
  readonly #watched = new Map<AnyNotifier, { readonly build: number; release(): void }>()
  readonly #endings: (() => void)[] = []
  #disposed = false

  /** Runs again whenever a watched provider changes. */
  protected abstract build(): Built

  /** Called once by the container. */
  start(container: ProviderContainer, ref: ProviderRef): void {
    this.#container = container
    this.#ref = ref
    this.rebuild()
  }

  get container(): ProviderContainer {
    return present(this.#container)
  }

  get args(): Args {
    return present(this.#ref).args as Args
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
  protected watch<Other>(ref: ProviderRef<AnyNotifier<Other>>): Other
  protected watch<Other, Part>(
    ref: ProviderRef<AnyNotifier<Other>>,
    pick: (state: Other) => Part,
  ): Part
  protected watch(ref: ProviderRef, pick: (state: unknown) => unknown = (state) => state): unknown {
    const other = this.container.notifier(ref)
    if (other.#uses(this)) throw new Error(`${ref.provider.name} is watched in a circle`)
    let part = pick(other.state)
    // A build that was waiting may go on after the end: it must leave nothing behind.
    if (this.#disposed) return part
    const release = this.#watched.get(other)?.release ?? this.container.hold(ref)
    this.#watched.set(other, { build: this.#builds, release })
    this.onDispose(
      other.listen(() => {
        const next = pick(other.state)
        if (sameValue(part, next)) return
        part = next
        this.#planRebuild()
      }),
    )
    return part
  }

  /** Ends something that the state needed: before the next build, or with the notifier. */
  protected onDispose(end: () => void): void {
    if (this.#disposed) end()
    else this.#endings.push(end)
  }

  /** Keeps this provider alive until the answer is called. */
  protected hold(): () => void {
    return this.#disposed ? () => {} : this.container.hold(present(this.#ref))
  }

  protected rebuild(): unknown {
    const build = ++this.#builds
    this.#end()
    let built: unknown
    try {
      built = this.runBuild()
    } finally {
      // What an asynchronous build watches again after a wait must still be there.
      void Promise.resolve(built).then(() => this.#letGo(build))
    }
    return built
  }

  protected runBuild(): unknown {
    this.state = this.build() as unknown as State
    return undefined
  }

  dispose(): void {
    this.#disposed = true
    this.#end()
    this.#letGo(Number.POSITIVE_INFINITY)
  }

  #uses(other: AnyNotifier): boolean {
    return this === other || [...this.#watched.keys()].some((watched) => watched.#uses(other))
  }

  #end(): void {
    for (const end of this.#endings.splice(0)) end()
  }

  /** Releases what only builds before this one watched. */
  #letGo(build: number): void {
    for (const [other, watched] of this.#watched) {
      if (watched.build >= build) continue
      this.#watched.delete(other)
      watched.release()
    }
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
  if (value === undefined) throw new Error('A notifier has a state once its first build is done')
  return value
}
