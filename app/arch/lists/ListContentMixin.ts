import { PagedNotifier } from '#app/arch/lists/PagedNotifier.ts'

/**
 * A list that comes page by page:
 *
 *     class WeaponList extends ListContentMixin<Weapon, { accountId: string }> {
 *       async loadPage({ limit, offset }: PageStart) {
 *         return unwrap(await pubgRepository.getWeapons(this.args.accountId, limit, offset)).weapons
 *       }
 *     }
 *     export const weaponList = provider('weaponList', WeaponList, { accountId: text })
 *
 * The provider's value is the list. `this.update((weapons) => …)` changes it. A view shows it in
 * `<BrimloListRefresh list={container.notifier(weaponList({ accountId }))}>`.
 *
 * An API that goes on from the last page's value, not from an offset, answers
 * `{ items, lastval }` and finds that `lastval` in the next `PageStart`.
 *
 * What the items depend on belongs into the arguments, or calls `refresh()`: when a provider that
 * `loadPage` watches changes, the items that are there stay.
 */
export abstract class ListContentMixin<T, Args = object> extends PagedNotifier<
  T,
  undefined,
  readonly T[],
  Args
> {
  protected override itemsOf(items: readonly T[]): readonly T[] {
    return items
  }

  protected override makeValue(items: readonly T[]): readonly T[] {
    return items
  }
}
