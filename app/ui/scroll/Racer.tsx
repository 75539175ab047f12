import { underTestHarness } from '#app/arch/underTestHarness.ts'
import styles from '#app/ui/scroll/Racer.module.css'

/** A gamepad with a face that races against the wind, 50 by 50. */
export function Racer({ mood }: { mood: 'racing' | 'home' | 'lost' }) {
  return (
    <svg
      className={styles.racer}
      width={50}
      height={50}
      viewBox="0 0 50 50"
      data-mood={mood}
      data-runs={!underTestHarness || undefined}
      aria-hidden="true"
    >
      <g className={styles.wind}>
        <path d="M4 17h9" />
        <path d="M1 26h8" />
        <path d="M5 35h7" />
      </g>
      <g className={styles.pad}>
        <path
          className={styles.body}
          d="M20 14h14c6 0 9 4 10 9l2 9c1 6-6 8-9 3l-2-3H19l-2 3c-3 5-10 3-9-3l2-9c1-5 4-9 10-9z"
        />
        <g className={styles.eyes}>
          <path d="M19 18v7M15.500 21.500h7" />
          <circle cx="35" cy="21.500" r="2.700" />
        </g>
        <path className={styles.mouth} d="M24 25.500c1.500 2 4.500 2 6 0" />
      </g>
    </svg>
  )
}
