import type { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import { Entry, type EntryOptions } from '#app/arch/stack/Entry.ts'
import { type ValueListenable, ValueNotifier } from '#app/arch/ValueNotifier.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'

let lastId = 0

/**
 * Pages, sheets and dialogs in the order of their opening; each lies over those before it. A covered
 * entry keeps its views, state and data, and rests.
 */
export class EntryStack {
  readonly #entries = new ValueNotifier<readonly Entry[]>([])
  readonly #container: ProviderContainer
  /** Where this stack is drawn; nothing for the application's own. */
  readonly place: ViewContext | undefined
  readonly #around: ViewContext | undefined
  readonly #unlisten: (() => void) | undefined

  /** Entries without an opener see the scopes of `around`. */
  constructor(
    container: ProviderContainer,
    place?: ViewContext,
    around: ViewContext | undefined = place,
  ) {
    this.#container = container
    this.place = place
    this.#around = around
    this.#unlisten = place?.shown.listen(() => {
      this.#settle()
    })
  }

  /** All that is drawn, closing entries among it. */
  get entries(): ValueListenable<readonly Entry[]> {
    return this.#entries
  }

  get top(): Entry | undefined {
    return this.#entries.value.findLast((entry) => !entry.closed)
  }

  /** The page on top, without the sheets and dialogs that stand on it. */
  get topPage(): Entry | undefined {
    return this.#entries.value.findLast((entry) => !entry.closed && entry.options.opaque)
  }

  /** Whether there is something to go back to. */
  get canPop(): boolean {
    return this.#entries.value.filter((entry) => !entry.closed).length > 1
  }

  /** Whether the place where it is drawn is still there. */
  get mounted(): boolean {
    return this.place?.mounted ?? true
  }

  push<Result = unknown>(options: EntryOptions): Entry<Result> {
    const opener = options.opener ?? this.#around
    const entry = new Entry<Result>(++lastId, { ...options, opener }, this, this.#container)
    this.#entries.value = [...this.#entries.value, entry as Entry]
    this.#settle()
    setTimeout(() => {
      entry.open()
      this.#settle()
    }, options.duration)
    return entry
  }

  /**
   * Closes an entry, wherever it lies, and with a page the sheets and dialogs that stand on it. It
   * answers at once and leaves when its animation has ended; closing it again does nothing.
   */
  remove(entry: Entry, result?: unknown): void {
    if (entry.closed || entry.stack !== this) return
    const above = this.#above(entry).filter((other) => !other.closed)
    const cover = above.findIndex((other) => other.options.opaque)
    entry.end(cover < 0 ? 'closing' : 'leaving', result)
    this.#settle()
    if (cover < 0) setTimeout(() => this.#drop(entry), entry.options.duration)
    if (!entry.options.opaque) return
    for (const other of above.slice(0, cover < 0 ? undefined : cover)) this.remove(other)
  }

  pop(result?: unknown): void {
    if (this.top) this.remove(this.top, result)
  }

  /** Closes all above the uppermost entry that is `found`; closes nothing when there is none. */
  popUntil(found: (entry: Entry) => boolean): void {
    const open = this.#entries.value.filter((entry) => !entry.closed)
    const last = open.findLastIndex(found)
    if (last < 0) return
    // From below, so that those in between are never seen again.
    for (const entry of open.slice(last + 1)) this.remove(entry)
  }

  /**
   * The way back: the top entry's views are asked first; the last entry stays. Answers whether
   * anything came of it.
   */
  async back(): Promise<boolean> {
    const { top } = this
    if (!top) return false
    if ((await top.takesBack()) || top.closed) return true
    if (!this.canPop) return false
    this.remove(top)
    return true
  }

  dispose(): void {
    this.#unlisten?.()
    for (const entry of this.#entries.value) if (!entry.closed) entry.end('leaving')
    this.#settle()
  }

  #above(entry: Entry): readonly Entry[] {
    const entries = this.#entries.value
    return entries.slice(entries.indexOf(entry) + 1)
  }

  /** Drops what has left, and tells the others whether they can be used and seen. */
  #settle(): void {
    for (const entry of this.#entries.value) {
      const isAwaited = this.#above(entry).some(
        ({ options, phase }) => options.opaque && phase.value === 'opening',
      )
      if (entry.phase.value === 'leaving' && !isAwaited) this.#drop(entry)
    }
    // Listeners may open and close others meanwhile, so every answer is found anew.
    for (const entry of this.#entries.value) {
      entry.active.value = entry === this.top
      entry.shown.value = this.#isShown(entry)
    }
  }

  #isShown(entry: Entry): boolean {
    return (
      this.#entries.value.includes(entry) &&
      (this.place?.shown.value ?? true) &&
      !this.#above(entry).some((other) => other.hides)
    )
  }

  #drop(entry: Entry): void {
    this.#entries.value = this.#entries.value.filter((other) => other !== entry)
    entry.active.value = false
    entry.shown.value = false
  }
}
