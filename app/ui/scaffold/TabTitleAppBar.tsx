import type { ComponentProps, ReactNode } from 'react'
import type { PageController } from '#app/ui/pages/PageController.ts'
import { BrimloTitleAppBar } from '#app/ui/scaffold/BrimloTitleAppBar.tsx'
import styles from '#app/ui/scaffold/TabTitleAppBar.module.css'
import { BrimloTabLayout } from '#app/ui/tabs/BrimloTabLayout.tsx'

type TitleAppBarProps = ComponentProps<typeof BrimloTitleAppBar>

/** An app bar whose title gives way to the tabs of the page as the page scrolls. */
export function TabTitleAppBar(
  props: Pick<TitleAppBarProps, 'actions' | 'foregroundBrightness' | 'showBottomBorder'> & {
    title: string
    titleColor: string
    controller: PageController
    tabs: readonly ReactNode[]
    /** From 0, where the title is seen, to 1, where the tabs are. */
    progress: number
  },
) {
  const { title, titleColor, controller, tabs, progress, showBottomBorder, ...bar } = props
  const showsTabs = progress > 0.2
  return (
    <div className={styles.bars}>
      <div inert={!showsTabs}>
        <BrimloTitleAppBar
          {...bar}
          title={
            <div style={{ opacity: 2 * progress - 1 }}>
              <BarTabView controller={controller} tabs={tabs} />
            </div>
          }
          centerTitle={false}
          backgroundColor="transparent"
          showBottomBorder={showBottomBorder}
        />
      </div>
      <div inert={showsTabs}>
        <BrimloTitleAppBar
          {...bar}
          title={title}
          titleTextStyle={{ opacity: 1 - 2 * progress }}
          foregroundColor={titleColor}
          backgroundColor="transparent"
        />
      </div>
    </div>
  )
}

/** The tabs of a page view in place of a title: the one that is shown stands out in size. */
export function BarTabView(props: { controller: PageController; tabs: readonly ReactNode[] }) {
  return (
    <div className={styles.tabs}>
      <BrimloTabLayout
        controller={props.controller}
        tabs={props.tabs}
        build={(tab) => <div className={styles.tab}>{tab}</div>}
        isScrollable
      />
    </div>
  )
}
