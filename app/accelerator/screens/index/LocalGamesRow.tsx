/*
 * Lays the installed games out in a row that scrolls sideways, each drawn as a square tile and
 * told apart by its appid.
 */
import type { AccGameItemContent } from '#app/accelerator/engine/state/AccGameItemContent.ts'
import { localAccGames } from '#app/accelerator/engine/state/localAccGames.ts'
import { BrimloAccSquareGameItem } from '#app/accelerator/screens/index/BrimloAccSquareGameItem.tsx'
import styles from '#app/accelerator/screens/index/LocalGamesRow.module.css'
import { useProvider } from '#app/arch/providers/useProvider.ts'
import { Rows } from '#app/ui/scroll/Rows.tsx'
import { Scroller } from '#app/ui/scroll/Scroller.tsx'

function drawGame(content: AccGameItemContent) {
  return <BrimloAccSquareGameItem content={content} />
}

/** The installed games that can be accelerated, side by side. Without any it takes no room. */
export function LocalGamesRow() {
  // A state that has no value counts as an empty list, so nothing here tells waiting from having
  // no games. The section then stays in the document with data-open false, and its style sheet
  // does the folding.
  const games = useProvider(localAccGames(), ({ value = [] }) => value)
  return (
    <section className={styles.row} data-open={games.length > 0} aria-label="本地游戏">
      <Scroller axis="x">
        <div className={styles.games}>
          <Rows items={games} id={({ value }) => value.appid} row={drawGame} gap={12} />
        </div>
      </Scroller>
    </section>
  )
}
