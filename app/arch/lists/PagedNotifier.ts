import { type Async, AsyncNotifier } from '#app/arch/providers/AsyncNotifier.ts'

/** Where an API that doesn't count by offset goes on: a time stamp, a page number, a text. */
type Cursor = string | number

export interface PageStart {
  readonly limit: number
  /** How many items are there already. */
  readonly offset: number
  /** What the page before this one gave; nothing for the first page. */
  readonly lastval: Cursor | undefined
}

export interface Page<T, Attachment = undefined> {
  readonly items: readonly T[]
  readonly attachment?: Attachment
  readonly lastval?: Cursor
}

/** How a list goes on. Each page and each refresh leaves a new one. */
interface Rest {
  readonly ended: boolean
  readonly lastval: Cursor | undefined
}

const limit = 30

/** The paging that `ListContentMixin` and `AttachableListContentMixin` share: use one of them. */
export abstract class PagedNotifier<T, Attachment, Value, Args> extends AsyncNotifier<Value, Args> {
  #rest: Rest = { ended: false, lastval: undefined }
  #refreshes = 0

  /**
   * Asks for one page: its items, or a `Page` when something else comes with them. An empty or
   * missing one ends the list, a short one doesn't.
   */
  protected abstract loadPage(
    start: PageStart,
  ): Promise<readonly T[] | Page<T, Attachment> | undefined>

  protected abstract itemsOf(value: Value): readonly T[]
  protected abstract makeValue(items: readonly T[], attachment: Attachment | undefined): Value

  /**
   * Loads the first page. When a watched provider has changed, that page only brings its attachment:
   * the items that are there stay.
   */
  protected override async build(): Promise<Value> {
    const rest = this.#rest
    const page = await this.#ask(0)
    const { value } = this.state
    if (value === undefined) return this.#append([], page)
    // A refresh, or the next page, was faster.
    if (rest !== this.#rest) return value
    const items = this.itemsOf(value)
    if (items.length === 0) return this.#append([], page)
    this.#rest = { ...rest, ended: page.items.length === 0 }
    return this.makeValue(items, page.attachment)
  }

  /** Loads the list anew. What is there stays until then, also when that fails: then this throws. */
  override async refresh(): Promise<Async<Value>> {
    if (this.state.value === undefined) {
      const state = await super.refresh()
      if (state.status === 'error') throw state.error
      return state
    }
    const refresh = ++this.#refreshes
    const page = await this.#ask(0)
    // Only the latest one counts: it may have asked for something else.
    if (refresh === this.#refreshes) this.state = { status: 'data', value: this.#append([], page) }
    return this.state
  }

  /** Loads the next page, unless the list has ended or loads already. Throws when that fails. */
  async loadMore(): Promise<boolean> {
    const rest = this.#rest
    const { status, value } = this.state
    if (status === 'loading' || rest.ended) return false
    if (value === undefined) {
      await this.refresh()
      return true
    }
    this.state = { status: 'loading', value }
    try {
      const page = await this.#ask(this.itemsOf(value).length, rest.lastval)
      // After a refresh the page belongs to a list that is gone.
      if (rest === this.#rest) {
        const items = this.itemsOf(this.state.value ?? value)
        this.state = { status: 'data', value: this.#append(items, page) }
      }
    } catch (error) {
      if (rest === this.#rest) this.state = { ...this.state, status: 'error', error }
      throw error
    }
    return true
  }

  async #ask(offset: number, lastval?: Cursor): Promise<Page<T, Attachment>> {
    const page = (await this.loadPage({ limit, offset, lastval })) ?? []
    return 'items' in page ? page : { items: page }
  }

  #append(items: readonly T[], { items: more, attachment, lastval }: Page<T, Attachment>): Value {
    this.#rest = { ended: more.length === 0, lastval }
    return this.makeValue([...items, ...more], attachment)
  }
}
