import type { BrimloTab } from '#app/ui/tabs/BrimloTab.ts'
import styles from '#app/ui/tabs/BrimloWidgetTab.module.css'

/** A tab that blends one view into another when it is selected, or plain text without them. */
export function BrimloWidgetTab({ tab, isLast }: { tab: BrimloTab; isLast: boolean }) {
  return (
    <div className={styles.tab} data-last={isLast || undefined}>
      {tab.selectedView ? (
        <>
          <div className={styles.selected}>{tab.selectedView}</div>
          <div className={styles.unselected} aria-hidden="true">
            {tab.unselectedView}
          </div>
        </>
      ) : (
        tab.text
      )}
    </div>
  )
}
