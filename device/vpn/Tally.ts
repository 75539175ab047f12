/** Adds up how datagrams fared. */
export class Tally {
  #echoes = 0
  #time = 0
  #lost = 0

  /** Milliseconds of a round trip; nothing for a datagram that got lost. */
  add(trip: number | undefined): void {
    if (trip === undefined) {
      this.#lost++
      return
    }
    this.#echoes++
    this.#time += trip
  }

  /**
   * The average round trip in whole milliseconds, if anything came back. It isn't rounded up: part
   * of the last millisecond went by until this process woke.
   */
  get ping(): number | undefined {
    return this.#echoes > 0 ? Math.floor(this.#time / this.#echoes) : undefined
  }

  /** In whole percent. */
  get loss(): number {
    return this.#lost > 0 ? Math.round((100 * this.#lost) / (this.#lost + this.#echoes)) : 0
  }
}
