/*
 * Draws a game's picture at 70 by 70 with a muted colour as its placeholder, and adds a badge of
 * 34 by 20 when freeUrl isn't blank. The badge gets null as its error content, unlike the picture.
 */
import type { AccGameItemContent } from '#app/accelerator/engine/state/AccGameItemContent.ts'
import styles from '#app/accelerator/screens/games/AccGameIcon.module.css'
import { notBlankStr } from '#app/arch/texts.ts'
import { BrimloImage } from '#app/ui/images/BrimloImage.tsx'

/** A game's picture, with the badge of those that are accelerated for free. */
export function AccGameIcon({ content: { icon, freeUrl } }: { content: AccGameItemContent }) {
  return (
    <div className={styles.icon}>
      <BrimloImage
        src={icon}
        width={70}
        height={70}
        fit="cover"
        borderRadius={16}
        placeholderColor="var(--colorBgMuted)"
      />
      {notBlankStr(freeUrl) && (
        <div className={styles.badge}>
          <BrimloImage src={freeUrl} width={34} height={20} error={null} />
        </div>
      )}
    </div>
  )
}
