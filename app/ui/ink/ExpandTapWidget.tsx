import type { CSSProperties, ReactNode } from 'react'
import styles from '#app/ui/ink/ExpandTapWidget.module.css'
import { type TapOptions, tapTarget } from '#app/ui/ink/tapTarget.ts'

/** Lets a small control take taps in a margin around it, without taking more room. */
export function ExpandTapWidget(
  props: TapOptions & { onTap: () => void; tapPadding: number; children: ReactNode },
) {
  const { onTap, tapPadding, children, ...options } = props
  return (
    <span
      {...tapTarget(onTap, options)}
      className={styles.expanded}
      style={{ '--tapPadding': `${tapPadding}px` } as CSSProperties}
    >
      {children}
    </span>
  )
}
