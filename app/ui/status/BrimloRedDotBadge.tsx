import type { ReactNode } from 'react'
import styles from '#app/ui/status/BrimloRedDotBadge.module.css'

/** Marks a view with a red dot near its upper right corner: something in there is new. */
export function BrimloRedDotBadge(props: { showDot: boolean; children: ReactNode }) {
  return (
    <span className={styles.badge}>
      {props.children}
      {props.showDot && <span className={styles.dot} role="img" aria-label="有新内容" />}
    </span>
  )
}
