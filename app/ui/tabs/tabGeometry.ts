/** Where a tab lies in its row. */
export interface TabRect {
  readonly left: number
  readonly width: number
}

/** Tabs stand side by side from the left, each followed by its extra where there are extras. */
export function tabRects(widths: readonly number[], hasExtras: boolean): readonly TabRect[] {
  let left = 0
  const rects = widths.map((width) => {
    left += width
    return { left: left - width, width }
  })
  return hasExtras ? rects.filter((_, child) => child % 2 === 0) : rects
}

/** The indicator covers the current tab; between two tabs it slides and stretches. */
export function indicatorRect(tabs: readonly TabRect[], position: number): TabRect | undefined {
  const from = tabs[Math.floor(position)]
  const to = tabs[Math.ceil(position)]
  if (!from || !to) return undefined
  const blend = (a: number, b: number) => a + (b - a) * (position - Math.floor(position))
  return { left: blend(from.left, to.left), width: blend(from.width, to.width) }
}

/** How far a strip is scrolled to have a tab in its middle, or as near as its ends allow. */
export function centringOffset(tab: TabRect, viewport: number, content: number): number {
  const offset = tab.left + tab.width / 2 - viewport / 2
  return Math.max(0, Math.min(offset, content - viewport))
}

/** Whether a segment is divided from the one before: not where either of them is selected. */
export function showsDivider(index: number, position: number): boolean {
  return index >= 1 && (index - position > 1.5 || index < position - 0.5)
}
