/*
 * Works out which rows of a list to draw from the scroll position and the sizes measured so far.
 * Scrolling and measuring both end in `update`, which stores a new range; a changed list goes
 * through `followRows` during render, so old indices never meet new ids. The list also registers
 * with the controller, so that rows can be found by id even when they are not drawn.
 */
import {
  type RefCallback,
  type RefObject,
  useCallback,
  useLayoutEffect,
  useMemo,
  useState,
} from 'react'
import { useLatest } from '#app/arch/useLatest.ts'
import { type DrawnRows, followRows, noRows } from '#app/ui/scroll/drawnRows.ts'
import type { RowId } from '#app/ui/scroll/RowSizes.ts'
import { useScroller } from '#app/ui/scroll/Scroller.tsx'

/**
 * Says which rows of a list to draw: those in view, and as many again before and after them. Each
 * drawn row needs `measure` as its `ref`, and its `aria-posinset`.
 */
export function useDrawnRows(
  list: RefObject<HTMLElement | null>,
  ids: readonly RowId[],
  growsAtStart: boolean,
): DrawnRows & { measure: RefCallback<Element> } {
  const { controller, axis } = useScroller()
  const [last, setLast] = useState(noRows)
  // Compared by identity: a caller has to keep the same array while the ids are the same, or each
  // render builds new sizes.
  const drawn = useMemo(() => (last.sizes.ids === ids ? last : followRows(last, ids)), [last, ids])
  const latest = useLatest({ drawn, axis })

  const update = useCallback(() => {
    const { drawn } = latest.current
    const { viewport, offset } = controller
    if (!list.current || viewport === 0) return
    // With a view of 900, the list at 200 and an offset of 2000, this is 1800, and rows from 900
    // to 3600 are drawn.
    const start = offset - controller.offsetOf(list.current)
    const { first, end } = drawn.sizes.between(start - viewport, start + 2 * viewport)
    // The same object lets React skip the render. A new range keeps `sizes` and `shift`, so
    // scrolling does not apply the shift again below.
    setLast(first === drawn.first && end === drawn.end ? drawn : { ...drawn, first, end })
  }, [controller, latest, list])
  useLayoutEffect(() => controller.listen(update), [controller, update])

  const { sizes, shift } = drawn
  useLayoutEffect(() => {
    // Further down the browser itself keeps what is read in its place.
    if (growsAtStart && controller.offset <= 0) controller.moveBy(shift)
    const entry = {
      count: sizes.ids.length,
      find(id: RowId) {
        const index = sizes.ids.indexOf(id)
        if (index < 0 || !list.current) return undefined
        const start = sizes.startOf(index)
        const size = sizes.startOf(index + 1) - start
        return { start: controller.offsetOf(list.current) + start, size }
      },
    }
    controller.lists.add(entry)
    controller.changed()
    return () => {
      controller.lists.delete(entry)
    }
  }, [controller, list, sizes, shift, growsAtStart])

  const [observer] = useState(
    () =>
      new ResizeObserver((changes) => {
        const { drawn, axis } = latest.current
        for (const { target, borderBoxSize } of changes) {
          const { inlineSize = 0, blockSize = 0 } = borderBoxSize[0] ?? {}
          // Without `aria-posinset` the index is -1, and the row is skipped.
          const id = drawn.sizes.ids[Number(target.ariaPosInSet) - 1]
          // A hidden part of a page says nothing of its rows.
          if (id === undefined || !(inlineSize || blockSize)) continue
          drawn.sizes.measured(id, axis === 'x' ? inlineSize : blockSize)
        }
        // Once for the whole batch, as new sizes move the rows after them.
        update()
      }),
  )
  // Must stay the same function, or React would detach and observe every row again at each render.
  const measure = useCallback(
    (row: Element | null) => {
      if (!row) return
      observer.observe(row)
      return () => observer.unobserve(row)
    },
    [observer],
  )
  return { ...drawn, measure }
}
