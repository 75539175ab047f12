import { type ValueListenable, ValueNotifier } from '#app/arch/ValueNotifier.ts'
import { type Tween, tween } from '#app/ui/motion/tween.ts'

/** The selected tab of bars that stand over no page view. The screen makes one with `useOwned`. */
export class BrimloTabLayoutController {
  /** How a tab layout that shows this controller selects a tab; set by the layout. */
  jumpTo: ((index: number) => void) | undefined
  readonly #index: ValueNotifier<number>
  readonly #position: ValueNotifier<number>
  #previousIndex: number
  #run: Tween | undefined

  constructor({ initialIndex = 0 } = {}) {
    this.#index = new ValueNotifier(initialIndex, () => false)
    this.#position = new ValueNotifier(initialIndex)
    this.#previousIndex = initialIndex
  }

  /** The selected tab. Listeners hear of every choice, also of the tab that is selected already. */
  get index(): ValueListenable<number> {
    return this.#index
  }

  get previousIndex(): number {
    return this.#previousIndex
  }

  /** Where the indicator is, between two tabs while it moves. */
  get position(): ValueListenable<number> {
    return this.#position
  }

  /** Selects a tab as a tap on it does. */
  animateTo(index: number): void {
    if (!this.jumpTo) throw new Error('jumpTo has not been set.')
    this.jumpTo(index)
  }

  /** For tab layouts: selects a tab and moves there. `ended` is called if that takes a move. */
  run(index: number, ended: () => void): void {
    this.#run?.stop()
    if (this.#position.value !== index) {
      this.#run = tween({
        from: this.#position.value,
        to: index,
        duration: 200,
        tick: (position) => {
          this.#position.value = position
        },
        ended,
      })
    }
    this.#select(index)
  }

  /** Selects a tab at once: nobody sees the way there. */
  settle = (index: number): void => {
    this.#run?.stop()
    this.#position.value = index
    this.#select(index)
  }

  dispose(): void {
    this.#run?.stop()
  }

  #select(index: number): void {
    this.#previousIndex = this.#index.value
    this.#index.value = index
  }
}
