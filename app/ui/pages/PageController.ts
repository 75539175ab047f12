import { type ValueListenable, ValueNotifier } from '#app/arch/ValueNotifier.ts'
import { type Curve, ease } from '#app/ui/motion/curves.ts'
import { type Tween, tween } from '#app/ui/motion/tween.ts'

/**
 * Where a page view stands. The screen makes one with `useOwned` and gives it to the page view and
 * to all that follows its pages: tab bars, indicators, app bars.
 */
export class PageController {
  /** The part of the view's width that a page takes. */
  readonly viewportFraction: number
  /** What the ids of the tabs over these pages begin with; nothing without a tab bar. */
  readonly tabs = new ValueNotifier<string | undefined>(undefined)
  readonly #position: ValueNotifier<number>
  readonly #index: ValueNotifier<number>
  #run: Tween | undefined
  #way: readonly number[] = []

  constructor({ initialPage = 0, viewportFraction = 1 } = {}) {
    this.viewportFraction = viewportFraction
    this.#position = new ValueNotifier(initialPage)
    this.#index = new ValueNotifier(initialPage)
  }

  /** The page in the middle, a fraction while pages move. In a view, `usePosition` picks from it. */
  get position(): ValueListenable<number> {
    return this.#position
  }

  /** The page nearest to the middle. */
  get index(): ValueListenable<number> {
    return this.#index
  }

  /** Where a run of `animateTo` began and where it goes; empty when none is under way. */
  get way(): readonly number[] {
    return this.#way
  }

  animateTo(page: number, options: { duration?: number; curve?: Curve } = {}): void {
    const { duration = 200, curve = ease } = options
    const from = this.#position.value
    this.#stop()
    this.#way = [from, page]
    this.#run = tween({
      from,
      to: page,
      duration,
      curve,
      tick: (position) => {
        if (position === page) this.#way = []
        this.#move(position)
      },
    })
  }

  /** Shows a page, or a place between two, at once. */
  jumpTo(page: number): void {
    this.#stop()
    this.#move(page)
  }

  dispose(): void {
    this.#stop()
  }

  #stop(): void {
    this.#run?.stop()
    this.#way = []
  }

  #move(position: number): void {
    this.#position.value = position
    this.#index.value = Math.round(position)
  }
}
