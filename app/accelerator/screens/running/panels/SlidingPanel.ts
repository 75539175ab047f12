import { type ValueListenable, ValueNotifier } from '#app/arch/ValueNotifier.ts'
import { easeOut } from '#app/ui/motion/curves.ts'
import { type Tween, tween } from '#app/ui/motion/tween.ts'

/** How far the statistics are drawn up. The running screen makes one with `useOwned`. */
export class SlidingPanel {
  readonly #position = new ValueNotifier(0)
  readonly #opened = new ValueNotifier(false)
  #run: Tween | undefined

  /** From 0, closed, to 1, open. */
  get position(): ValueListenable<number> {
    return this.#position
  }

  /** The end that the panel has reached last. */
  get opened(): ValueListenable<boolean> {
    return this.#opened
  }

  open(): void {
    this.#slideTo(1)
  }

  close(): void {
    this.#slideTo(0)
  }

  /** Follows a finger. */
  moveTo(position: number): void {
    this.#run?.stop()
    this.#place(Math.min(1, Math.max(0, position)))
  }

  dispose(): void {
    this.#run?.stop()
  }

  #slideTo(end: 0 | 1): void {
    this.#run?.stop()
    this.#run = tween({
      from: this.#position.value,
      to: end,
      duration: 300,
      curve: easeOut,
      tick: (position) => this.#place(position),
    })
  }

  #place(position: number): void {
    this.#position.value = position
    if (position === 0 || position === 1) this.#opened.value = position === 1
  }
}
