import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { icons } from '#app/ui/icons/icons.ts'
import styles from '#app/ui/tabs/BrimloFilterTab.module.css'
import type { BrimloTab } from '#app/ui/tabs/BrimloTab.ts'

/** A text tab, marked when there is something to choose on it. Its bar sets size and padding. */
export function BrimloFilterTab(props: { tab: BrimloTab; hideMark: boolean }) {
  const { tab, hideMark } = props
  return (
    <div className={styles.tab}>
      <div className={styles.label}>
        {tab.text}
        {!hideMark && (
          <div className={styles.mark}>
            <GlyphIcon icon={icons.optionMark} size={8} />
          </div>
        )}
      </div>
    </div>
  )
}
