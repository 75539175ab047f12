import { type RefObject, useEffect, useRef } from 'react'
import { useEntry } from '#app/arch/stack/EntryContext.ts'
import { useDrag } from '#app/ui/gesture/useDrag.ts'
import { drawDown } from '#app/ui/sheet/drawDown.ts'

/** Pixels a millisecond from which on a drag counts as a flick. */
const flick = 0.5

/**
 * Lets a finger draw a sheet down, and the mask behind it fade. Past half its height, or by a flick,
 * it closes; else it springs back. A list inside is first scrolled to its top.
 */
export function useDragToClose(
  sheet: RefObject<HTMLElement | null>,
  mask: RefObject<HTMLElement | null>,
  enabled: boolean,
): void {
  const entry = useEntry()
  const touched = useRef<Element>(null)
  useEffect(() => {
    const node = sheet.current
    const touch = ({ target }: Event) => {
      touched.current = target as Element
    }
    // Also tells the styles whether a finger on a list scrolls it or draws the sheet.
    const scrolled = ({ target }: Event) => {
      const scroller = target as Element
      scroller.toggleAttribute('data-scrolled', scroller.scrollTop > 0)
    }
    node?.addEventListener('pointerdown', touch)
    node?.addEventListener('scroll', scrolled, { capture: true })
    return () => {
      node?.removeEventListener('pointerdown', touch)
      node?.removeEventListener('scroll', scrolled, { capture: true })
    }
  }, [sheet])

  const part = useRef(0)
  useDrag(sheet, {
    axis: 'y',
    accepts: (direction) =>
      enabled && direction > 0 && !touched.current?.closest('[data-scrolled]'),
    move(offset) {
      part.current = Math.max(0, offset / (sheet.current?.offsetHeight || 1))
      drawDown(sheet, mask, part.current)
    },
    end(velocity) {
      if (velocity > flick || (velocity > -flick && part.current > 0.5)) entry.close()
      drawDown(sheet, mask)
    },
  })
}
