/*
 * Places a popup below its anchor, or above it when the room below is too small, and closes its
 * stack entry on a tap beside it. The position is written straight to the element's style before
 * the browser paints, so the popup isn't seen in a wrong place first.
 */
import { type ReactNode, useLayoutEffect, useRef } from 'react'
import { useEntry } from '#app/arch/stack/EntryContext.ts'
import { useValue } from '#app/arch/useValue.ts'
import styles from '#app/ui/overlay/BottomPopup.module.css'

const gap = 8

/** Grows out of its anchor, in the middle of the screen's width. */
export function BottomPopup({ anchor, children }: { anchor: DOMRect; children: ReactNode }) {
  const entry = useEntry()
  const phase = useValue(entry.phase)
  const element = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const popup = element.current
    const screen = popup?.parentElement?.getBoundingClientRect()
    if (!popup || !screen) return
    // `offsetHeight` ignores transforms, so scaling the popup wouldn't change the choice. An exact
    // fit stays below.
    const isAbove = popup.offsetHeight > screen.bottom - anchor.bottom - gap
    if (isAbove) popup.style.bottom = `${screen.bottom - anchor.top + gap}px`
    else popup.style.top = `${anchor.bottom - screen.top + gap}px`
    // A transform origin counts from the popup's own left edge, hence both subtractions.
    const middle = anchor.left + anchor.width / 2 - screen.left - popup.offsetLeft
    popup.style.transformOrigin = `${middle}px ${isAbove ? '100%' : '0'}`
  }, [anchor])
  return (
    <div className={styles.place} data-phase={phase}>
      <div
        className={styles.scrim}
        aria-hidden="true"
        // The second of two quick taps was meant for the anchor.
        onClick={({ detail }) => detail < 2 && entry.close()}
      />
      <div ref={element} className={styles.popup} role="dialog" aria-modal="true" aria-label="详情">
        {children}
      </div>
    </div>
  )
}
