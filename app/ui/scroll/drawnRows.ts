import { type RowId, RowSizes } from '#app/ui/scroll/RowSizes.ts'

/** How many rows are drawn before anybody knows how large they are. */
const firstRows = 12

/** The rows of a list that are drawn: from `first` until before `end`. */
export interface DrawnRows {
  readonly sizes: RowSizes
  readonly first: number
  readonly end: number
  /** How far the same rows stand from where they stood before the list changed. */
  readonly shift: number
}

export const noRows: DrawnRows = { sizes: new RowSizes([]), first: 0, end: 0, shift: 0 }

/** Keeps the same rows drawn in a list that has changed, wherever they are in it now. */
export function followRows({ sizes, first, end }: DrawnRows, ids: readonly RowId[]): DrawnRows {
  const next = new RowSizes(ids, sizes)
  const length = Math.max(firstRows, end - first)
  const draw = (start: number, shift: number) => {
    const from = Math.max(0, Math.min(start, ids.length - length))
    return { sizes: next, first: from, end: Math.min(ids.length, from + length), shift }
  }
  for (let index = first; index < end; index++) {
    const now = ids.indexOf(sizes.ids[index] as RowId)
    if (now >= 0) return draw(now - (index - first), next.startOf(now) - sizes.startOf(index))
  }
  return draw(first, 0)
}

/** Pages of a server can overlap, and no two rows may have the same id. */
export function uniqueIds(ids: readonly (RowId | undefined)[]): readonly RowId[] {
  const seen = new Set<RowId>()
  return ids.map((id, index) => {
    if (id === undefined || seen.has(id)) return `${id}#${index}`
    seen.add(id)
    return id
  })
}
