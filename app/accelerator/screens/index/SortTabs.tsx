/*
 * Offers a ranking's orders as tabs and has the list reload in the one chosen. A tap changes the
 * tab index, whose listener runs the choice: scroll up, ask the list, then remember the key. The
 * remembered key, not the tab bar, is the truth to which a failed choice returns.
 */
import { useEffect } from 'react'
import type { GameRankListResult } from '#app/accelerator/engine/state/accGameRankList.ts'
import styles from '#app/accelerator/screens/index/SortTabs.module.css'
import { useLatest } from '#app/arch/useLatest.ts'
import { useOwned } from '#app/arch/useOwned.ts'
import { toastError } from '#app/http/toastError.ts'
import { toast } from '#app/ui/overlay/toast.tsx'
import type { ScrollController } from '#app/ui/scroll/ScrollController.ts'
import { BrimloStyledTabBar } from '#app/ui/tabs/BrimloStyledTabBar.tsx'
import { BrimloTabLayoutController } from '#app/ui/tabs/BrimloTabLayoutController.ts'

/** The order that a ranking was put into: it may outlive the page that shows it. */
const chosen = new WeakMap<object, string>()

/** The orders in which a ranking can be shown. A choice also leads back to its start. */
export function SortTabs(props: {
  sortTypes: GameRankListResult['sortTypes']
  list: { changeFilter(sortType: string): Promise<void> }
  scroll: ScrollController
}) {
  const { sortTypes, list, scroll } = props
  // An unknown or missing key gives -1, which becomes 0: the first order counts as shown until
  // another is stored.
  const shown = () =>
    Math.max(
      0,
      sortTypes.findIndex(({ key }) => key === chosen.get(list)),
    )
  const tabs = useOwned(() => new BrimloTabLayoutController({ initialIndex: shown() }))
  const choose = useLatest(async () => {
    const { value: index } = tabs.index
    const key = sortTypes[index]?.key
    // Runs before the check below, so a tap on the selected tab still leads to the start.
    void scroll.animateTo(0, { duration: 200 })
    if (key === undefined || index === shown()) return
    try {
      await toast.withLoading(() => list.changeFilter(key))
      // Stored only after the list has changed; until then shown() names the old order.
      chosen.set(list, key)
    } catch (error) {
      toastError(error)
      // If this sets off the listener again, the index equals shown() and the choice ends early.
      tabs.settle(shown())
    }
  })
  useEffect(() => tabs.index.listen(() => void choose.current()), [tabs, choose])
  return (
    <div className={styles.tabs}>
      <BrimloStyledTabBar
        controller={tabs}
        tabs={sortTypes}
        build={({ desc }) => <div className={styles.tab}>{desc}</div>}
        indicator={<div className={styles.ground} />}
        isScrollable
      />
    </div>
  )
}
