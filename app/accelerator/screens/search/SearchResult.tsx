/*
 * Turns a keyword into a list of games by way of a provider, with AsyncView choosing what is shown
 * for the provider's state. One scroll controller joins the list and the thumb: the scroller moves
 * it, the thumb follows it.
 */
import { useState } from 'react'
import { searchedAccGames } from '#app/accelerator/engine/state/searchedAccGames.ts'
import { BrimloAccGameRankItem } from '#app/accelerator/screens/games/BrimloAccGameRankItem.tsx'
import { ScrollThumb } from '#app/accelerator/screens/search/ScrollThumb.tsx'
import styles from '#app/accelerator/screens/search/SearchResult.module.css'
import { useProvider } from '#app/arch/providers/useProvider.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { Rows } from '#app/ui/scroll/Rows.tsx'
import { ScrollController } from '#app/ui/scroll/ScrollController.ts'
import { Scroller } from '#app/ui/scroll/Scroller.tsx'
import { AsyncView } from '#app/ui/status/AsyncView.tsx'

/** The games that the provider finds for a word. */
export function SearchResult({ keyword }: { keyword: string }) {
  // Reading and reloading must use the same provider, so that a retry refreshes the very search
  // whose state is on view.
  const search = searchedAccGames({ keyword })
  const found = useProvider(search)
  const { container } = useViewContext()
  // Kept in state, since a new controller at each drawing would make the thumb drop its listener
  // and start over.
  const [scroll] = useState(() => new ScrollController())
  return (
    <AsyncView state={found} onReload={() => container.notifier(search).refresh()}>
      {(games) => (
        <>
          <Scroller controller={scroll}>
            <div className={styles.games}>
              <Rows
                items={games}
                id={({ value }) => value.appid}
                row={(game) => <BrimloAccGameRankItem content={game} />}
                gap={20}
              />
            </div>
          </Scroller>
          <ScrollThumb controller={scroll} />
        </>
      )}
    </AsyncView>
  )
}
