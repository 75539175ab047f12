import { type RefObject, useEffect } from 'react'
import { useLatest } from '#app/arch/useLatest.ts'
import { followFinger, touchSlop } from '#app/ui/gesture/fingers.ts'

interface DragOptions {
  readonly axis: 'x' | 'y'
  /** How far the finger moves before the drag begins; 18 pixels by default. */
  readonly slop?: number
  /** Whether a drag in this direction finds something to do here; else a view around gets it. */
  accepts?(direction: 1 | -1): boolean
  start?(): void
  /** Pixels along the axis since the drag began. */
  move(offset: number): void
  /** Pixels a millisecond along the axis; 0 when the finger was taken away. */
  end(velocity: number): void
}

/**
 * Drags along one axis, by finger or mouse. The element needs the `touch-action` that leaves this
 * axis to it.
 */
export function useDrag(element: RefObject<HTMLElement | null>, options: DragOptions): void {
  const latest = useLatest(options)
  useEffect(() => {
    const node = element.current
    const down = (event: PointerEvent) => {
      const { axis, slop = touchSlop } = latest.current
      let began = 0
      let dragging = false
      const along = (x: number, y: number) => (axis === 'x' ? x : y)
      followFinger(event, {
        wants(dx, dy) {
          const offset = along(dx, dy)
          if (Math.abs(offset) <= slop || Math.abs(offset) < Math.abs(along(dy, dx))) return false
          began = Math.sign(offset) * slop
          return latest.current.accepts?.(offset > 0 ? 1 : -1) ?? true
        },
        won() {
          dragging = true
          latest.current.start?.()
        },
        moved(dx, dy) {
          if (dragging) latest.current.move(along(dx, dy) - began)
        },
        lifted(vx, vy) {
          if (dragging) latest.current.end(along(vx, vy))
        },
        lost() {
          if (dragging) latest.current.end(0)
        },
      })
    }
    node?.addEventListener('pointerdown', down)
    return () => node?.removeEventListener('pointerdown', down)
  }, [element, latest])
}
