import { type RefObject, useEffect } from 'react'
import { useLatest } from '#app/arch/useLatest.ts'

/** How far a wheel or two fingers on a touchpad move before a page turns, in pixels. */
const threshold = 30
/** Events of one swipe follow each other faster than this, in milliseconds. */
const pause = 100

interface Turns {
  accepts(direction: 1 | -1): boolean
  turn(direction: 1 | -1): void
}

/** Turns one page for each sideways swipe of the wheel or touchpad: 1 for the next page. */
export function useHorizontalWheel(element: RefObject<HTMLElement | null>, turns: Turns): void {
  const latest = useLatest(turns)
  useEffect(() => {
    const node = element.current
    let way = 0
    let turned = false
    let timer: ReturnType<typeof setTimeout> | undefined
    const rest = () => {
      way = 0
      turned = false
    }
    const wheel = (event: WheelEvent) => {
      const { deltaX, deltaY, defaultPrevented } = event
      const direction = deltaX > 0 ? 1 : -1
      if (defaultPrevented || Math.abs(deltaX) <= Math.abs(deltaY)) return
      if (!turned && (!latest.current.accepts(direction) || scrollsInside(event))) return
      event.preventDefault()
      clearTimeout(timer)
      timer = setTimeout(rest, pause)
      way += deltaX
      if (turned || Math.abs(way) < threshold) return
      turned = true
      latest.current.turn(direction)
    }
    node?.addEventListener('wheel', wheel, { passive: false })
    return () => {
      clearTimeout(timer)
      node?.removeEventListener('wheel', wheel)
    }
  }, [element, latest])
}

/** Whether something between the pointer and the page view can scroll this way itself. */
function scrollsInside({ target, currentTarget, deltaX }: WheelEvent): boolean {
  for (let node = target; node instanceof Element && node !== currentTarget; ) {
    const room =
      deltaX > 0 ? node.scrollWidth - node.clientWidth - node.scrollLeft : node.scrollLeft
    if (room >= 1 && /auto|scroll/.test(getComputedStyle(node).overflowX)) return true
    node = node.parentElement
  }
  return false
}
