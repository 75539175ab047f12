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
  const pressed = useRef({ mouse: false, text: false })
  /** Whether the browser does what the finger wants, and no view around may take it. */
  const native = useRef(false)
  const began = useRef(0)

  useLayoutEffect(() => {
    const node = scroller.current as HTMLElement
    const elastic = new ElasticContent(node, axis, latest)
    content.current = elastic
    const mark = () => {
      node.toggleAttribute('data-start', elastic.standsAt('start'))
      node.toggleAttribute('data-end', elastic.standsAt('end'))
    }
    const down = ({ pointerType, target }: PointerEvent) => {
      const mouse = pointerType === 'mouse'
      const text = mouse && (target as Element).closest('input, textarea') !== null
      pressed.current = { mouse, text }
      controller.stop()
    }
    mark()
    const unlisten = controller.listen(mark)
    const unwheel = listenToWheel(node, elastic, axis)
    node.addEventListener('pointerdown', down)
    node.addEventListener('wheel', controller.stop, { passive: true })
    return () => {
      unlisten()
      unwheel()
      node.removeEventListener('pointerdown', down)
      node.removeEventListener('wheel', controller.stop)
    }
  }, [scroller, controller, axis, latest])

  useLayoutEffect(() => content.current?.open(lead), [lead])

  useDrag(scroller, {
    axis,
    accepts(direction) {
      const elastic = content.current
      if (!elastic) return false
      const edge = direction > 0 ? 'start' : 'end'
      const scrolls = !elastic.standsAt(edge)
      // Fingers scroll, and the mouse marks text.
      native.current = pressed.current.mouse ? pressed.current.text : scrolls
      return native.current || scrolls || elastic.reach[edge] > 0
    },
    start() {
      began.current = content.current?.position ?? 0
    },
    move(offset) {
      if (!native.current) content.current?.moveTo(began.current - offset)
    },
    end(velocity) {
      if (native.current) return
      if (content.current?.stretched) return content.current.release()
      const rest = controller.offset - velocity * 250
      void controller.animateTo(rest, { duration: 500, curve: easeOut })
    },
  })
}

/** What a wheel scrolls comes to rest at the edge; only a new turn of it goes beyond. */
function listenToWheel(scroller: HTMLElement, elastic: ElasticContent, axis: Axis): () => void {
  let last = 0
  let position: number | undefined
  let timer: ReturnType<typeof setTimeout> | undefined
  const scrolled = ({ timeStamp }: Event) => {
    last = timeStamp
  }
  const turned = ({ deltaX, deltaY, timeStamp }: WheelEvent) => {
    const [way, across] = axis === 'x' ? [deltaX, deltaY] : [deltaY, deltaX]
    const edge = way < 0 ? 'start' : 'end'
    const begins = timeStamp - last > pause && elastic.standsAt(edge) && elastic.reach[edge] > 0
    last = timeStamp
    if (Math.abs(way) < Math.abs(across) || (position === undefined && !begins)) return
    position = (position ?? elastic.position) + way / 2
    elastic.moveTo(position, { glide: true })
    clearTimeout(timer)
    timer = setTimeout(() => {
      position = undefined
      elastic.release()
    }, pause)
  }
  scroller.addEventListener('scroll', scrolled)
  scroller.addEventListener('wheel', turned, { passive: true })
  return () => {
    clearTimeout(timer)
    scroller.removeEventListener('scroll', scrolled)
    scroller.removeEventListener('wheel', turned)
  }
}
