import type { CSSProperties, ReactNode } from 'react'
import styles from '#app/ui/bars/BrimloBottomBarContainer.module.css'

/** The bar below a form or a detail page, clear of the phone's own. Without content it isn't there. */
export function BrimloBottomBarContainer(props: {
  children?: ReactNode
  /** Of the content alone. */
  height?: number
  showTopBorder: boolean
  padding?: CSSProperties['padding']
}) {
  const { children, height = 54, showTopBorder, padding } = props
  if (!children) return null
  return (
    <div className={styles.bar} data-border={showTopBorder || undefined}>
      <div style={{ height, padding }}>{children}</div>
    </div>
  )
}
