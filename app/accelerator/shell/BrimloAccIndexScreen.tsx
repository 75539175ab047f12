import type { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import { gameRank } from '#app/accelerator/engine/state/gameRank.ts'
import styles from '#app/accelerator/shell/BrimloAccIndexScreen.module.css'
import { placeholderString } from '#app/arch/converters.ts'
import { useProvider } from '#app/arch/providers/useProvider.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { mediaAddress } from '#app/platform/surroundings.ts'
import { BrimloErrorStatus } from '#app/ui/status/BrimloErrorStatus.tsx'

/** The application's first page: the games that players accelerate most. */
export function BrimloAccIndexScreen() {
  const games = useProvider(gameRank())
  const { container } = useViewContext()
  return (
    <main className={styles.page}>
      <header className={styles.header}>
        <h1>Pindle加速器</h1>
        <p>大家都在加速</p>
      </header>
      {games.value && (
        <ol className={styles.games}>
          {games.value.map((game) => (
            <GameRow key={game.appid} game={game} />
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
          onTap={() => container.notifier(gameRank()).refresh()}
        />
      )}
    </main>
  )
}

function GameRow({ game }: { game: AccGameItem }) {
  return (
    <li className={styles.game}>
      <img src={mediaAddress(game.icon ?? '')} alt="" width={48} height={48} loading="lazy" />
      <div>
        <h2>{placeholderString(game.name)}</h2>
        <p>{game.tags?.map(({ name }) => name).join(' · ')}</p>
      </div>
      {game.scoreNew && <strong>{game.scoreNew}</strong>}
    </li>
  )
}
