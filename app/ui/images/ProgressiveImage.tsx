import type { CSSProperties, ReactNode } from 'react'
import { underTestHarness } from '#app/arch/underTestHarness.ts'
import styles from '#app/ui/images/ProgressiveImage.module.css'

/** Drawings that the style sheet changes with a value from 0 to 1. */
const drawings = {
  /** Silent at 0, with a stroke through it. */
  volume: (
    <g className={styles.volume}>
      <path d="M3.5 9.5h3L11 6v12l-4.5-3.5h-3z" fill="currentColor" />
      <path d="M14.5 9.2a4 4 0 0 1 0 5.6" />
      <path d="M17.3 6.4a8 8 0 0 1 0 11.2" />
      <path d="m15 9.5 5 5m0-5-5 5" />
    </g>
  ),
  sun: (
    <g className={styles.sun}>
      <circle cx="12" cy="12" r="4" fill="currentColor" />
      {Array.from({ length: 8 }, (_, ray) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rays are all alike
        <path key={ray} d="M12 5V2" pathLength="1" transform={`rotate(${ray * 45} 12 12)`} />
      ))}
    </g>
  ),
  loading: <circle className={styles.loading} cx="12" cy="12" r="9" pathLength="1" />,
  arrow: (
    <g className={styles.arrow}>
      <path d="m5 9 7-7 7 7" />
      <path d="m5 16 7-7 7 7" />
      <path d="m5 23 7-7 7 7" />
    </g>
  ),
} satisfies Record<string, ReactNode>

/**
 * A drawing that shows a value from 0 to 1. A new value is reached within `duration` milliseconds;
 * without a value the drawing runs through all of them in that time, again and again.
 */
export function ProgressiveImage(props: {
  drawing: keyof typeof drawings
  value?: number
  duration?: number
  size?: number
  color?: string
}) {
  const { drawing, value, duration = 0, size = 24, color } = props
  const progress = { '--drawn': value, '--duration': `${duration}ms` } as CSSProperties
  return (
    <svg
      className={styles.image}
      style={{ ...progress, color }}
      data-runs={(value === undefined && !underTestHarness) || undefined}
      width={size}
      height={size}
      viewBox="0 0 24 24"
      aria-hidden="true"
    >
      {drawings[drawing]}
    </svg>
  )
}
