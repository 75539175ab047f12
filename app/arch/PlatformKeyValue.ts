import type { KeyValueStorage, StoredKind, StoredValues } from '#app/arch/KeyValueStorage.ts'
import { freshInstallKey, KeyValueStorageMigrator } from '#app/arch/KeyValueStorageMigrator.ts'
import { debugPrint } from '#app/arch/logger.ts'
import { type ValueListenable, ValueNotifier } from '#app/arch/ValueNotifier.ts'
import type { Preference } from '#app/platform/contract/storage.ts'
import { platform } from '#app/platform/platform.ts'

/** Keeps the values in the phone's preferences. */
export class PlatformKeyValue implements KeyValueStorage {
  readonly #values = new Map<string, Preference>()
  readonly #notifiers = new Map<string, ValueNotifier<unknown>>()
  /** Changes that the phone hasn't been told yet; `null` removes a key. */
  readonly #changes = new Map<string, Preference | null>()
  readonly #writes = new Set<Promise<void>>()

  /** Loads everything there is; until then nothing can be read. */
  async initialize(): Promise<void> {
    const stored = Object.entries(await platform.preferences.load())
    for (const [key, value] of stored) this.#values.set(key, value)
    if (!this.#values.has(freshInstallKey)) this.set(freshInstallKey, stored.length === 0)
    KeyValueStorageMigrator.migrateGlobal(this)
  }

  get(key: string): string | undefined {
    return this.getObject(key, 'text')
  }

  getObject<Kind extends StoredKind>(key: string, kind: Kind): StoredValues[Kind] | undefined {
    if (this.#isExpired(key)) {
      // Later, because removing tells listeners, and views read while they draw.
      queueMicrotask(() => {
        if (this.#isExpired(key)) this.remove(key)
      })
      return undefined
    }
    const [stored, value] = this.#values.get(key) ?? []
    const fits = stored === kind || (stored === 'int' && kind === 'real')
    return fits ? (value as StoredValues[Kind]) : undefined
  }

  set(key: string, value: StoredValues[StoredKind], { ttl }: { readonly ttl?: number } = {}): void {
    if (ttl === 0) throw new RangeError('TTL cannot be Duration.zero')
    this.#change(key, toPreference(value))
    this.#change(expiryKey(key), ttl ? ['int', Math.floor(Date.now() + ttl)] : null)
    this.#tell(key, value)
  }

  remove(key: string): void {
    this.#change(key, null)
    this.#change(expiryKey(key), null)
    this.#tell(key, undefined)
  }

  findNotifierBy<Kind extends StoredKind>(
    key: string,
    kind: Kind,
  ): ValueListenable<StoredValues[Kind] | undefined> {
    const notifier = this.#notifiers.get(key) ?? new ValueNotifier(this.getObject(key, kind))
    this.#notifiers.set(key, notifier)
    return notifier as ValueListenable<StoredValues[Kind] | undefined>
  }

  async flush(): Promise<void> {
    this.#send()
    await Promise.all(this.#writes)
  }

  #isExpired(key: string): boolean {
    const [, expiry] = this.#values.get(expiryKey(key)) ?? []
    return typeof expiry === 'number' && expiry < Date.now()
  }

  #tell(key: string, value: unknown): void {
    const notifier = this.#notifiers.get(key)
    if (notifier) notifier.value = value
  }

  #change(key: string, value: Preference | null): void {
    if (value) this.#values.set(key, value)
    else if (!this.#values.delete(key)) return
    // What changes together is written together.
    if (this.#changes.size === 0) queueMicrotask(() => this.#send())
    this.#changes.set(key, value)
  }

  #send(): void {
    if (this.#changes.size === 0) return
    const write = platform.preferences.write(Object.fromEntries(this.#changes))
    this.#changes.clear()
    this.#writes.add(write)
    write
      .catch((error) => debugPrint(`Preferences weren't written: ${error}`))
      .finally(() => this.#writes.delete(write))
  }
}

function expiryKey(key: string): string {
  return `${key}__expires`
}

function toPreference(value: StoredValues[StoredKind]): Preference {
  switch (typeof value) {
    case 'string':
      return ['text', value]
    case 'boolean':
      return ['bool', value]
    case 'number':
      return [Number.isInteger(value) ? 'int' : 'real', value]
    default:
      return ['texts', value]
  }
}
