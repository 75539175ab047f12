import { tellAll } from '#app/arch/tellAll.ts'

interface Listener<T> {
  readonly data: (event: T) => void
  readonly error: ((error: unknown) => void) | undefined
}

/** A broadcast stream: whoever listens hears what comes from now on, failures among it. */
export class EventStream<T> {
  readonly #listeners = new Set<Listener<T>>()

  listen(data: (event: T) => void, error?: (error: unknown) => void): () => void {
    const listener = { data, error }
    this.#listeners.add(listener)
    return () => {
      this.#listeners.delete(listener)
    }
  }

  add(event: T): void {
    tellAll(this.#listeners, ({ data }) => {
      data(event)
    })
  }

  addError(error: unknown): void {
    tellAll(this.#listeners, (listener) => {
      listener.error?.(error)
    })
  }

  /** A stream of what `convert` makes of each event; `undefined` leaves one out, a throw is an error. */
  map<Out>(convert: (event: T) => Out | undefined): Pick<EventStream<Out>, 'listen'> {
    return {
      listen: (data, error) =>
        this.listen((event) => {
          let out: Out | undefined
          try {
            out = convert(event)
          } catch (failure) {
            error?.(failure)
            return
          }
          if (out !== undefined) data(out)
        }, error),
    }
  }
}
