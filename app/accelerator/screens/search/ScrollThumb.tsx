/*
 * Listens to a scroll controller and writes the thumb's height and place straight to its element,
 * so scrolling draws nothing anew in React.
 */
import { useEffect, useRef } from 'react'
import styles from '#app/accelerator/screens/search/ScrollThumb.module.css'
import type { ScrollController } from '#app/ui/scroll/ScrollController.ts'

/** Room before and after the thumb, in pixels. */
const margin = 3

/** Shows beside a scroller where it stands, while it moves. Lies in the same box. */
export function ScrollThumb({ controller }: { controller: ScrollController }) {
  const thumb = useRef<HTMLDivElement>(null)
  useEffect(() => {
    let last = controller.offset
    let timer: ReturnType<typeof setTimeout> | undefined
    const follow = () => {
      const { offset, extent, viewport } = controller
      const node = thumb.current
      // An extent of 0 would make the part below 0 / 0. Steps under a pixel are skipped without
      // moving last, so slow ones add up until they count.
      if (!node || extent === 0 || Math.abs(offset - last) < 1) return
      last = offset
      const track = viewport - 2 * margin
      // A viewport of 606 and an extent of 1212 give a track of 600 and a length of 200; at offset
      // 606 the thumb starts at 3 + 400 * 0.5 = 203.
      const length = (track * viewport) / (viewport + extent)
      const part = Math.min(1, Math.max(0, offset / extent))
      node.style.height = `${length}px`
      node.style.transform = `translateY(${margin + (track - length) * part}px)`
      node.dataset.moves = ''
      clearTimeout(timer)
      timer = setTimeout(() => delete node.dataset.moves, 1200)
    }
    const unlisten = controller.listen(follow)
    return () => {
      unlisten()
      clearTimeout(timer)
    }
  }, [controller])
  return <div ref={thumb} className={styles.thumb} aria-hidden="true" />
}
