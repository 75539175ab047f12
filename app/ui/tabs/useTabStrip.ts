import { type RefObject, useLayoutEffect, useRef } from 'react'
import { useDrag } from '#app/ui/gesture/useDrag.ts'
import { centreTab } from '#app/ui/tabs/centreTab.ts'
import type { TabController } from '#app/ui/tabs/TabController.ts'
import { indicatorRect, type TabRect, tabRects } from '#app/ui/tabs/tabGeometry.ts'

/**
 * Keeps a strip of tabs in step with its controller. What moves is written to the strip as custom
 * properties, so that CSS places the indicator and blends the tabs, and React draws nothing.
 */
export function useTabStrip(
  strip: RefObject<HTMLElement | null>,
  options: { controller: TabController; count: number; hasExtras: boolean; isScrollable: boolean },
): void {
  const { controller, count, hasExtras, isScrollable } = options
  // biome-ignore lint/correctness/useExhaustiveDependencies: another number of tabs, other elements
  useLayoutEffect(() => {
    const node = strip.current
    if (!node) return
    const { position } = controller
    const cells = [...node.querySelectorAll('[data-cell]')]
    const widths = new Map<Element, number>()
    let tabs: readonly TabRect[] = []
    let centred: number | undefined

    const follow = () => {
      const at = position.value
      const indicator = indicatorRect(tabs, at)
      const focused = Math.ceil(at)
      const tab = tabs[focused]
      node.style.setProperty('--position', `${at}`)
      node.style.setProperty('--indicatorLeft', `${indicator?.left ?? 0}px`)
      node.style.setProperty('--indicatorWidth', `${indicator?.width ?? 0}px`)
      if (!isScrollable || !tab || focused === centred) return
      centred = focused
      centreTab(node, tab)
    }
    const observer = new ResizeObserver((changes) => {
      for (const { target, borderBoxSize } of changes) {
        widths.set(target, borderBoxSize[0]?.inlineSize ?? 0)
      }
      tabs = tabRects(
        cells.map((cell) => widths.get(cell) ?? 0),
        hasExtras,
      )
      follow()
    })
    for (const cell of cells) observer.observe(cell)
    follow()
    const unlisten = position.listen(follow)
    return () => {
      unlisten()
      observer.disconnect()
    }
  }, [strip, controller, count, hasExtras, isScrollable])

  // Fingers scroll the strip natively; this is for the mouse.
  const began = useRef(0)
  useDrag(strip, {
    axis: 'x',
    accepts(direction) {
      const { scrollLeft = 0, scrollWidth = 0, clientWidth = 0 } = strip.current ?? {}
      return (direction > 0 ? scrollLeft : scrollWidth - clientWidth - scrollLeft) > 1
    },
    start() {
      began.current = strip.current?.scrollLeft ?? 0
    },
    move(offset) {
      strip.current?.scrollTo({ left: began.current - offset })
    },
    end() {},
  })
}
