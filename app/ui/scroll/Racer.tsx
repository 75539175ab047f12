/*
 * Draws one SVG whose eyes and mouth are picked by mood, while wind and body stay the same. The
 * mood and whether animation may run are handed to the stylesheet as data attributes; under the
 * test harness `data-runs` is left out. It is hidden from screen readers, so the view around it
 * must say the state in words.
 */
import { underTestHarness } from '#app/arch/underTestHarness.ts'
import styles from '#app/ui/scroll/Racer.module.css'

/**
 * `eye` is the left one. For `home` and `lost` it is drawn again 17 units to the right, so its
 * centre moves from x 19 to 36, where `racing` has a round button instead.
 */
const faces = {
  racing: { eye: 'M19 17.500v7M15.500 21h7', mouth: 'M25 25c1 1.500 4 1.500 5 0' },
  home: { eye: 'M16 22c1-3 5-3 6 0', mouth: 'M24 24c1 4 6 4 7 0' },
  lost: { eye: 'M16.500 18.500l5 5M21.500 18.500l-5 5', mouth: 'M25 27c1-1.500 4-1.500 5 0' },
}

/** A gamepad with a face that races against the wind: 50 by 50, for lists that refresh. */
export function Racer({ mood }: { mood: keyof typeof faces }) {
  const { eye, mouth } = faces[mood]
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
        <path d="M4 17h8" />
        <path d="M1 26h8" />
        <path d="M3 35h6" />
      </g>
      <g className={styles.pad}>
        <path
          className={styles.body}
          d="M20 13h15c6 0 9 4 10 9l2 9c1 7-6 8-9 3l-2-3H19l-2 3c-3 5-10 4-9-3l2-9c1-5 4-9 10-9z"
        />
        <g className={styles.face}>
          <path className={styles.eye} d={eye} />
          {mood === 'racing' ? (
            <circle className={styles.eye} cx="36" cy="21" r="1.500" />
          ) : (
            <path d={eye} transform="translate(17)" />
          )}
          <path d={mouth} />
        </g>
      </g>
    </svg>
  )
}
