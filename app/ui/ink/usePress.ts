import { type RefObject, useEffect, useState } from 'react'
import { useLatest } from '#app/arch/useLatest.ts'
import { followFinger, touchSlop } from '#app/ui/gesture/fingers.ts'

export interface Point {
  readonly x: number
  readonly y: number
}

export interface LongPress {
  /**
   * Called once a finger has rested for half a second, with its place in the window; also for the
   * right mouse button and the menu key.
   */
  onLongPress?: (at: Point) => void
  /** Called when the finger leaves after a long press. */
  onLongPressUp?: () => void
}

const longPressTime = 500
/** How long a tap can still be seen after it. */
const afterglow = 50

/** Whether a finger rests on an element: not when it strays, scrolls, drags or presses for long. */
export function usePress(element: RefObject<HTMLElement | null>, options: LongPress): boolean {
  const [pressed, setPressed] = useState(false)
  const latest = useLatest(options)

  useEffect(() => {
    const node = element.current
    let following = false
    let hold: ReturnType<typeof setTimeout> | undefined
    let release: ReturnType<typeof setTimeout> | undefined
    const show = (value: boolean) => {
      clearTimeout(release)
      setPressed(value)
    }

    const down = (event: PointerEvent) => {
      if (following || event.button !== 0) return
      following = true
      show(true)
      let long = false
      const end = () => {
        following = false
        clearTimeout(hold)
        if (long) latest.current.onLongPressUp?.()
      }
      hold = setTimeout(() => {
        if (!latest.current.onLongPress) return
        long = true
        // Asks all who follow this finger anew, now that it is wanted here.
        dispatchEvent(new PointerEvent('pointermove', event))
      }, longPressTime)
      followFinger(event, {
        wants: () => long,
        won() {
          try {
            latest.current.onLongPress?.({ x: event.clientX, y: event.clientY })
          } finally {
            show(false)
          }
        },
        moved(dx, dy) {
          if (long || Math.hypot(dx, dy) <= touchSlop) return
          clearTimeout(hold)
          show(false)
        },
        lifted() {
          release = setTimeout(show, afterglow, false)
          end()
        },
        lost() {
          show(false)
          end()
        },
      })
    }

    const menu = (event: MouseEvent) => {
      const { onLongPress, onLongPressUp } = latest.current
      if (!onLongPress || event.defaultPrevented) return
      event.preventDefault()
      // A finger that rests asks for a menu too, but has been heard above.
      if ((event as PointerEvent).pointerType === 'touch') return
      onLongPress({ x: event.clientX, y: event.clientY })
      onLongPressUp?.()
    }

    // Native, as drags listen: whoever lies further out is asked later.
    node?.addEventListener('pointerdown', down)
    node?.addEventListener('contextmenu', menu)
    return () => {
      clearTimeout(hold)
      clearTimeout(release)
      node?.removeEventListener('pointerdown', down)
      node?.removeEventListener('contextmenu', menu)
    }
  }, [element, latest])
  return pressed
}
