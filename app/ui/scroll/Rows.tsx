import { type CSSProperties, memo, type ReactNode, useMemo, useRef, useState } from 'react'
import { ErrorBoundary } from '#app/arch/ErrorBoundary.tsx'
import { uniqueIds } from '#app/ui/scroll/drawnRows.ts'
import type { RowId } from '#app/ui/scroll/RowSizes.ts'
import styles from '#app/ui/scroll/Rows.module.css'
import { useScroller } from '#app/ui/scroll/Scroller.tsx'
import { useDrawnRows } from '#app/ui/scroll/useDrawnRows.ts'
import { RowMemory } from '#app/ui/scroll/useRowState.ts'

interface RowsProps<T> {
  readonly items: readonly T[]
  readonly id: (item: T) => RowId | undefined
  readonly row: (item: T, index: number) => ReactNode
  /** Stands between two rows. */
  readonly divider?: ReactNode
  /** Pixels between two rows. */
  readonly gap?: number
  /**
   * For lists whose older rows are added in front: what is read stays in view even at the very start
   * of the content, where new rows would be shown at once.
   */
  readonly growsAtStart?: boolean
}

/**
 * A list inside a scroller. However long it is, only the rows around the view are drawn; they may
 * have any size and change it. A row that fails draws nothing.
 */
export function Rows<T>(props: RowsProps<T>) {
  const { items, row, divider, gap = 0, growsAtStart = false } = props
  const { axis } = useScroller()
  const list = useRef<HTMLUListElement>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: an item keeps its id
  const ids = useMemo(() => uniqueIds(items.map(props.id)), [items])
  const { sizes, first, end, measure } = useDrawnRows(list, ids, growsAtStart)
  const [memories] = useState(() => new Map<RowId, Map<string, unknown>>())
  const memoryOf = (id: RowId) => {
    const memory = memories.get(id) ?? new Map<string, unknown>()
    memories.set(id, memory)
    return memory
  }
  const room = (size: number) => (
    <li
      className={styles.room}
      aria-hidden="true"
      style={{ [axis === 'x' ? 'width' : 'height']: size }}
    />
  )
  return (
    <ul
      ref={list}
      className={styles.rows}
      data-axis={axis}
      style={{ '--gap': `${gap}px` } as CSSProperties}
    >
      {room(sizes.startOf(first))}
      {ids.slice(first, end).map((id, place) => (
        <li
          key={id}
          ref={measure}
          className={styles.row}
          aria-posinset={first + place + 1}
          aria-setsize={ids.length}
        >
          <ErrorBoundary>
            <RowMemory value={memoryOf(id)}>
              <Row
                item={items[first + place] as T}
                index={first + place}
                row={row}
                divider={divider}
              />
            </RowMemory>
          </ErrorBoundary>
        </li>
      ))}
      {room(sizes.startOf(ids.length) - sizes.startOf(end))}
    </ul>
  )
}

/** Isn't drawn anew when other rows come and go. */
const Row = memo(RowView) as typeof RowView

function RowView<T>(props: Pick<RowsProps<T>, 'row' | 'divider'> & { item: T; index: number }) {
  const view = props.row(props.item, props.index)
  if (view === null || view === undefined) return null
  return (
    <>
      {props.index > 0 && props.divider}
      {view}
    </>
  )
}
