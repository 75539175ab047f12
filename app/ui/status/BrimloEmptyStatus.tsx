import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { icons } from '#app/ui/icons/icons.ts'
import styles from '#app/ui/status/BrimloStatus.module.css'

/** What a page or list shows that has nothing to show, in the middle of the room it is given. */
export function BrimloEmptyStatus({ text = '暂无内容' }: { text?: string }) {
  return (
    <div className={styles.status}>
      <GlyphIcon icon={icons.nothing} size={50} />
      <span className={styles.text}>{text}</span>
    </div>
  )
}
