/*
 * Paints one series of the chart on top of the geometry that ChartLine works out. shade() prepares
 * the gradient, paint() fills the area and strokes the curve, and paintEnd() adds the dot; until
 * shade() has run, the area stays transparent.
 */
import { ChartLine, type Plot } from '#app/accelerator/screens/running/panels/ChartLine.ts'

/** A series as it is seen: a thin line, the area below it, and a dot at its newest value. */
export class ChartSeries extends ChartLine {
  /**
   * The base class keeps its plot private, so the same one is held here again.
   */
  readonly #plot: Plot
  readonly #color: `#${string}`
  readonly #opacity: number
  #area: CanvasGradient | undefined

  constructor(plot: Plot, color: `#${string}`, opacity: number) {
    super(plot)
    this.#plot = plot
    this.#color = color
    this.#opacity = opacity
  }

  /** To be called whenever the plot has a new height. */
  shade(context: CanvasRenderingContext2D): void {
    const { top, height } = this.#plot
    this.#area = context.createLinearGradient(0, top, 0, top + height)
    this.#area.addColorStop(0, this.#color)
    // Appends an alpha of zero, so the colour must have six digits: #c4c8cc becomes #c4c8cc00.
    this.#area.addColorStop(1, `${this.#color}00`)
  }

  paint(context: CanvasRenderingContext2D): void {
    const bottom = this.#plot.y(0)
    context.globalAlpha = this.#opacity
    context.beginPath()
    context.moveTo(this.x(0), bottom)
    context.lineTo(this.x(0), this.y(0))
    this.trace(context)
    context.lineTo(this.x(this.end), bottom)
    context.fillStyle = this.#area ?? 'transparent'
    context.fill()

    // A path of its own: stroking the first would also outline the sides of the area.
    context.beginPath()
    context.moveTo(this.x(0), this.y(0))
    this.trace(context)
    context.strokeStyle = this.#color
    context.lineWidth = 1
    context.stroke()
    context.globalAlpha = 1
  }

  paintEnd(context: CanvasRenderingContext2D): void {
    context.fillStyle = this.#color
    context.globalAlpha = 0.3
    this.#paintDot(context, 4)
    context.globalAlpha = 1
    this.#paintDot(context, 3)
  }

  #paintDot(context: CanvasRenderingContext2D, radius: number): void {
    const { left, width } = this.#plot
    context.beginPath()
    // Stays at the right edge while the curve scrolls beneath it.
    context.arc(left + width, this.y(this.end), radius, 0, 2 * Math.PI)
    context.fill()
  }
}
