/** How long a thing may wait for its first user: one made while drawing may be drawn later. */
const firstUserWithin = 5000

/**
 * Counts the users of a thing and ends it when there are none. React takes the old user away before
 * the new one arrives, so the end comes one task later, unless a new user came.
 */
export class Lease {
  readonly #end: () => void
  #users = 0
  #timer: ReturnType<typeof setTimeout> | undefined
  #over = false

  constructor(end: () => void) {
    this.#end = end
    this.#endAfter(firstUserWithin)
  }

  get over(): boolean {
    return this.#over
  }

  /** Adds a user; call the answer once to take it away. */
  hold(): () => void {
    this.#users++
    clearTimeout(this.#timer)
    let held = true
    return () => {
      if (!held) return
      held = false
      this.#users--
      if (this.#users === 0) this.#endAfter(0)
    }
  }

  #endAfter(milliseconds: number): void {
    if (this.#over) return
    this.#timer = setTimeout(() => {
      this.#over = true
      this.#end()
    }, milliseconds)
  }
}
