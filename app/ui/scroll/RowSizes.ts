export type RowId = string | number

/** How long a row is taken for before one was drawn, in pixels. */
const firstGuess = 100
/** Rows that draw nothing mustn't make the list draw all others at once. */
const leastGuess = 20

/** Where the rows of a list stand, most of which were never drawn: measured, or guessed. */
export class RowSizes {
  readonly ids: readonly RowId[]
  /** Of the former rows too: they come back with the length that they had. */
  readonly #known: Map<RowId, number>
  #guess: number
  /** Where each row begins, and at last where the list ends; made anew when it is asked for. */
  #starts: Float64Array | undefined
  /** Rows before this one have a length that no new guess changes. */
  #settled = 0

  constructor(ids: readonly RowId[], former?: RowSizes) {
    this.ids = ids
    this.#known = former ? former.#known : new Map()
    this.#guess = former ? former.#guess : firstGuess
  }

  measured(id: RowId, size: number): void {
    this.#known.set(id, size)
    // What comes next is much like what came last.
    this.#guess = Math.max(leastGuess, this.#guess + (size - this.#guess) / 8)
    this.#starts = undefined
  }

  /** Where a row begins; for the number of rows, where the list ends. */
  startOf(index: number): number {
    this.#starts ??= this.#addUp()
    return this.#starts[index] ?? 0
  }

  /** The rows that touch a stretch of the list: from `first` until before `end`. */
  between(from: number, to: number): { first: number; end: number } {
    const end = this.#count((row) => this.startOf(row) < to)
    const first = Math.min(end, Math.max(0, this.#count((row) => this.startOf(row) <= from) - 1))
    this.#settle(first)
    return { first, end }
  }

  /** Space above the drawn rows must not change while somebody reads them. */
  #settle(end: number): void {
    for (; this.#settled < end; this.#settled++) {
      const id = this.ids[this.#settled] as RowId
      if (!this.#known.has(id)) this.#known.set(id, Math.round(this.#guess))
    }
  }

  #addUp(): Float64Array {
    const starts = new Float64Array(this.ids.length + 1)
    let end = 0
    this.ids.forEach((id, index) => {
      end += this.#known.get(id) ?? Math.round(this.#guess)
      starts[index + 1] = end
    })
    return starts
  }

  /** How many rows at the beginning of the list fulfil a condition that no later one does. */
  #count(fulfils: (row: number) => boolean): number {
    let [low, high] = [0, this.ids.length]
    while (low < high) {
      const middle = (low + high) >> 1
      if (fulfils(middle)) low = middle + 1
      else high = middle
    }
    return low
  }
}
