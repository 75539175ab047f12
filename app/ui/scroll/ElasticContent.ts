import type { RefObject } from 'react'
import { type Curve, easeOut } from '#app/ui/motion/curves.ts'
import { type Tween, tween } from '#app/ui/motion/tween.ts'
import type { Axis } from '#app/ui/scroll/ScrollController.ts'

export interface ElasticOptions {
  /** How far the content can be drawn beyond its start and its end, in pixels; not at all by default. */
  readonly reach?: { readonly start: number; readonly end: number }
  /** Hears how far somebody pulls the content down from its start … */
  readonly onPull?: (distance: number) => void
  /** … and that they let it go beyond an edge, before it springs back. */
  readonly onRelease?: () => void
}

type Edge = keyof NonNullable<ElasticOptions['reach']>

const hardEdges = { start: 0, end: 0 }

/** The way of something elastic whose end moves by `way` while it's drawn; it never gets to `reach`. */
export function stretch(way: number, reach: number): number {
  return reach > 0 ? reach * (1 - Math.exp(-way / reach)) : 0
}

function unstretch(stretched: number, reach: number): number {
  return reach > 0 ? -reach * Math.log(1 - Math.min(stretched / reach, 0.999)) : 0
}

/**
 * The content of a scroller in somebody's hand: it scrolls, and follows a little way beyond its
 * edges, from where it springs back.
 */
export class ElasticContent {
  readonly #options: RefObject<ElasticOptions>
  readonly #scroller: HTMLElement
  readonly #content: HTMLElement
  /** Stands behind the content and keeps room for what is drawn beyond the end. */
  readonly #room: HTMLElement
  readonly #axis: Axis
  #lead = 0
  #pulled = 0
  #pushed = 0
  /** What the browser rounds off the way beyond the end. */
  #rounded = 0
  #glide: Tween | undefined

  constructor(scroller: HTMLElement, axis: Axis, options: RefObject<ElasticOptions>) {
    this.#options = options
    this.#scroller = scroller
    this.#content = scroller.firstElementChild as HTMLElement
    this.#room = scroller.lastElementChild as HTMLElement
    this.#axis = axis
  }

  get reach(): Readonly<Record<Edge, number>> {
    return this.#options.current.reach ?? hardEdges
  }

  get stretched(): boolean {
    return this.#pulled !== 0 || this.#pushed !== 0
  }

  /** Whether there is nothing to scroll that way. */
  standsAt(edge: Edge): boolean {
    return edge === 'start' ? this.#scrolled <= 0 : this.#scrolled >= this.#furthest - 1
  }

  /** Where the hand is: on the scrolled way, or beyond it. */
  get position(): number {
    if (this.#pulled > 0) return -unstretch(this.#pulled, this.reach.start)
    if (this.#pushed > 0) return this.#furthest + unstretch(this.#pushed, this.reach.end)
    return this.#scrolled
  }

  moveTo(position: number, { glide = false } = {}): void {
    const pulled = stretch(Math.max(0, -position), this.reach.start)
    const pushed = stretch(Math.max(0, position - this.#furthest), this.reach.end)
    if (glide) {
      this.#glideTo(pulled, pushed, 100)
    } else {
      this.#glide?.stop()
      this.#draw(pulled, pushed)
      if (!pushed) this.#scrolled = position
    }
    this.#options.current.onPull?.(pulled)
  }

  release(): void {
    this.#options.current.onRelease?.()
    this.#springBack()
  }

  /** Keeps room open before the content, into which it moves, or from which it comes back. */
  open(lead: number): void {
    const more = lead - this.#lead
    if (more === 0) return
    this.#lead = lead
    const from = this.#scrolled
    const back = Math.min(from, Math.max(0, -more))
    this.#content.style[this.#axis === 'x' ? 'marginLeft' : 'marginTop'] = `${lead}px`
    this.#scrolled = from - back
    this.#draw(this.#pulled - more - back, 0)
    this.#springBack()
  }

  #springBack(): void {
    if (this.stretched) this.#glideTo(0, 0, 300, easeOut)
  }

  #glideTo(pulled: number, pushed: number, duration: number, curve?: Curve): void {
    const from = { pulled: this.#pulled, pushed: this.#pushed }
    const tick = (part: number) => {
      this.#draw(
        from.pulled + (pulled - from.pulled) * part,
        from.pushed + (pushed - from.pushed) * part,
      )
    }
    this.#glide?.stop()
    this.#glide = tween({ from: 0, to: 1, duration, curve, tick })
  }

  #draw(pulled: number, pushed: number): void {
    if (pulled !== this.#pulled) {
      this.#pulled = pulled
      const { style } = this.#content
      style.transform = pulled ? `translate${this.#axis.toUpperCase()}(${pulled}px)` : ''
      // Moves what is painted already.
      style.willChange = pulled ? 'transform' : ''
    }
    if (pushed !== this.#pushed) {
      const to = this.#scrolled + this.#rounded + pushed - this.#pushed
      this.#pushed = pushed
      this.#room.style[this.#axis === 'x' ? 'width' : 'height'] = `${pushed}px`
      this.#scrolled = to
      this.#rounded = pushed ? to - this.#scrolled : 0
    }
  }

  get #scrolled(): number {
    return this.#axis === 'x' ? this.#scroller.scrollLeft : this.#scroller.scrollTop
  }

  set #scrolled(offset: number) {
    this.#scroller[this.#axis === 'x' ? 'scrollLeft' : 'scrollTop'] = offset
  }

  get #furthest(): number {
    const { offsetWidth, offsetHeight } = this.#content
    const { clientWidth, clientHeight } = this.#scroller
    const room = this.#axis === 'x' ? offsetWidth - clientWidth : offsetHeight - clientHeight
    return Math.max(0, this.#lead + room)
  }
}
