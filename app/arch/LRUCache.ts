/** Keeps the values that were used last, such as measured sizes; a new one drops the oldest. */
export class LRUCache<Key, Value> {
  readonly #maxSize: number
  /** The one that was used last stands last. */
  readonly #values = new Map<Key, Value>()

  constructor(maxSize = 1000) {
    this.#maxSize = maxSize
  }

  get(key: Key): Value | undefined {
    const value = this.#values.get(key)
    if (this.#values.delete(key)) this.#values.set(key, value as Value)
    return value
  }

  put(key: Key, value: Value): void {
    const isNew = !this.#values.delete(key)
    if (isNew && this.#values.size >= this.#maxSize) {
      const [oldest] = this.#values.keys()
      this.#values.delete(oldest as Key)
    }
    this.#values.set(key, value)
  }
}
