import type { BrimloTab } from '#app/ui/tabs/BrimloTab.ts'
import { BrimloTabLayout, type TabLayoutProps } from '#app/ui/tabs/BrimloTabLayout.tsx'
import { BrimloWidgetTab } from '#app/ui/tabs/BrimloWidgetTab.tsx'
import { FilledTabBar } from '#app/ui/tabs/FilledTabBar.tsx'
import { LinedTabBar } from '#app/ui/tabs/LinedTabBar.tsx'

/**
 * Tab bars made of descriptions: `<BrimloTabBar.lined controller={pages} tabs={[{ text: '评论' }]} />`.
 * `BrimloStyledTabBar` and `BrimloTabLayout` draw tabs in a way of one's own.
 */
export const BrimloTabBar = { lined: LinedTabBar, filled: FilledTabBar, views: ViewTabBar }

type ViewTabBarProps<Value> = Pick<
  TabLayoutProps<BrimloTab<Value>>,
  'controller' | 'tabs' | 'onChanged'
>

/** Views side by side that change when they are selected, without an indicator. */
function ViewTabBar<Value>(props: ViewTabBarProps<Value>) {
  const last = props.tabs.length - 1
  return (
    <div style={{ height: 20 }}>
      <BrimloTabLayout
        {...props}
        build={(tab, index) => <BrimloWidgetTab tab={tab} isLast={index === last} />}
        isScrollable
      />
    </div>
  )
}
