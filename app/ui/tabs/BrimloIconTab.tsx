/*
 * Draws one segment of a filled bar from whatever parts its tab has, side by side. An icon given
 * as a string is drawn as an image in the text's colour, any other as a glyph. The view part goes
 * through `BrimloWidgetTab` only when there is a `selectedView`, since that component would
 * otherwise fall back to the text and show it twice.
 */
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { BrimloImage } from '#app/ui/images/BrimloImage.tsx'
import { usePosition } from '#app/ui/pages/usePosition.ts'
import styles from '#app/ui/tabs/BrimloIconTab.module.css'
import type { BrimloTab } from '#app/ui/tabs/BrimloTab.ts'
import { BrimloWidgetTab } from '#app/ui/tabs/BrimloWidgetTab.tsx'
import type { TabController } from '#app/ui/tabs/TabController.ts'
import { showsDivider } from '#app/ui/tabs/tabGeometry.ts'

/** A segment of a filled bar: icon, text, view, or several of them. */
export function BrimloIconTab(props: {
  tab: BrimloTab
  controller: TabController
  index: number
  compact?: boolean
}) {
  const { tab, controller, index, compact } = props
  const { icon, text, selectedView } = tab
  // At position 2 only segment 1 is divided: 2 and 3 both touch the selected one.
  const divided = usePosition(controller.position, (position) => showsDivider(index, position))
  const size = compact ? 16 : 14
  return (
    <div className={styles.tab} data-compact={compact || undefined} data-divided={divided}>
      {typeof icon === 'string' ? (
        <BrimloImage src={icon} width={size} height={size} fit="cover" color="currentColor" />
      ) : (
        icon && <GlyphIcon icon={icon} size={size} />
      )}
      {text && <div className={styles.text}>{text}</div>}
      {selectedView && <BrimloWidgetTab tab={tab} isLast />}
    </div>
  )
}
