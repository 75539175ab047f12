import { PagedNotifier } from '#app/arch/lists/PagedNotifier.ts'

export interface AttachableListContent<T, Attachment> {
  readonly items: readonly T[]
  /** What came with the latest page. */
  readonly attachment: Attachment | undefined
}

/**
 * A `ListContentMixin` whose pages bring something besides their items: a header, tabs, a banner.
 * `loadPage` answers `{ items, attachment }`, and so does the provider's value. To keep something of
 * an earlier page, put `this.state.value?.attachment` into the new one.
 */
export abstract class AttachableListContentMixin<
  T,
  Attachment,
  Args = object,
> extends PagedNotifier<T, Attachment, AttachableListContent<T, Attachment>, Args> {
  protected override itemsOf({ items }: AttachableListContent<T, Attachment>): readonly T[] {
    return items
  }

  protected override makeValue(
    items: readonly T[],
    attachment: Attachment | undefined,
  ): AttachableListContent<T, Attachment> {
    return { items, attachment }
  }
}
