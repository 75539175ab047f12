import { useLayoutEffect, useRef } from 'react'

/** Takes the focus into a layer that becomes the top one, to where it was when it was covered. */
export function useFocusReturn(element: { current: HTMLElement | null }, active: boolean): void {
  const last = useRef<Element | null>(null)
  useLayoutEffect(() => {
    const section = element.current
    if (!active || !section) return
    const remember = () => {
      last.current = document.activeElement
    }
    const former = last.current
    const target = former instanceof HTMLElement && former.isConnected ? former : section
    if (section.contains(document.activeElement)) remember()
    else target.focus({ preventScroll: true })
    section.addEventListener('focusin', remember)
    return () => {
      section.removeEventListener('focusin', remember)
    }
  }, [element, active])
}
