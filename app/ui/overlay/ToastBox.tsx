import type { ReactNode } from 'react'
import styles from '#app/ui/overlay/ToastBox.module.css'

/** The dark box of all short notices: an icon above a text, or one of them. */
export function ToastBox(props: {
  icon?: ReactNode
  /** How far above the bottom of the screen it stands; else it stands in the middle. */
  bottom?: string
  children?: string | undefined
}) {
  const { icon, bottom, children } = props
  return (
    <div
      className={styles.box}
      style={bottom ? { alignSelf: 'end', marginBottom: bottom } : undefined}
      data-icon={icon !== undefined || undefined}
    >
      {icon}
      {children && <span>{children}</span>}
    </div>
  )
}
