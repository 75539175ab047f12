/*
 * Fills the sheet of installed games: an app bar to close it or go on to the search, and below it
 * the list. The provider's state passes through the async view, which hands the loaded games to
 * the rows. Backgrounds are transparent, so that what lies behind the screen gives it its colour.
 */
import type { AccGameItemContent } from '#app/accelerator/engine/state/AccGameItemContent.ts'
import { localAccGames } from '#app/accelerator/engine/state/localAccGames.ts'
import { BrimloAccGameRankItem } from '#app/accelerator/screens/games/BrimloAccGameRankItem.tsx'
import styles from '#app/accelerator/screens/localGames/LocalGamesAccScreen.module.css'
import type { SearchArguments } from '#app/accelerator/screens/search/GameSearchScreen.tsx'
import { useProvider } from '#app/arch/providers/useProvider.ts'
import { pushPath } from '#app/arch/routes/pushPath.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { accIcons, icons } from '#app/ui/icons/icons.ts'
import { BrimloAppBarActionButton } from '#app/ui/scaffold/BrimloAppBarActionButton.tsx'
import { BrimloScaffold } from '#app/ui/scaffold/BrimloScaffold.tsx'
import { BrimloTitleAppBar } from '#app/ui/scaffold/BrimloTitleAppBar.tsx'
import { Rows } from '#app/ui/scroll/Rows.tsx'
import { Scroller } from '#app/ui/scroll/Scroller.tsx'
import { AsyncView } from '#app/ui/status/AsyncView.tsx'

/**
 * The hint also serves as the accessible name by which the search field is found.
 */
const search: SearchArguments = { hint: '输入搜索内容' }

/**
 * No rank is given, because these games stand in no order of merit.
 */
function drawGame(content: AccGameItemContent) {
  return <BrimloAccGameRankItem content={content} />
}

/** The installed games that can be accelerated, and the way to search for others. */
export function LocalGamesAccScreen() {
  // Taken from where this screen stands, so the search opens with the scopes around the sheet, its
  // dark theme among them.
  const context = useViewContext()
  // This is the whole state, loading and failure included; the games inside the view's callback
  // are the loaded list.
  const games = useProvider(localAccGames())
  // Only the body waits for the games: the app bar stands outside the async view, so closing and
  // searching work meanwhile.
  return (
    <BrimloScaffold
      backgroundColor="transparent"
      appBar={
        <BrimloTitleAppBar
          title="本地加速"
          backIcon={accIcons.close}
          backgroundColor="transparent"
          actions={
            <BrimloAppBarActionButton
              icon={icons.search}
              text="搜索游戏"
              onTap={() => void pushPath('/search', { context, arguments: search })}
            />
          }
        />
      }
    >
      <div className={styles.body}>
        <AsyncView
          state={games}
          onReload={() => context.container.notifier(localAccGames()).refresh()}
        >
          {(games) => (
            <Scroller>
              <div className={styles.games}>
                <Rows items={games} id={({ value }) => value.appid} row={drawGame} gap={16} />
              </div>
            </Scroller>
          )}
        </AsyncView>
      </div>
    </BrimloScaffold>
  )
}
