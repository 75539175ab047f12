import { EventStream } from '#app/arch/EventStream.ts'

/** A value that can be followed from anywhere, views included (`useValue`). */
export interface ValueListenable<T> {
  readonly value: T
  /** Calls `listener` after each change, until the returned function is called. */
  listen(listener: () => void): () => void
}

/** Declared as a method, so that a notifier of texts is also one of anything. */
interface Equality<T> {
  same(a: T, b: T): boolean
}

/** Listeners hear only of a different value: by identity, or by `same` where one is given. */
export class ValueNotifier<T> implements ValueListenable<T> {
  readonly #changes = new EventStream<void>()
  readonly #same: Equality<T>['same']
  #value: T

  constructor(value: T, same: Equality<T>['same'] = Object.is) {
    this.#value = value
    this.#same = same
  }

  get value(): T {
    return this.#value
  }

  set value(next: T) {
    if (this.#same(this.#value, next)) return
    this.#value = next
    this.#changes.add()
  }

  listen = (listener: () => void): (() => void) => this.#changes.listen(listener)
}
