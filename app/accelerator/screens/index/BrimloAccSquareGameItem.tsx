/*
 * Stacks one game's icon, region, title and button into a tile for a row. The content handed in
 * goes through the region hook once, and every part is drawn from the result.
 */
import type { AccGameItemContent } from '#app/accelerator/engine/state/AccGameItemContent.ts'
import { AccGameIcon } from '#app/accelerator/screens/games/AccGameIcon.tsx'
import { AccGameItemActionButton } from '#app/accelerator/screens/games/AccGameItemActionButton.tsx'
import { useChosenRegion } from '#app/accelerator/screens/games/useChosenRegion.ts'
import styles from '#app/accelerator/screens/index/BrimloAccSquareGameItem.module.css'

/** A game among others side by side. */
export function BrimloAccSquareGameItem(props: { content: AccGameItemContent }) {
  // Icon, label and button must share this result; props.content beside it could show a different
  // region.
  const content = useChosenRegion(props.content)
  return (
    <div className={styles.game}>
      <AccGameIcon content={content} />
      {content.hasMultipleRegions && <div className={styles.region}>{content.regionName}</div>}
      <div className={styles.title}>{content.title}</div>
      <AccGameItemActionButton content={content} hideRegionSelector compact />
    </div>
  )
}
