/*
 * Draws progress as an SVG, either a ring whose dash is as long as the value or a wheel of eight
 * spokes that ignores it.
 */
import { underTestHarness } from '#app/arch/underTestHarness.ts'
import styles from '#app/ui/status/BrimloCircularProgressIndicator.module.css'

/**
 * From 0 to 0.875, used for angle and opacity: 0.5 stands at 180 degrees with an opacity of 0.6.
 */
const spokes = Array.from({ length: 8 }, (_, spoke) => spoke / 8)

/** A ring that fills, or turns as long as nobody knows how far it is; or a wheel of spokes. */
export function BrimloCircularProgressIndicator(props: {
  variant?: 'standard' | 'iosLike'
  size?: number
  strokeWidth?: number
  /** 0 to 1. */
  value?: number
}) {
  const { variant = 'standard', size = 47, strokeWidth = 2.5, value } = props
  const wheel = variant === 'iosLike'
  // A ring with a known value stands still, and under the test harness nothing turns.
  const turns = (wheel || value === undefined) && !underTestHarness
  // Half the stroke lies outside the radius: 47 and 2.5 give 22.25, and 1.25 more just reaches the
  // edge at 23.5.
  const radius = (size - strokeWidth) / 2
  const ring = { cx: size / 2, cy: size / 2, r: radius, strokeWidth }
  return (
    <svg
      className={styles.progress}
      width={size}
      height={size}
      viewBox={wheel ? '-10 -10 20 20' : `0 0 ${size} ${size}`}
      data-turns={turns ? variant : undefined}
      role="progressbar"
      aria-label="加载中"
      aria-valuenow={wheel || value === undefined ? undefined : Math.round(value * 100)}
    >
      {wheel ? (
        spokes.map((part) => (
          <path
            key={part}
            d="M0-9v4"
            strokeWidth={2}
            transform={`rotate(${part * 360})`}
            opacity={0.2 + part * 0.8}
          />
        ))
      ) : (
        <>
          <circle {...ring} className={styles.track} />
          <circle {...ring} pathLength={1} strokeDasharray={`${value ?? 0.25} 1`} />
        </>
      )}
    </svg>
  )
}
