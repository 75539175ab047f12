import { underTestHarness } from '#app/arch/underTestHarness.ts'
import styles from '#app/ui/scroll/LoadingAnimation.module.css'

/** Three dots that darken in turn, for a list that loads more. */
export function LoadingAnimation() {
  return (
    <div
      className={styles.dots}
      role="progressbar"
      aria-label="加载中"
      data-runs={!underTestHarness || undefined}
    >
      <i />
      <i />
      <i />
    </div>
  )
}
