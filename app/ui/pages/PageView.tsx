import {
  type CSSProperties,
  memo,
  type ReactNode,
  type RefObject,
  useCallback,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { useValue } from '#app/arch/useValue.ts'
import { touchSlop } from '#app/ui/gesture/fingers.ts'
import { useDrag } from '#app/ui/gesture/useDrag.ts'
import { easeOut } from '#app/ui/motion/curves.ts'
import { KeepAliveContext } from '#app/ui/pages/KeepAliveWrapper.tsx'
import type { PageController } from '#app/ui/pages/PageController.ts'
import styles from '#app/ui/pages/PageView.module.css'
import { pageAfterDrag, pagesInSight } from '#app/ui/pages/pageTurns.ts'
import { RestingPart } from '#app/ui/pages/RestingPart.tsx'
import { useHorizontalWheel } from '#app/ui/pages/useHorizontalWheel.ts'
import { usePosition } from '#app/ui/pages/usePosition.ts'

interface PageViewProps {
  readonly controller: PageController
  /** How many pages there are; may be `Infinity`. */
  readonly count: number
  readonly build: (index: number) => ReactNode
  /** Waits for a longer drag, so that what lies in the pages wins more often. */
  readonly gestureSensitive?: boolean
  /** Whether fingers turn the pages; else only the controller does. */
  readonly swipes?: boolean
  /** Makes the neighbours of the current page before they are seen. */
  readonly buildsAhead?: boolean
}

/**
 * Pages side by side that follow the finger. A page is made when it comes into sight and dropped
 * when it has left, unless a `KeepAliveWrapper` inside keeps it.
 */
export function PageView(props: PageViewProps) {
  const { controller, count, build, swipes = true, buildsAhead = false } = props
  const { position, viewportFraction } = controller
  const view = useRef<HTMLDivElement>(null)
  const seen = usePosition(position, (at) => pagesInSight(at, viewportFraction, controller.way))
  const [kept, setKept] = useState<readonly number[]>([])
  const ahead = buildsAhead ? seen.flatMap((index) => [index - 1, index + 1]) : []

  // Pages often come from the provider, later or fewer than the controller was told.
  useLayoutEffect(() => {
    const end = Math.max(0, Math.min(position.value, count - 1))
    if (count > 0 && position.value !== end) controller.jumpTo(end)
  })
  useTurns(view, props)

  const keep = useCallback((index: number) => {
    setKept((all) => [...all, index])
    return () => setKept((all) => all.toSpliced(all.indexOf(index), 1))
  }, [])
  return (
    <div
      ref={view}
      className={styles.view}
      data-swipes={swipes || undefined}
      style={{ '--pageWidth': `${viewportFraction * 100}%` } as CSSProperties}
    >
      {[...new Set([...seen, ...ahead, ...kept])]
        .filter((index) => index >= 0 && index < count)
        .sort((a, b) => a - b)
        .map((index) => (
          <Page
            key={index}
            index={index}
            controller={controller}
            build={build}
            resting={!seen.includes(index)}
            keep={keep}
          />
        ))}
    </div>
  )
}

function Page(props: {
  index: number
  controller: PageController
  build: PageViewProps['build']
  resting: boolean
  keep: (index: number) => () => void
}) {
  const { index, controller, build, resting, keep } = props
  const tabs = useValue(controller.tabs)
  const page = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const { position } = controller
    const place = () => {
      const shift = (index - position.value) * 100
      page.current?.style.setProperty('transform', `translateX(${shift}%)`)
    }
    place()
    return resting ? undefined : position.listen(place)
  }, [controller, index, resting])
  return (
    <RestingPart
      ref={page}
      className={styles.page}
      resting={resting}
      role={tabs && 'tabpanel'}
      aria-labelledby={tabs && `${tabs}${index}`}
    >
      <KeepAliveContext value={useCallback(() => keep(index), [keep, index])}>
        <Content build={build} index={index} />
      </KeepAliveContext>
    </RestingPart>
  )
}

/** Isn't drawn anew when pages only come and go. */
const Content = memo(function Content(props: Pick<PageViewProps, 'build'> & { index: number }) {
  return props.build(props.index)
})

/** Turns the pages by finger, mouse, wheel and touchpad. */
function useTurns(view: RefObject<HTMLDivElement | null>, props: PageViewProps): void {
  const { controller, count, gestureSensitive = false, swipes = true } = props
  const { position, viewportFraction } = controller
  const began = useRef(0)
  const within = (page: number) => Math.max(0, Math.min(page, count - 1))
  const hasPage = (direction: 1 | -1) =>
    swipes && within(position.value + direction) !== position.value
  useDrag(view, {
    axis: 'x',
    slop: gestureSensitive ? 2 * touchSlop : touchSlop,
    accepts: (direction) => hasPage(direction > 0 ? -1 : 1),
    start() {
      began.current = position.value
    },
    move(offset) {
      const pageWidth = (view.current?.clientWidth ?? 1) * viewportFraction
      controller.jumpTo(within(began.current - offset / pageWidth))
    },
    end(velocity) {
      const page = within(pageAfterDrag(position.value, velocity))
      controller.animateTo(page, { duration: 250, curve: easeOut })
    },
  })
  useHorizontalWheel(view, {
    accepts: hasPage,
    turn: (direction) => controller.animateTo(within(Math.round(position.value) + direction)),
  })
}
