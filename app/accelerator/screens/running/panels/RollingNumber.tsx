import type { CSSProperties } from 'react'
import styles from '#app/accelerator/screens/running/panels/RollingNumber.module.css'

/** A whole number whose digits roll to the next one. */
export function RollingNumber({ value }: { value: number }) {
  const digits = [...String(value)]
  return (
    <span className={styles.number} role="img" aria-label={String(value)}>
      {digits.map((digit, index) => {
        // Counted from the end, so that ones stay ones when a number grows longer.
        const place = digits.length - index
        return digit === '-' ? (
          '-'
        ) : (
          <span
            key={place}
            className={styles.digit}
            style={{ '--digit': digit } as CSSProperties}
          />
        )
      })}
    </span>
  )
}
