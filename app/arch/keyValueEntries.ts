import { KeyValueStorage, type StoredKind, type StoredValues } from '#app/arch/KeyValueStorage.ts'
import type { ValueListenable } from '#app/arch/ValueNotifier.ts'

/** A named place in the key-value store: `BrimloKeyValues.privacyStatus.get()`. */
interface KeyValueEntry<Value> {
  /** The full key. */
  readonly key: string
  get(): Value | undefined
  set(value: Value): void
  remove(): void
  readonly notifier: ValueListenable<Value | undefined>
}

/** Makes entries whose keys begin with `prefix`, which is asked at every use: it may name the user. */
export function keyValueEntries(prefix: () => string) {
  return <Kind extends StoredKind>(
    name: string,
    kind: Kind,
  ): KeyValueEntry<StoredValues[Kind]> => ({
    get key() {
      return prefix() + name
    },
    get() {
      return KeyValueStorage.get.getObject(this.key, kind)
    },
    set(value) {
      KeyValueStorage.get.set(this.key, value)
    },
    remove() {
      KeyValueStorage.get.remove(this.key)
    },
    get notifier() {
      return KeyValueStorage.get.findNotifierBy(this.key, kind)
    },
  })
}
