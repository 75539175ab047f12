/*
 * Gives the shared tab bar the looks of page tabs: names come in as plain strings, and the
 * caller's controller is handed through as it is.
 */
import styles from '#app/accelerator/screens/index/BrimloAccTabBar.module.css'
import type { PageController } from '#app/ui/pages/PageController.ts'
import { BrimloStyledTabBar } from '#app/ui/tabs/BrimloStyledTabBar.tsx'

/**
 * Both styles stand outside the component, so each render hands over the same objects.
 */
const selected = { color: 'var(--colorTextPrimary)', fontSize: 17, fontWeight: 600 }
const unselected = { color: 'var(--colorTextTertiary)', fontWeight: 400 }

/** The tabs over the pages of a screen, with a short bar under the selected one. */
export function BrimloAccTabBar(props: { tabs: readonly string[]; controller: PageController }) {
  return (
    <div className={styles.bar}>
      <BrimloStyledTabBar
        {...props}
        build={(tab) => <div className={styles.tab}>{tab}</div>}
        indicator={<div className={styles.indicator} />}
        labelStyle={selected}
        unselectedLabelStyle={unselected}
        isScrollable
      />
    </div>
  )
}
