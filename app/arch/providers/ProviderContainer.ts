import { Lease } from '#app/arch/Lease.ts'
import type { AnyNotifier } from '#app/arch/providers/Notifier.ts'
import type { Provider, ProviderRef } from '#app/arch/providers/provider.ts'

interface Entry {
  readonly notifier: AnyNotifier
  /** Absent for what is kept alive. */
  readonly lease: Lease | undefined
}

/** Puts another notifier in a provider's place, for the whole container and any arguments. */
export interface Override {
  readonly provider: Provider
  readonly create: () => AnyNotifier
}

export function override<N extends AnyNotifier>(ref: ProviderRef<N>, create: () => N): Override {
  return { provider: ref.provider, create }
}

/** All provider states of the application: made at first use, dropped when nobody uses them. */
export class ProviderContainer {
  readonly #entries = new Map<string, Entry>()
  readonly #overrides: ReadonlyMap<Provider, () => AnyNotifier>

  constructor(overrides: readonly Override[] = []) {
    this.#overrides = new Map(overrides.map(({ provider, create }) => [provider, create]))
  }

  notifier<N extends AnyNotifier>(ref: ProviderRef<N>): N {
    return this.#entry(ref).notifier as N
  }

  read<State>(ref: ProviderRef<AnyNotifier<State>>): State {
    return this.notifier(ref).state
  }

  /** The notifier if it exists at this moment; never makes one. */
  find<N extends AnyNotifier>(ref: ProviderRef<N>): N | undefined {
    return this.#entries.get(ref.key)?.notifier as N | undefined
  }

  /** Keeps the provider alive until the answer is called. */
  hold(ref: ProviderRef): () => void {
    return this.#entry(ref).lease?.hold() ?? (() => {})
  }

  #entry(ref: ProviderRef): Entry {
    const existing = this.#entries.get(ref.key)
    if (existing) return existing
    const { provider } = ref
    const notifier = (this.#overrides.get(provider) ?? provider.create)()
    const drop = () => {
      if (this.#entries.get(ref.key) === entry) this.#entries.delete(ref.key)
      notifier.dispose()
    }
    const entry: Entry = { notifier, lease: provider.keepAlive ? undefined : new Lease(drop) }
    this.#entries.set(ref.key, entry)
    try {
      notifier.start(this, ref)
    } catch (error) {
      drop()
      throw error
    }
    return entry
  }
}
