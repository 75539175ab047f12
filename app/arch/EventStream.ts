/** A broadcast stream: whoever listens hears what comes from now on. */
export class EventStream<T> {
  readonly #listeners = new Set<(event: T) => void>()

  listen(listener: (event: T) => void): () => void {
    // One entry a call, so that the same function can listen twice.
    const entry = (event: T) => {
      listener(event)
    }
    this.#listeners.add(entry)
    return () => {
      this.#listeners.delete(entry)
    }
  }

  /** A listener that fails holds up neither the others nor the caller: its error is thrown apart. */
  add(event: T): void {
    for (const listener of [...this.#listeners]) {
      if (!this.#listeners.has(listener)) continue
      try {
        listener(event)
      } catch (error) {
        queueMicrotask(() => {
          throw error
        })
      }
    }
  }

  /** A stream of what `convert` makes of each event; `undefined` leaves one out, a throw is an error. */
  map<Out>(convert: (event: T) => Out | undefined): ConvertedStream<Out> {
    return {
      listen: (listener, failed) =>
        this.listen((event) => {
          let out: Out | undefined
          try {
            out = convert(event)
          } catch (error) {
            failed?.(error)
            return
          }
          if (out !== undefined) listener(out)
        }),
    }
  }
}

export interface ConvertedStream<T> {
  listen(listener: (event: T) => void, failed?: (error: unknown) => void): () => void
}
