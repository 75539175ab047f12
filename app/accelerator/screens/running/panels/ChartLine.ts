/** Where the series are drawn, between the labels of their axes. */
export class Plot {
  readonly left = 40
  readonly top = 20
  width = 0
  height = 0

  resize(width: number, height: number): void {
    this.width = width - 2 * this.left
    this.height = height - 2 * this.top
  }

  /** How far down a part of an axis lies, from 0, its bottom, to 1. */
  y(part: number): number {
    const inset = 0.05 * this.height
    const upwards = Math.min(1, Math.max(0, part)) * (this.height - 2 * inset)
    return this.top + this.height - inset - upwards
  }
}

type Pen = Pick<CanvasPath, 'lineTo' | 'bezierCurveTo'>

/** The curve of one series. It is drawn in every frame, so none of its points is an object. */
export class ChartLine {
  /** The oldest first. */
  values: readonly number[] = []
  /** The value at the top of the axis. */
  maximum = 100
  /**
   * How much of a step a full window has moved to the left. Its newest value follows once more, to
   * fill the room that opens; `undefined` while the window isn't full.
   */
  scrolled: number | undefined
  readonly #plot: Plot

  constructor(plot: Plot) {
    this.#plot = plot
  }

  /** The index of the last point. */
  get end(): number {
    return this.scrolled === undefined ? this.values.length - 1 : this.values.length
  }

  x(index: number): number {
    const { left, width } = this.#plot
    const step = width / Math.max(1, this.values.length - 1)
    return left + (index - (this.scrolled ?? 0)) * step
  }

  y(index: number): number {
    return this.#plot.y((this.values[index] ?? this.values.at(-1) ?? 0) / this.maximum)
  }

  /** Draws on from the first point: smoothly, where there are enough points for a curve. */
  trace(pen: Pen): void {
    const { end } = this
    for (let from = 0; from < end; from++) {
      const to = from + 1
      if (end < 2) {
        pen.lineTo(this.x(to), this.y(to))
        continue
      }
      const before = Math.max(0, from - 1)
      const after = Math.min(end, to + 1)
      pen.bezierCurveTo(
        this.x(from) + 0.2 * (this.x(to) - this.x(before)),
        this.y(from) + 0.2 * (this.y(to) - this.y(before)),
        this.x(to) - 0.2 * (this.x(after) - this.x(from)),
        this.y(to) - 0.2 * (this.y(after) - this.y(from)),
        this.x(to),
        this.y(to),
      )
    }
  }
}
