import { serviceToken } from '#app/arch/serviceLocator.ts'
import type { ValueListenable } from '#app/arch/ValueNotifier.ts'

/** What the kinds of stored values hold. */
export interface StoredValues {
  int: number
  real: number
  bool: boolean
  text: string
  texts: readonly string[]
}

export type StoredKind = keyof StoredValues

/**
 * The application's small persistent store. Values are read from memory and written behind; one of
 * another kind than the one asked for, or past its time to live, reads as nothing.
 */
export interface KeyValueStorage {
  get(key: string): string | undefined
  getObject<Kind extends StoredKind>(key: string, kind: Kind): StoredValues[Kind] | undefined
  /** The time to live counts in milliseconds; without one the value stays. */
  set(key: string, value: StoredValues[StoredKind], options?: { readonly ttl?: number }): void
  remove(key: string): void
  /** The value under this key, to be followed; the same notifier at every call. */
  findNotifierBy<Kind extends StoredKind>(
    key: string,
    kind: Kind,
  ): ValueListenable<StoredValues[Kind] | undefined>
  /** Answers once all changes so far outlive a crash; fails when one of them can't be written. */
  flush(): Promise<void>
}

export const KeyValueStorage = serviceToken<KeyValueStorage>('KeyValueStorage')
