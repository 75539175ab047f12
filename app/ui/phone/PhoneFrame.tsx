import type { CSSProperties, ReactNode } from 'react'
import { useValue } from '#app/arch/useValue.ts'
import styles from '#app/ui/phone/PhoneFrame.module.css'
import {
  screenMetrics,
  superPaddingBottom,
  superViewPaddingBottom,
} from '#app/ui/phone/screenMetrics.ts'

/** The phone's screen: the whole window, or a phone's measure of a larger one. */
export function PhoneFrame({ children }: { children: ReactNode }) {
  const metrics = useValue(screenMetrics)
  const room = {
    '--paddingTop': `${metrics.padding.top}px`,
    '--paddingBottom': `${metrics.padding.bottom}px`,
    '--keyboard': `${metrics.viewInsets.bottom}px`,
    '--superViewPaddingBottom': `${superViewPaddingBottom(metrics)}px`,
    '--superPaddingBottom': `${superPaddingBottom(metrics)}px`,
  } as CSSProperties
  return (
    <div className={styles.phone} style={room}>
      {children}
    </div>
  )
}
