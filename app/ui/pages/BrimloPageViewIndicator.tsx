import type { CSSProperties } from 'react'
import styles from '#app/ui/pages/BrimloPageViewIndicator.module.css'
import type { PageController } from '#app/ui/pages/PageController.ts'
import { BrimloTabLayout } from '#app/ui/tabs/BrimloTabLayout.tsx'

/** A mark for each page. The active one slides with the pages, and a tap on a mark turns to its page. */
export function BrimloPageViewIndicator(props: {
  controller: PageController
  count: number
  activeColor?: string
  inactiveColor?: string
}) {
  const { controller, count, activeColor, inactiveColor } = props
  const look = { '--active': activeColor, '--inactive': inactiveColor } as CSSProperties
  return (
    <div className={styles.indicator} style={look}>
      <BrimloTabLayout
        controller={controller}
        tabs={[...Array(count).keys()]}
        build={(page) => <div className={styles.mark} role="img" aria-label={`第${page + 1}页`} />}
        indicator={<div className={styles.mark} data-active="" />}
        isScrollable
        indicatorInFront
      />
    </div>
  )
}
