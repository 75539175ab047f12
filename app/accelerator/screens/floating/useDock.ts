import { type RefObject, useEffect, useState } from 'react'
import { useLatest } from '#app/arch/useLatest.ts'
import { followFinger } from '#app/ui/gesture/fingers.ts'

interface Dock {
  readonly edge: 'left' | 'right'
  /** Distance from the top of the screen, as a CSS length. */
  readonly y: string
}

/** 1.3 times as far down as the middle of the room that the bubble has. */
const firstDock: Dock = {
  edge: 'right',
  y: '0.65 * (100cqh + var(--paddingTop) - var(--paddingBottom) - 12px)',
}

/** Less is a tap. */
const slop = 5

/** Lets a finger carry the bubble anywhere; let go, it docks at the nearer edge of the screen. */
export function useDock(
  element: RefObject<HTMLElement | null>,
  enabled: boolean,
): Dock & { readonly isDragged: boolean } {
  const [dock, setDock] = useState(firstDock)
  const [isDragged, setDragged] = useState(false)
  const mayDrag = useLatest(enabled)
  useEffect(() => {
    const bubble = element.current
    const screen = bubble?.offsetParent
    if (!bubble || !screen) return
    const down = (event: PointerEvent) => {
      const room = screen.getBoundingClientRect()
      const start = bubble.getBoundingClientRect()
      let place: { readonly x: number; readonly y: number } | undefined
      const end = () => {
        if (!place) return
        const isLeft = place.x + start.width / 2 < room.width / 2
        bubble.style.translate = ''
        setDragged(false)
        setDock({ edge: isLeft ? 'left' : 'right', y: `${place.y}px` })
      }
      followFinger(event, {
        wants: (dx, dy) => mayDrag.current && Math.hypot(dx, dy) >= slop,
        won() {
          place = { x: start.x - room.x, y: start.y - room.y }
          setDragged(true)
        },
        moved(dx, dy) {
          if (!place) return
          place = { x: start.x - room.x + dx, y: start.y - room.y + dy }
          bubble.style.translate = `${place.x}px ${place.y}px`
        },
        lifted: end,
        lost: end,
      })
    }
    bubble.addEventListener('pointerdown', down)
    return () => bubble.removeEventListener('pointerdown', down)
  }, [element, mayDrag])
  return { ...dock, isDragged }
}
