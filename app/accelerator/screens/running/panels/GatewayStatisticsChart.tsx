import { useEffect, useRef, useState } from 'react'
import type { GatewayStatistics } from '#app/accelerator/engine/records/workerMessages.ts'
import styles from '#app/accelerator/screens/running/panels/GatewayStatisticsChart.module.css'
import { GatewayStatisticsChartPainter } from '#app/accelerator/screens/running/panels/GatewayStatisticsChartPainter.ts'
import type { EventStream } from '#app/arch/EventStream.ts'

const sampleCount = 8

/** The last seconds of the line: a full window moves on by a step with every new sample. */
export function GatewayStatisticsChart(props: {
  samples: EventStream<GatewayStatistics>
  /** What came before the chart was there, the oldest first. */
  initialSamples: readonly GatewayStatistics[]
}) {
  const { samples } = props
  const [initialSamples] = useState(props.initialSamples)
  const chart = useRef<HTMLCanvasElement>(null)
  useEffect(() => {
    const canvas = chart.current
    const context = canvas?.getContext('2d')
    if (!canvas || !context) return

    const painter = new GatewayStatisticsChartPainter(context)
    let shown = initialSamples.slice(-sampleCount)
    painter.show(shown)

    let step: Animation | undefined
    let frame = 0
    const paint = () => {
      cancelAnimationFrame(frame)
      if (shown.length < sampleCount) return painter.paint()
      // Between two steps the last one is done, so that the next begins where it ended.
      const scrolled = step?.effect?.getComputedTiming().progress ?? 1
      painter.paint(scrolled)
      if (scrolled < 1) frame = requestAnimationFrame(paint)
    }
    const resize = new ResizeObserver(() => {
      painter.resize()
      paint()
    })
    resize.observe(canvas)
    const stop = samples.listen((sample) => {
      const isFull = shown.length === sampleCount
      shown = [...shown, sample].slice(-sampleCount)
      painter.show(shown)
      if (isFull && canvas.checkVisibility({ visibilityProperty: true })) {
        step = canvas.animate(null, { duration: 300, easing: 'ease-in-out' })
      }
      paint()
    })
    return () => {
      stop()
      resize.disconnect()
      cancelAnimationFrame(frame)
    }
  }, [samples, initialSamples])
  return <canvas ref={chart} className={styles.chart} role="img" aria-label="丢包率和线路延迟" />
}
