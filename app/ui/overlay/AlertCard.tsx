/*
 * Wraps the content of an alert in a card whose background and dark look come from the theme,
 * while the caller decides the padding.
 */
import type { CSSProperties, ReactNode } from 'react'
import styles from '#app/ui/overlay/AlertCard.module.css'
import { useTheme } from '#app/ui/theme/BrimloTheme.tsx'

/** The translucent card of all alerts. */
export function AlertCard(props: { padding: CSSProperties['padding']; children: ReactNode }) {
  const { padding, children } = props
  const { background, isDark } = useTheme(({ alertTheme, colorScheme }) => ({
    background: alertTheme.backgroundColor,
    isDark: colorScheme.brightness === 'dark',
  }))
  // React would write `false` into a data attribute as text, so `undefined` is what leaves it out.
  return (
    <div className={styles.card} data-dark={isDark || undefined} style={{ background, padding }}>
      {children}
    </div>
  )
}
