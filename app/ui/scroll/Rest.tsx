import type { ReactNode } from 'react'
import styles from '#app/ui/scroll/Scroller.module.css'

/** Fills what the other sections leave of the view, for what says that a list loads or is empty. */
export function Rest({ children }: { children: ReactNode }) {
  return <div className={styles.rest}>{children}</div>
}
