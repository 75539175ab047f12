import { afterFrame } from '#app/arch/afterFrame.ts'
import { EventStream } from '#app/arch/EventStream.ts'
import { type Curve, ease } from '#app/ui/motion/curves.ts'
import { tween } from '#app/ui/motion/tween.ts'
import type { RowId } from '#app/ui/scroll/RowSizes.ts'

export type Axis = 'x' | 'y'

interface ScrollMotion {
  /** Milliseconds; 0 jumps. */
  readonly duration?: number
  readonly curve?: Curve
}

/** Rows inside a scroller, most of which aren't drawn. */
interface RowList {
  readonly count: number
  /** Where a row stands, from the start of the content. */
  find(id: RowId): { start: number; size: number } | undefined
}

/**
 * Says where a scroller stands, and moves it. A screen that wants to know makes one and gives it to
 * its scroller: `const [scroll] = useState(() => new ScrollController())`.
 */
export class ScrollController {
  /** For the parts of a scroller: the rows inside, and how they refresh. */
  readonly lists = new Set<RowList>()
  refresher: (() => Promise<void>) | undefined

  readonly #begin: number
  readonly #changes = new EventStream<void>()
  #scroller: HTMLElement | undefined
  #axis: Axis = 'y'
  #move: AbortController | undefined

  /** `begin` is the offset at which the scroller is shown first; `Infinity` is the end. */
  constructor(begin = 0) {
    this.#begin = begin
  }

  /** How much of the content has left the view at its start; below 0 while it is pulled down. */
  get offset(): number {
    if (!this.#scroller) return this.#begin
    return this.#span(this.#scroller).start - this.#span(this.#content).start
  }

  /** The offset at the end of the content. */
  get extent(): number {
    return Math.max(0, this.#span(this.#content).size - this.viewport)
  }

  /** How much of the content can be seen at once. */
  get viewport(): number {
    return this.#span(this.#scroller).size
  }

  /** How many rows the lists inside have, drawn or not. */
  get rowCount(): number {
    let count = 0
    for (const list of this.lists) count += list.count
    return count
  }

  /** Calls `listener` whenever the content has moved or has another size. */
  listen = (listener: () => void): (() => void) => this.#changes.listen(listener)

  jumpTo(offset: number): void {
    void this.#go(offset, { duration: 0 })
  }

  /** Ends when the content stands there, or when a person or another call moves it elsewhere. */
  animateTo(offset: number, motion?: ScrollMotion): Promise<void> {
    return this.#go(offset, motion)
  }

  /** Brings a row of a list into view: to the start (`align` 0), the middle (0.5) or the end (1). */
  showRow(id: RowId, motion: ScrollMotion & { align?: number } = {}): Promise<void> {
    return this.#go(() => {
      for (const list of this.lists) {
        const row = list.find(id)
        if (!row) continue
        const pinned = this.#pinned
        return row.start - pinned - (this.viewport - pinned - row.size) * (motion.align ?? 0)
      }
      return this.offset
    }, motion)
  }

  /** The offset that brings an element inside to the start of the view. */
  offsetOf(element: Element): number {
    return this.#span(element).start - this.#span(this.#content).start
  }

  /** Refreshes as a pull does; ends when that is done. */
  async refresh(): Promise<void> {
    await this.refresher?.()
  }

  /** Leaves the content where it is. */
  stop = (): void => {
    this.#move?.abort()
  }

  /** For the scroller. */
  attach(scroller: HTMLElement, axis: Axis): () => void {
    this.#scroller = scroller
    this.#axis = axis
    if (this.#begin) this.jumpTo(this.#begin)
    return () => {
      if (this.#scroller !== scroller) return
      this.stop()
      this.#scroller = undefined
    }
  }

  /** For the parts of a scroller. */
  moveBy(way: number): void {
    if (Math.abs(way) < 0.5) return
    this.#scroller?.scrollBy(this.#axis === 'x' ? { left: way } : { top: way })
  }

  /** For the parts of a scroller: something has moved, or has another size. */
  changed(): void {
    this.#changes.add()
  }

  /** A place that is asked for again may move on the way: only there are its rows measured. */
  async #go(to: number | (() => number), motion: ScrollMotion = {}): Promise<void> {
    const { duration = 300, curve = ease } = motion
    const target = typeof to === 'number' ? () => Math.min(to, this.extent) : to
    this.stop()
    this.#move = new AbortController()
    const { signal } = this.#move
    if (duration > 0) {
      // Nobody can follow thousands of rows, nor need they be drawn.
      const way = target() - this.offset
      const most = 2 * this.viewport
      if (Math.abs(way) > most) this.moveBy(way - Math.sign(way) * most)
      const from = this.offset
      await new Promise<void>((ended) => {
        const tick = (part: number) => this.moveBy(from + (target() - from) * part - this.offset)
        const run = tween({ from: 0, to: 1, duration, curve, tick, ended })
        signal.addEventListener('abort', () => {
          run.stop()
          ended()
        })
      })
    } else {
      this.moveBy(target() - this.offset)
    }
    if (Number.isFinite(to)) return
    for (let frame = 0; frame < 4; frame++) {
      await afterFrame()
      if (signal.aborted) return
      this.moveBy(target() - this.offset)
    }
  }

  /** How much of the view lies under pinned sections. */
  get #pinned(): number {
    const boxes = this.#content?.querySelectorAll(':scope > [data-pinned]') ?? []
    return Math.max(0, ...Array.from(boxes, (box) => this.#span(box).size))
  }

  get #content(): Element | undefined {
    return this.#scroller?.firstElementChild ?? undefined
  }

  /** Where an element stands on the screen. */
  #span(element: Element | undefined): { start: number; size: number } {
    const { left, top, width, height } = element?.getBoundingClientRect() ?? new DOMRect()
    return this.#axis === 'x' ? { start: left, size: width } : { start: top, size: height }
  }
}
