import { type RefObject, useLayoutEffect, useRef } from 'react'
import { useLatest } from '#app/arch/useLatest.ts'
import { useDrag } from '#app/ui/gesture/useDrag.ts'
import { easeOut } from '#app/ui/motion/curves.ts'
import { ElasticContent, type ElasticOptions } from '#app/ui/scroll/ElasticContent.ts'
import type { Axis, ScrollController } from '#app/ui/scroll/ScrollController.ts'

/** Events of one turn of a wheel or swipe on a touchpad follow each other faster, in milliseconds. */
const pause = 150

/**
 * Lets a finger, mouse, wheel or touchpad draw the content of a scroller beyond its edges. Between
 * them fingers and wheels scroll natively, and the mouse drags here.
 */
export function useElasticEdges(
  scroller: RefObject<HTMLElement | null>,
  options: ElasticOptions & { axis: Axis; controller: ScrollController; lead?: number },
): void {
  const { axis, controller, lead = 0 } = options
  const latest = useLatest<ElasticOptions>(options)
  const content = useRef<ElasticContent>(undefined)
  const mouse = useRef(false)
  const began = useRef(0)

  useLayoutEffect(() => {
    const node = scroller.current as HTMLElement
    const elastic = new ElasticContent(node, axis, latest)
    content.current = elastic
    const mark = () => {
      node.toggleAttribute('data-start', elastic.atStart)
      node.toggleAttribute('data-end', elastic.atEnd)
    }
    const down = ({ pointerType }: PointerEvent) => {
      mouse.current = pointerType === 'mouse'
      controller.stop()
    }
    const wheel = wheelBeyond(elastic, axis)
    mark()
    const unlisten = controller.listen(mark)
    node.addEventListener('pointerdown', down)
    node.addEventListener('wheel', controller.stop, { passive: true })
    node.addEventListener('wheel', wheel, { passive: true })
    return () => {
      unlisten()
      node.removeEventListener('pointerdown', down)
      node.removeEventListener('wheel', controller.stop)
      node.removeEventListener('wheel', wheel)
    }
  }, [scroller, controller, axis, latest])

  useLayoutEffect(() => content.current?.open(lead), [lead])

  useDrag(scroller, {
    axis,
    accepts(direction) {
      const elastic = content.current
      if (!elastic) return false
      const atEdge = direction > 0 ? elastic.atStart : elastic.atEnd
      return atEdge ? elastic.reach[direction > 0 ? 'start' : 'end'] > 0 : mouse.current
    },
    start() {
      began.current = content.current?.position ?? 0
    },
    move(offset) {
      content.current?.moveTo(began.current - offset)
    },
    end(velocity) {
      if (content.current?.stretched) return content.current.release()
      const rest = controller.offset - velocity * 250
      void controller.animateTo(rest, { duration: 500, curve: easeOut })
    },
  })
}

/** What a wheel scrolls comes to rest at the edge; only a new turn of it goes beyond. */
function wheelBeyond(elastic: ElasticContent, axis: Axis): (event: WheelEvent) => void {
  let last = 0
  let position: number | undefined
  let timer: ReturnType<typeof setTimeout> | undefined
  return ({ deltaX, deltaY, timeStamp }) => {
    const way = axis === 'x' ? deltaX : deltaY
    const begins = timeStamp - last > pause && (way < 0 ? elastic.atStart : elastic.atEnd)
    last = timeStamp
    if (position === undefined && !begins) return
    position = (position ?? elastic.position) + way / 2
    elastic.moveTo(position, { glide: true })
    clearTimeout(timer)
    timer = setTimeout(() => {
      position = undefined
      elastic.release()
    }, pause)
  }
}
