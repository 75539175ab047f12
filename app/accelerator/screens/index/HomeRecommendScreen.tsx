/*
 * Shows one ranking as a list that can be refreshed, with the installed games and the sort tabs
 * above it unless they are left out. The provider's state decides what is drawn, while its
 * notifier does the work: it reloads, and it is handed to the refresh list and to the tabs. Those
 * two also share one scroll controller, which lets a newly chosen order start at the top.
 */
import { useState } from 'react'
import type { AccGameItemContent } from '#app/accelerator/engine/state/AccGameItemContent.ts'
import { accGameRankList } from '#app/accelerator/engine/state/accGameRankList.ts'
import { BrimloAccGameRankItem } from '#app/accelerator/screens/games/BrimloAccGameRankItem.tsx'
import styles from '#app/accelerator/screens/index/HomeRecommendScreen.module.css'
import { LocalGamesRow } from '#app/accelerator/screens/index/LocalGamesRow.tsx'
import { SortTabs } from '#app/accelerator/screens/index/SortTabs.tsx'
import { useProvider } from '#app/arch/providers/useProvider.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { toastError } from '#app/http/toastError.ts'
import { BrimloListRefresh } from '#app/ui/scroll/BrimloListRefresh.tsx'
import { Rest } from '#app/ui/scroll/Rest.tsx'
import { Rows } from '#app/ui/scroll/Rows.tsx'
import { ScrollController } from '#app/ui/scroll/ScrollController.ts'
import { SliverStickyBox } from '#app/ui/scroll/SliverStickyBox.tsx'
import { AsyncView } from '#app/ui/status/AsyncView.tsx'
import { BrimloEmptyStatus } from '#app/ui/status/BrimloEmptyStatus.tsx'

function drawGame(content: AccGameItemContent, rank: number) {
  return <BrimloAccGameRankItem content={content} rank={rank} />
}

/** A ranking of games; without a sort type the provider's usual one, which the user may reorder. */
export function HomeRecommendScreen(props: {
  sortType?: string
  /** Leaves out what stands above the games. */
  hideUpper?: boolean
}) {
  const { sortType, hideUpper } = props
  // An absent sort type is passed on as undefined, which asks for the usual order.
  const ranking = accGameRankList({ sortType })
  const games = useProvider(ranking)
  // The tabs remember the chosen order under this very object, so they need the notifier here, not
  // the state.
  const list = useViewContext().container.notifier(ranking)
  // Created once by the initializer and kept over renders.
  const [scroll] = useState(() => new ScrollController())
  // Without an attachment the sort types count as empty and no tabs appear. An empty ranking keeps
  // whatever stands above it and fills the rest with the empty status.
  return (
    <AsyncView state={games} onReload={() => list.refresh().catch(toastError)}>
      {({ items, attachment: { sortTypes } = { sortTypes: [] } }) => (
        <BrimloListRefresh list={list} controller={scroll} paddingEnd={16}>
          {hideUpper ? <div className={styles.gap} /> : <LocalGamesRow />}
          {!hideUpper && sortTypes.length > 0 && (
            <SliverStickyBox>
              <SortTabs sortTypes={sortTypes} list={list} scroll={scroll} />
            </SliverStickyBox>
          )}
          {items.length > 0 ? (
            <div className={styles.games}>
              <Rows items={items} id={({ value }) => value.appid} row={drawGame} gap={16} />
            </div>
          ) : (
            <Rest>
              <BrimloEmptyStatus />
            </Rest>
          )}
        </BrimloListRefresh>
      )}
    </AsyncView>
  )
}
