/** Runs only the last action of a burst, once it has been quiet for a while. */
export class Debouncer {
  readonly #quiet: number
  #timer: ReturnType<typeof setTimeout> | undefined

  /** `quiet` in milliseconds. */
  constructor(quiet = 300) {
    this.#quiet = quiet
  }

  run(action: () => void): void {
    clearTimeout(this.#timer)
    this.#timer = setTimeout(action, this.#quiet)
  }

  /** Drops the action that waits. */
  dispose(): void {
    clearTimeout(this.#timer)
  }
}
