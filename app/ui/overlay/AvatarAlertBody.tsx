/*
 * Puts an optional title, the content, the buttons and the avatar into an AlertCard. It passes no
 * cancel text and no action to AlertButtons, so without a confirm text there are no buttons, and a
 * press on the confirm button just calls `onClose`.
 */
import type { ReactNode } from 'react'
import { AlertButtons } from '#app/ui/overlay/AlertButtons.tsx'
import { AlertCard } from '#app/ui/overlay/AlertCard.tsx'
import styles from '#app/ui/overlay/AvatarAlertBody.module.css'
import type { CloseAlert } from '#app/ui/overlay/BrimloAlertBody.tsx'

/** The card of an alert with a round avatar on its upper edge. */
export function AvatarAlertBody(props: {
  avatar: ReactNode
  title?: string | undefined
  confirmText?: string | undefined
  padding?: string | undefined
  onClose: CloseAlert
  children: ReactNode
}) {
  const { avatar, title, confirmText, padding = '41px 14px 0', onClose, children } = props
  return (
    <AlertCard padding={padding}>
      {title && <h2 className={styles.title}>{title}</h2>}
      {children}
      <AlertButtons confirmText={confirmText} onClose={onClose} padding="20px 0 14px" />
      <div className={styles.avatar}>{avatar}</div>
    </AlertCard>
  )
}
