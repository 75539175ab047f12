import { type Tween, tween } from '#app/ui/motion/tween.ts'
import { centringOffset, type TabRect } from '#app/ui/tabs/tabGeometry.ts'

const runs = new WeakMap<HTMLElement, Tween>()

/** Scrolls a strip of tabs until one of them is in its middle. */
export function centreTab(strip: HTMLElement, tab: TabRect): void {
  const from = strip.scrollLeft
  const to = centringOffset(tab, strip.clientWidth, strip.scrollWidth)
  runs.get(strip)?.stop()
  if (to === from) return
  const tick = (offset: number) => {
    strip.scrollLeft = offset
  }
  runs.set(strip, tween({ from, to, duration: 200, tick }))
}
