/*
 * Shows a ranking of games from a provider, with its loading and error states around it. The value
 * and the status are judged separately: games that are there stay visible during a reload or after
 * a failed one. Tapping the error refreshes the same provider, whose new state then redraws the
 * page.
 */
import type { AccGameItemContent } from '#app/accelerator/engine/state/AccGameItemContent.ts'
import { accGameRankList } from '#app/accelerator/engine/state/accGameRankList.ts'
import styles from '#app/accelerator/shell/BrimloAccIndexScreen.module.css'
import { useProvider } from '#app/arch/providers/useProvider.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { toastError } from '#app/http/toastError.ts'
import { mediaAddress } from '#app/platform/surroundings.ts'
import { BrimloErrorStatus } from '#app/ui/status/BrimloErrorStatus.tsx'

/** The application's first page: the games that players accelerate most. */
export function BrimloAccIndexScreen() {
  // The one provider is both read and refreshed, so the retry acts on the list that is shown.
  const ranking = accGameRankList({ sortType: '' })
  const games = useProvider(ranking)
  const { container } = useViewContext()
  // Placeholders need loading and no value, so they appear only before the first games. An error
  // with older games shows both, the list above and the message below. A failed retry also ends in
  // a toast, which keeps its promise from being rejected unhandled.
  return (
    <main className={styles.page}>
      <header className={styles.header}>
        <h1>Pindle加速器</h1>
        <p>大家都在加速</p>
      </header>
      {games.value && (
        <ol className={styles.games}>
          {games.value.items.map((game) => (
            <GameRow key={game.value.appid} game={game} />
          ))}
        </ol>
      )}
      {games.status === 'loading' && !games.value && (
        <div className={styles.loading} role="status" aria-label="加载中">
          {Array.from({ length: 8 }, (_, row) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the rows are all alike
            <div key={row} />
          ))}
        </div>
      )}
      {games.status === 'error' && (
        <BrimloErrorStatus
          text="游戏列表没有加载出来，点击重新加载"
          onTap={() => container.notifier(ranking).refresh().catch(toastError)}
        />
      )}
    </main>
  )
}

/**
 * The fixed width and height hold the icon's place while it loads lazily, so the row doesn't jump.
 */
function GameRow({ game }: { game: AccGameItemContent }) {
  return (
    <li className={styles.game}>
      <img src={mediaAddress(game.icon)} alt="" width={48} height={48} loading="lazy" />
      <div>
        <h2>{game.title}</h2>
        <p>{game.tags.map(({ name }) => name).join(' · ')}</p>
      </div>
      {game.score && <strong>{game.score}</strong>}
    </li>
  )
}
