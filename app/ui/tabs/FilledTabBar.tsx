import { BrimloIconTab } from '#app/ui/tabs/BrimloIconTab.tsx'
import type { BrimloTab } from '#app/ui/tabs/BrimloTab.ts'
import { BrimloTabLayout, type TabLayoutProps } from '#app/ui/tabs/BrimloTabLayout.tsx'
import styles from '#app/ui/tabs/FilledTabBar.module.css'

interface FilledTabBarProps<Value>
  extends Pick<
    TabLayoutProps<BrimloTab<Value>>,
    'controller' | 'tabs' | 'isScrollable' | 'onChanged'
  > {
  readonly compact?: boolean
  /** Room around the ground of the selected segment. */
  readonly padding?: number
  /** The bar's corners, as in CSS. */
  readonly radius?: string
}

/** Segments on a common ground, the selected one raised. */
export function FilledTabBar<Value>(props: FilledTabBarProps<Value>) {
  const { compact, padding = 2, radius, ...layout } = props
  return (
    <div
      className={styles.bar}
      data-compact={compact || undefined}
      style={{ borderRadius: radius }}
    >
      <BrimloTabLayout
        {...layout}
        build={(tab, index) => (
          <BrimloIconTab tab={tab} controller={layout.controller} index={index} compact={compact} />
        )}
        indicator={<div className={styles.ground} style={{ margin: padding }} />}
      />
    </div>
  )
}
