import { type CSSProperties, type ReactNode, useLayoutEffect } from 'react'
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
  const isTurned = metrics.orientation !== 'portraitUp'
  useLayoutEffect(() => turnWindow(isTurned), [isTurned])
  const room = {
    '--paddingTop': `${metrics.padding.top}px`,
    '--paddingBottom': `${metrics.padding.bottom}px`,
    '--keyboard': `${metrics.viewInsets.bottom}px`,
    '--superViewPaddingBottom': `${superViewPaddingBottom(metrics)}px`,
    '--superPaddingBottom': `${superPaddingBottom(metrics)}px`,
  } as CSSProperties
  return (
    <div className={`${styles.phone} ${isTurned ? styles.turned : ''}`} style={room}>
      {children}
    </div>
  )
}

/** A window of a phone's size turns with the phone. A tab can't, so the frame turns inside it. */
function turnWindow(isTurned: boolean): void {
  const { outerWidth, outerHeight } = window
  const isWide = outerWidth > outerHeight
  if (isWide === isTurned || Math.min(outerWidth, outerHeight) >= 600) return
  resizeTo(outerHeight, outerWidth)
}
