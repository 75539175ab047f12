/*
 * Shows the kit's controls one page at a time, under a theme chosen in the bottom bar. The name in
 * the route's query picks the page, and a tap in the index pushes the same route with another
 * name. The tab controller lives outside the components: the bar sets its index, and Look reads it
 * to choose the theme around the whole page.
 */
import type { ReactNode } from 'react'
import { accTheme } from '#app/accelerator/screens/accTheme.ts'
import styles from '#app/accelerator/shell/GalleryScreen.module.css'
import { IBrimloRouteNavigator } from '#app/arch/IBrimloRouteNavigator.ts'
import { useRouteArguments } from '#app/arch/stack/EntryContext.ts'
import { useValue } from '#app/arch/useValue.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { BrimloBottomBarContainer } from '#app/ui/bars/BrimloBottomBarContainer.tsx'
import { GalleryIndex } from '#app/ui/gallery/GalleryIndex.tsx'
import { type GalleryName, galleries } from '#app/ui/gallery/galleries.ts'
import { BrimloScaffold } from '#app/ui/scaffold/BrimloScaffold.tsx'
import { BrimloTitleAppBar } from '#app/ui/scaffold/BrimloTitleAppBar.tsx'
import { Scroller } from '#app/ui/scroll/Scroller.tsx'
import { BrimloTabBar } from '#app/ui/tabs/BrimloTabBar.tsx'
import { BrimloTabLayoutController } from '#app/ui/tabs/BrimloTabLayoutController.ts'
import { BrimloTheme } from '#app/ui/theme/BrimloTheme.tsx'
import { darkThemeData, lightThemeData } from '#app/ui/theme/themeData.ts'

/**
 * The order counts: a tab's index is the place of its theme here, so index 1 gives 深色 with
 * darkThemeData.
 */
const looks = [
  { text: '浅色', value: lightThemeData },
  { text: '深色', value: darkThemeData },
  { text: '加速器浅色', value: accTheme('light') },
  { text: '加速器深色', value: accTheme('dark') },
]

/** One for all pages of the gallery: they look alike. */
const look = new BrimloTabLayoutController()

/** The kit's controls in their states and in every look: "/gallery", "/gallery?name=Buttons". */
export function GalleryScreen() {
  return <GalleryPage name={useRouteArguments().query.name} />
}

/** A page of the gallery; the list of them all when there is none of that name. */
export function GalleryPage({ name }: { name: string | undefined }) {
  const context = useViewContext()
  // A missing or unknown name finds no entry, so View is undefined and the index is drawn under
  // the title 组件库.
  const { title, View } = galleries[name as GalleryName] ?? { title: '组件库' }
  // Each page is pushed on top of the last, so going back leads to the index it was opened from.
  const open = (queryParameters: { name: GalleryName }) =>
    IBrimloRouteNavigator.get.push('/gallery', { context, queryParameters })
  return (
    <Look>
      <BrimloScaffold
        appBar={<BrimloTitleAppBar title={title} />}
        bottomBar={
          <BrimloBottomBarContainer showTopBorder padding="10px 16px">
            <BrimloTabBar.filled controller={look} tabs={looks} />
          </BrimloBottomBarContainer>
        }
      >
        <Scroller>
          <div className={styles.page}>
            {View ? <View /> : <GalleryIndex open={(name) => open({ name })} />}
          </div>
        </Scroller>
      </BrimloScaffold>
    </Look>
  )
}

/** Draws only itself anew when another look is chosen. */
function Look({ children }: { children: ReactNode }) {
  // Only this component listens to the index. The children come from GalleryPage, which isn't
  // drawn again, so React gets the same elements and redraws just those that read the theme. An
  // index without an entry falls back to the light theme.
  const { value } = looks[useValue(look.index)] ?? { value: lightThemeData }
  return (
    <BrimloTheme data={value}>
      <main>{children}</main>
    </BrimloTheme>
  )
}
