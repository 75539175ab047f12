import type { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import { Entry, type EntryOptions } from '#app/arch/stack/Entry.ts'
import { type ValueListenable, ValueNotifier } from '#app/arch/ValueNotifier.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'

const alwaysShown: ValueListenable<boolean> = { value: true, listen: () => () => {} }

let lastId = 0

/**
 * Pages, sheets and dialogs in the order of their opening; each lies over those before it. A covered
 * entry keeps its views, state and data, and rests.
 */
export class EntryStack {
  readonly #entries = new ValueNotifier<readonly Entry[]>([])
  readonly #container: ProviderContainer
  /** The place where this stack is drawn; nothing for the application's own. */
  readonly #place: ViewContext | undefined
  readonly #unlisten: () => void

  constructor(container: ProviderContainer, place?: ViewContext) {
    this.#container = container
    this.#place = place
    this.#unlisten = this.#placeShown.listen(() => {
      this.#settle()
    })
  }

  /** All that is drawn, closing entries among it. */
  get entries(): ValueListenable<readonly Entry[]> {
    return this.#entries
  }

  get top(): Entry | undefined {
    return this.#entries.value.findLast((entry) => entry.mounted)
  }

  /** Whether there is something to go back to. */
  get canPop(): boolean {
    return this.#entries.value.filter((entry) => entry.mounted).length > 1
  }

  push<Result = unknown>(options: EntryOptions): Entry<Result> {
    const opener = options.opener ?? this.#place
    const entry = new Entry<Result>(++lastId, { ...options, opener }, this, this.#container)
    this.#entries.value = [...this.#entries.value, entry as Entry]
    this.#settle()
    setTimeout(() => {
      if (entry.mounted) entry.phase.value = 'open'
      this.#settle()
    }, options.duration)
    return entry
  }

  /**
   * Closes an entry, wherever it lies. It answers at once and leaves when its animation has ended;
   * closing it again does nothing.
   */
  remove(entry: Entry, result?: unknown): void {
    const entries = this.#entries.value
    if (!entry.mounted || !entries.includes(entry)) return
    const above = entries.slice(entries.indexOf(entry) + 1)
    const cover = above.find((other) => other.mounted && other.options.opaque)
    entry.close(cover ? 'leaving' : 'closing', result)
    this.#settle()
    const { duration } = (cover ?? entry).options
    setTimeout(() => {
      this.#entries.value = this.#entries.value.filter((other) => other !== entry)
    }, duration)
  }

  pop(result?: unknown): void {
    if (this.top) this.remove(this.top, result)
  }

  /** Closes from the top until `found` is the top; closes nothing when no entry is found. */
  popUntil(found: (entry: Entry) => boolean): void {
    const open = this.#entries.value.filter((entry) => entry.mounted)
    const last = open.findLastIndex(found)
    if (last < 0) return
    for (const entry of open.slice(last + 1).reverse()) this.remove(entry)
  }

  /** The way back: the top entry's views are asked first; the last entry stays. */
  async back(): Promise<boolean> {
    const { top } = this
    if (!top) return false
    if (await top.takesBack()) return true
    if (!this.canPop || !top.mounted) return false
    this.remove(top)
    return true
  }

  dispose(): void {
    this.#unlisten()
    for (const entry of this.#entries.value) if (entry.mounted) entry.close('leaving')
  }

  get #placeShown(): ValueListenable<boolean> {
    return this.#place?.shown ?? alwaysShown
  }

  /** Tells each entry whether it is the top one, and whether one above hides it whole. */
  #settle(): void {
    const { top } = this
    let visible = this.#placeShown.value
    for (const entry of this.#entries.value.toReversed()) {
      entry.active.value = entry === top
      entry.shown.value = visible
      if (entry.options.opaque && entry.phase.value === 'open') visible = false
    }
  }
}
