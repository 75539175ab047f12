import { type RefObject, useLayoutEffect, useRef } from 'react'
import type { SlidingPanel } from '#app/accelerator/screens/running/panels/SlidingPanel.ts'
import { useDrag } from '#app/ui/gesture/useDrag.ts'

/** Pixels between closed and open. */
const way = 232
/** Pixels a millisecond from which on a drag counts as a flick. */
const flick = 0.4

/** Places an element where its panel stands, and lets a finger draw it up and down. */
export function usePanelSlide(element: RefObject<HTMLElement | null>, panel: SlidingPanel): void {
  const { position } = panel
  useLayoutEffect(() => {
    const place = () => {
      element.current?.style.setProperty('transform', `translateY(${(1 - position.value) * way}px)`)
      element.current?.toggleAttribute('data-closed', position.value === 0)
    }
    place()
    return position.listen(place)
  }, [element, position])

  const began = useRef(0)
  useDrag(element, {
    axis: 'y',
    accepts: (direction) => position.value !== (direction > 0 ? 0 : 1),
    start() {
      began.current = position.value
    },
    move: (offset) => panel.moveTo(began.current - offset / way),
    end(velocity) {
      const opens = Math.abs(velocity) > flick ? velocity < 0 : position.value > 0.5
      if (opens) panel.open()
      else panel.close()
    },
  })
}
