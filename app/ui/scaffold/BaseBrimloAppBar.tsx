import { type ReactNode, useLayoutEffect, useRef } from 'react'
import styles from '#app/ui/scaffold/BaseBrimloAppBar.module.css'
import { headOffset } from '#app/ui/scaffold/headOffset.ts'
import { useSystemBars } from '#app/ui/scaffold/useSystemBars.ts'
import { useBrightness } from '#app/ui/theme/BrimloTheme.tsx'
import type { Brightness } from '#app/ui/theme/colorScheme.ts'

/** What all app bars share: three places in a row below the phone's status bar, and their ground. */
export function BaseBrimloAppBar(props: {
  leading?: ReactNode
  head: ReactNode
  tail?: ReactNode
  backgroundColor?: string
  /** Whether the head stands in the middle where it fits; else it follows on the leading view. */
  centerTitle: boolean
  /** `light` on dark ground; fits the theme by default. */
  foregroundBrightness?: Brightness
  showBottomBorder?: boolean
}) {
  const { leading, head, tail, backgroundColor, centerTitle, showBottomBorder } = props
  const ground = useBrightness()
  const { foregroundBrightness = ground === 'light' ? 'dark' : 'light' } = props
  useSystemBars({ icons: foregroundBrightness })

  const row = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const bar = row.current
    if (!bar || !centerTitle) return
    const place = () => {
      const [leading = 0, head = 0, tail = 0] = Array.from(bar.children, (slot) => slot.clientWidth)
      const offset = headOffset({ bar: bar.clientWidth, leading, head, tail })
      bar.style.setProperty('--shift', `${offset - leading}px`)
    }
    const observer = new ResizeObserver(place)
    for (const element of [bar, ...bar.children]) observer.observe(element)
    return () => {
      observer.disconnect()
      bar.style.removeProperty('--shift')
    }
  }, [centerTitle])
  return (
    <header
      className={styles.bar}
      style={{ background: backgroundColor }}
      data-border={showBottomBorder || undefined}
    >
      <div ref={row} className={styles.row}>
        <div className={styles.leading}>{leading}</div>
        <div className={styles.head}>{head}</div>
        <div className={styles.tail}>{tail}</div>
      </div>
    </header>
  )
}
