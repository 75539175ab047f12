import { underTestHarness } from '#app/arch/underTestHarness.ts'
import styles from '#app/ui/buttons/FlowLight.module.css'

/** A rainbow that drifts along the lower edge of the box around it. */
export function FlowLight() {
  if (underTestHarness) return null
  return (
    <span className={styles.light} aria-hidden="true">
      <span className={styles.glow} />
    </span>
  )
}
