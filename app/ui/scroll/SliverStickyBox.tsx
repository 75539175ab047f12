import type { ReactNode, Ref } from 'react'
import styles from '#app/ui/scroll/Scroller.module.css'

/**
 * A section that stays at the start of the view once the content has scrolled up to it; the next
 * sections pass beneath it. `ref` is the place where it stands in the content, pinned or not:
 * `scroll.animateTo(scroll.offsetOf(place.current))`.
 */
export function SliverStickyBox(props: { children: ReactNode; ref?: Ref<HTMLDivElement> }) {
  return (
    <>
      <div ref={props.ref} />
      <div className={styles.sticky} data-pinned="">
        {props.children}
      </div>
    </>
  )
}
