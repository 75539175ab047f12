/** Pixels a millisecond from which on a drag counts as a flick. */
const flick = 0.2

/**
 * The pages that can be seen, wholly or in part. On the way from one page to another those between
 * the two only fly past: they aren't worth making.
 */
export function pagesInSight(
  position: number,
  viewportFraction: number,
  way: readonly number[] = [],
): readonly number[] {
  // How far from the middle a page has just left, in pages.
  const reach = (1 / viewportFraction + 1) / 2
  const isSeen = (page: number, from: number) => Math.abs(page - from) < reach
  const pages: number[] = []
  for (let page = Math.floor(position - reach) + 1; isSeen(page, position); page++) {
    if (way.length === 0 || way.some((end) => isSeen(page, end))) pages.push(page)
  }
  return pages
}

/** Where a drag ends: on the next page in the direction of a flick, else on the nearest. */
export function pageAfterDrag(position: number, velocity: number): number {
  if (velocity <= -flick) return Math.floor(position) + 1
  if (velocity >= flick) return Math.ceil(position) - 1
  return Math.round(position)
}
