import {
  type CSSProperties,
  memo,
  type ReactNode,
  useCallback,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import { ErrorBoundary } from '#app/arch/ErrorBoundary.tsx'
import { useLatest } from '#app/arch/useLatest.ts'
import { followRows, noRows, uniqueIds } from '#app/ui/scroll/drawnRows.ts'
import styles from '#app/ui/scroll/Rows.module.css'
import type { Axis } from '#app/ui/scroll/ScrollController.ts'
import { useScroller } from '#app/ui/scroll/Scroller.tsx'
import { RowMemory } from '#app/ui/scroll/useRowState.ts'

interface RowsProps<T> {
  readonly items: readonly T[]
  readonly id: (item: T) => string | number | undefined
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
  const { controller, axis } = useScroller()
  const list = useRef<HTMLUListElement>(null)
  const [memories] = useState(() => new Map<string, Map<string, unknown>>())

  // biome-ignore lint/correctness/useExhaustiveDependencies: an item keeps its id
  const ids = useMemo(() => uniqueIds(items.map(props.id)), [items])
  const [last, setLast] = useState(noRows)
  const drawn = useMemo(() => (last.sizes.ids === ids ? last : followRows(last, ids)), [last, ids])
  const latest = useLatest({ drawn, axis })

  const update = useCallback(() => {
    const node = list.current
    const { viewport, offset } = controller
    if (!node || viewport === 0) return
    const { drawn } = latest.current
    const start = offset - controller.offsetOf(node)
    const { first, end } = drawn.sizes.between(start - viewport, start + 2 * viewport)
    setLast(first === drawn.first && end === drawn.end ? drawn : { ...drawn, first, end })
  }, [controller, latest])

  useLayoutEffect(() => controller.listen(update), [controller, update])
  const { sizes, first, end, shift } = drawn
  useLayoutEffect(() => {
    const node = list.current as HTMLUListElement
    // Further down the browser does it.
    if (growsAtStart && controller.offset <= 0) controller.moveBy(shift)
    const entry = {
      count: sizes.ids.length,
      find(id: string) {
        const index = sizes.ids.indexOf(id)
        if (index < 0) return undefined
        const start = sizes.startOf(index)
        return { start: controller.offsetOf(node) + start, size: sizes.startOf(index + 1) - start }
      },
    }
    controller.lists.add(entry)
    controller.changed()
    return () => {
      controller.lists.delete(entry)
    }
  }, [controller, sizes, shift, growsAtStart])

  const [observer] = useState(
    () =>
      new ResizeObserver((changes) => {
        const { drawn, axis } = latest.current
        drawn.sizes.measured(changes.flatMap((change) => measure(change, axis)))
        update()
      }),
  )
  const observe = useCallback(
    (node: HTMLLIElement) => {
      observer.observe(node)
      return () => observer.unobserve(node)
    },
    [observer],
  )
  const memoryOf = (id: string) => {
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
          ref={observe}
          className={styles.row}
          aria-posinset={first + place + 1}
          aria-setsize={ids.length}
          data-row={id}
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
const Row = memo(function Row<T>(props: {
  item: T
  index: number
  row: (item: T, index: number) => ReactNode
  divider: ReactNode
}) {
  const view = props.row(props.item, props.index)
  if (view === null || view === undefined) return null
  return (
    <>
      {props.index > 0 && props.divider}
      {view}
    </>
  )
}) as <T>(props: {
  item: T
  index: number
  row: (item: T, index: number) => ReactNode
  divider: ReactNode
}) => ReactNode

function measure({ target, borderBoxSize }: ResizeObserverEntry, axis: Axis) {
  const { inlineSize = 0, blockSize = 0 } = borderBoxSize[0] ?? {}
  // Nothing can be said of rows in a hidden part of the page.
  if (!inlineSize && !blockSize) return []
  const { row = '' } = (target as HTMLElement).dataset
  return [[row, axis === 'x' ? inlineSize : blockSize] as const]
}
