import type { CSSProperties } from 'react'
import { BrimloTabLayout, type TabLayoutProps } from '#app/ui/tabs/BrimloTabLayout.tsx'

interface StyledTabBarProps<Tab>
  extends Pick<
    TabLayoutProps<Tab>,
    'controller' | 'tabs' | 'build' | 'indicator' | 'isScrollable'
  > {
  readonly labelColor?: string
  readonly unselectedLabelColor?: string
  readonly labelStyle?: CSSProperties
  readonly unselectedLabelStyle?: CSSProperties
}

/**
 * A bar of a feature's own tabs. Text and icons in them take the look of their tab: colour and weight
 * blend between the two styles, all else is as in `labelStyle`.
 */
export function BrimloStyledTabBar<Tab>(props: StyledTabBarProps<Tab>) {
  const { build, labelStyle = {}, unselectedLabelStyle = labelStyle, ...layout } = props
  const { color, fontWeight, ...common } = labelStyle
  const look = {
    display: 'contents',
    '--selectedColor': props.labelColor ?? color,
    '--unselectedColor': props.unselectedLabelColor ?? unselectedLabelStyle.color,
    '--selectedWeight': fontWeight,
    '--unselectedWeight': unselectedLabelStyle.fontWeight,
  } as CSSProperties
  return (
    <div style={look}>
      <BrimloTabLayout
        {...layout}
        build={(tab, index) => (
          <div style={{ lineHeight: 1, ...common, fontWeight: 'inherit' }}>{build(tab, index)}</div>
        )}
      />
    </div>
  )
}
