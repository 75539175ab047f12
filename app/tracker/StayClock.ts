/** Shorter stretches don't count. */
const shortest = 100

/** Measures how long something is seen, stretch by stretch, in milliseconds. */
export class StayClock {
  #total = 0
  #stretch = 0
  #since: number | undefined

  /** All stretches that have ended. */
  get total(): number {
    return this.#total
  }

  /** The same with the stretch that lasts. */
  get duration(): number {
    return this.#total + this.#current
  }

  get #current(): number {
    return this.#stretch + (this.#since === undefined ? 0 : performance.now() - this.#since)
  }

  start(): void {
    this.#since ??= performance.now()
  }

  pause(): void {
    this.#stretch = this.#current
    this.#since = undefined
  }

  /** Starts the stretch anew; it runs on if it did. */
  reset(): void {
    this.#stretch = 0
    if (this.#since !== undefined) this.#since = performance.now()
  }

  /** Ends the stretch and answers how long it was; nothing when it doesn't count. */
  end(): number | undefined {
    this.pause()
    const stretch = this.#stretch
    this.#stretch = 0
    if (stretch <= shortest) return undefined
    this.#total += stretch
    return stretch
  }
}
