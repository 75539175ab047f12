/*
 * Lays out one row: an optional place in the ranking, the picture, the title with tags and score,
 * and the button that accelerates the game. The content passes through useChosenRegion first, so
 * rows of the same game follow a choice made in any of them.
 */
import type { AccGameItemContent } from '#app/accelerator/engine/state/AccGameItemContent.ts'
import { AccGameIcon } from '#app/accelerator/screens/games/AccGameIcon.tsx'
import { AccGameItemActionButton } from '#app/accelerator/screens/games/AccGameItemActionButton.tsx'
import styles from '#app/accelerator/screens/games/BrimloAccGameRankItem.module.css'
import { useChosenRegion } from '#app/accelerator/screens/games/useChosenRegion.ts'
import { placeholderString } from '#app/arch/converters.ts'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { accIcons } from '#app/ui/icons/icons.ts'

/** A game in a list. */
export function BrimloAccGameRankItem(props: {
  content: AccGameItemContent
  /** Its place in a ranking; the first is 0. */
  rank?: number
}) {
  // Compared with undefined further down, because 0 is a real rank: it shows as 1. Ranks 0 to 2
  // are marked as top.
  const { rank } = props
  // Use this and not props.content below, or the button would name and start the region the game
  // came with.
  const content = useChosenRegion(props.content)
  const { title, tags, score } = content
  return (
    <div className={styles.game}>
      {rank !== undefined && (
        <div className={styles.rank} data-top={rank < 3 || undefined}>
          {rank + 1}
        </div>
      )}
      <AccGameIcon content={content} />
      <div className={styles.text}>
        <div className={styles.title}>{title}</div>
        {tags.length > 0 && (
          <div className={styles.tags}>
            {tags.map(({ id, name, highlight }) => (
              <span key={id ?? name} data-highlight={highlight}>
                {placeholderString(name)}
              </span>
            ))}
          </div>
        )}
        {score && (
          <div className={styles.score}>
            <GlyphIcon icon={accIcons.score} size={10} />
            {score}
          </div>
        )}
      </div>
      <AccGameItemActionButton content={content} />
    </div>
  )
}
