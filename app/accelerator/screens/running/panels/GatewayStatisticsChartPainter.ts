import type { GatewayStatistics } from '#app/accelerator/engine/records/workerMessages.ts'
import { Plot } from '#app/accelerator/screens/running/panels/ChartLine.ts'
import { ChartSeries } from '#app/accelerator/screens/running/panels/ChartSeries.ts'
import { calculateAxisRange } from '#app/accelerator/screens/running/panels/calculateAxisRange.ts'

/** The parts of an axis that have a line and a label. */
const marks = [1, 0.75, 0.5, 0.25, 0]

interface Axis {
  readonly maximum: number
  readonly labels: readonly string[]
}

function makeAxis(maximum: number, unit: string): Axis {
  return { maximum, labels: marks.map((mark) => Math.trunc(maximum * mark) + unit) }
}

const lossAxis = makeAxis(100, '%')
const pingAxis = (highest: number) => makeAxis(calculateAxisRange(highest), 'ms')

/** Draws the window's packet loss against the left axis, and its latency against the right one. */
export class GatewayStatisticsChartPainter {
  readonly #context: CanvasRenderingContext2D
  readonly #plot = new Plot()
  readonly #loss = new ChartSeries(this.#plot, '#ffffff', 0.54)
  readonly #ping = new ChartSeries(this.#plot, '#c4c8cc', 0.5)
  #highestPing = 0
  #pingAxis = pingAxis(0)
  /** Has room for the value that is leaving, too. */
  #scrollingPingAxis = this.#pingAxis
  #grid = new Path2D()

  constructor(context: CanvasRenderingContext2D) {
    this.#context = context
  }

  /** Fits the drawing to its canvas, which is empty afterwards. */
  resize(): void {
    const context = this.#context
    const { canvas } = context
    const { clientWidth, clientHeight } = canvas
    canvas.width = clientWidth * devicePixelRatio
    canvas.height = clientHeight * devicePixelRatio
    context.scale(devicePixelRatio, devicePixelRatio)
    context.font = getComputedStyle(canvas).font
    context.textBaseline = 'middle'
    context.lineCap = 'round'
    context.lineJoin = 'round'
    this.#plot.resize(clientWidth, clientHeight)
    this.#loss.shade(context)
    this.#ping.shade(context)
    this.#grid = makeGrid(this.#plot)
  }

  /** Takes the window with its newest sample. */
  show(samples: readonly GatewayStatistics[]): void {
    this.#loss.values = samples.map((sample) => sample.latestSecondHopLoss ?? 0)
    this.#ping.values = samples.map((sample) => sample.latestSecondHopPing ?? 0)
    const highest = Math.max(0, ...this.#ping.values)
    this.#scrollingPingAxis = pingAxis(Math.max(highest, this.#highestPing))
    this.#pingAxis = pingAxis(highest)
    this.#highestPing = highest
  }

  /** `scrolled` is how far a full window has made its latest step, from 0 to 1. */
  paint(scrolled?: number): void {
    const context = this.#context
    const { left, top, width, height } = this.#plot
    context.clearRect(0, 0, context.canvas.width, context.canvas.height)
    if (this.#loss.values.length === 0) return

    const axis = (scrolled ?? 1) < 1 ? this.#scrollingPingAxis : this.#pingAxis
    this.#loss.scrolled = scrolled
    this.#ping.scrolled = scrolled
    this.#ping.maximum = axis.maximum
    this.#paintGrid(axis)

    context.save()
    context.beginPath()
    context.rect(left, top, width, height)
    context.clip()
    this.#loss.paint(context)
    this.#ping.paint(context)
    context.restore()
    this.#loss.paintEnd(context)
    this.#ping.paintEnd(context)
  }

  #paintGrid(pings: Axis): void {
    const context = this.#context
    const { left, width } = this.#plot
    context.strokeStyle = '#333333'
    context.lineWidth = 1 / devicePixelRatio
    context.stroke(this.#grid)
    context.fillStyle = '#666666'
    context.textAlign = 'right'
    this.#paintLabels(lossAxis, left - 8)
    context.textAlign = 'left'
    this.#paintLabels(pings, left + width + 8)
  }

  #paintLabels({ labels }: Axis, x: number): void {
    for (let index = 0; index < marks.length; index++) {
      this.#context.fillText(labels[index] ?? '', x, this.#plot.y(marks[index] ?? 0))
    }
  }
}

/** Dashes of 5 pixels, every 8 pixels; the last one ends with the line. */
function makeGrid(plot: Plot): Path2D {
  const grid = new Path2D()
  const right = plot.left + plot.width
  for (const mark of marks) {
    const y = plot.y(mark)
    for (let x = plot.left; x < right; x += 8) {
      grid.moveTo(x, y)
      grid.lineTo(x + 8 < right ? x + 5 : right, y)
    }
  }
  return grid
}
