import type { CSSProperties, ReactNode } from 'react'
import { BrimloFilterTab } from '#app/ui/tabs/BrimloFilterTab.tsx'
import type { BrimloTab } from '#app/ui/tabs/BrimloTab.ts'
import { BrimloTabLayout, type TabLayoutProps } from '#app/ui/tabs/BrimloTabLayout.tsx'
import styles from '#app/ui/tabs/LinedTabBar.module.css'

interface LinedTabBarProps<Value>
  extends Pick<TabLayoutProps<BrimloTab<Value>>, 'controller' | 'tabs' | 'onChanged'> {
  /** Room on both sides of each tab: 10 pixels, or a twentieth of the screen's width `evenly`. */
  readonly tabPadding?: number
  readonly evenly?: boolean
  readonly fontSize?: number
  readonly selectedTextColor?: string
  /** One for each tab, shown after its text, coloured like it and not underlined. */
  readonly extra?: readonly ReactNode[]
  readonly extraSpacing?: number
}

/** Text tabs with a short line under the selected one. */
export function LinedTabBar<Value>(props: LinedTabBarProps<Value>) {
  const { tabPadding, evenly, fontSize, selectedTextColor, extra, extraSpacing = 0 } = props
  const side = tabPadding === undefined ? (evenly ? '5cqw' : '10px') : `${tabPadding}px`
  const look = {
    '--tabPadding': extra ? `0 0 0 ${side}` : `0 ${side}`,
    '--extraPadding': `0 ${side} 0 ${extraSpacing}px`,
    '--tabFontSize': fontSize && `${fontSize}px`,
    '--selectedColor': selectedTextColor,
  } as CSSProperties
  return (
    <div className={styles.bar} style={look}>
      <BrimloTabLayout
        controller={props.controller}
        tabs={props.tabs}
        build={(tab) => <BrimloFilterTab tab={tab} hideMark />}
        buildExtra={extra && ((_, index) => <div className={styles.extra}>{extra[index]}</div>)}
        indicator={<div className={styles.line} />}
        isScrollable
        onChanged={props.onChanged}
      />
    </div>
  )
}
