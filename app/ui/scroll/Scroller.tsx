import {
  createContext,
  type ReactNode,
  useContext,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import { flushSync } from 'react-dom'
import type { ElasticOptions } from '#app/ui/scroll/ElasticContent.ts'
import { type Axis, ScrollController } from '#app/ui/scroll/ScrollController.ts'
import styles from '#app/ui/scroll/Scroller.module.css'
import { useElasticEdges } from '#app/ui/scroll/useElasticEdges.ts'

/** Without a reach beyond its edges, drags there are left to a view around, such as a sheet. */
interface ScrollerProps extends ElasticOptions {
  /** `y` by default. */
  readonly axis?: Axis
  readonly controller?: ScrollController
  readonly children: ReactNode
  /** Room kept open before the content. */
  readonly lead?: number
}

interface ScrollerPlace {
  readonly controller: ScrollController
  readonly axis: Axis
}

const Place = createContext<ScrollerPlace | undefined>(undefined)

/** The scroller around a view. */
export function useScroller(): ScrollerPlace {
  const place = useContext(Place)
  if (!place) throw new Error('This view stands outside any scroller')
  return place
}

/**
 * The one scroller of a page, a sheet or a strip, filled with sections from top to bottom:
 *
 *     <BrimloListRefresh list={container.notifier(comments)} paddingEnd="var(--paddingBottom)">
 *       <Post />
 *       <SliverStickyBox>
 *         <CommentTabs />
 *       </SliverStickyBox>
 *       <Rows
 *         items={items}
 *         id={(comment) => comment.commentId}
 *         row={(comment) => <CommentItem comment={comment} />}
 *         divider={<BrimloDivider />}
 *       />
 *     </BrimloListRefresh>
 *
 * `BrimloListRefresh` refreshes and pages a list, `BrimloRefresh` calls functions for that, and a
 * plain `Scroller` only scrolls. A section is any view; `<Rest>` fills what the others leave free. The
 * screen moves them all by a `ScrollController`.
 *
 * `Rows` may stand in a box with a padding: they find their scroller. A row that is far away isn't
 * drawn; what it must remember is kept by `useRowState`. `useVisibleFraction` tells how much of a view
 * is seen.
 */
export function Scroller(props: ScrollerProps) {
  const { axis = 'y', children } = props
  const [own] = useState(() => new ScrollController())
  const controller = props.controller ?? own
  const scroller = useRef<HTMLDivElement>(null)

  useLayoutEffect(() => {
    const node = scroller.current as HTMLDivElement
    const detach = controller.attach(node, axis)
    const observer = new ResizeObserver(() => controller.changed())
    // Rows must be there before the frame is drawn.
    const scrolled = () => flushSync(() => controller.changed())
    observer.observe(node)
    observer.observe(node.firstElementChild as Element)
    node.addEventListener('scroll', scrolled)
    controller.changed()
    return () => {
      node.removeEventListener('scroll', scrolled)
      observer.disconnect()
      detach()
    }
  }, [controller, axis])
  useElasticEdges(scroller, { ...props, axis, controller })

  return (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: the arrow keys scroll what has the focus
    <div ref={scroller} className={styles.scroller} data-axis={axis} tabIndex={0}>
      <div className={styles.content}>
        <Place value={useMemo(() => ({ controller, axis }), [controller, axis])}>{children}</Place>
      </div>
      <div className={styles.room} />
    </div>
  )
}
