/*
 * Puts a search bar, two tabs and their pages on the home screen. One PageController joins the tab
 * bar to the pages, so a tap and a swipe act on the same state. The search bar is only a link: it
 * shows the first hot keyword and takes the whole list along to the search page.
 */
import { useEffect, useState } from 'react'
import styles from '#app/accelerator/screens/index/BrimloAccHomeScreen.module.css'
import { BrimloAccTabBar } from '#app/accelerator/screens/index/BrimloAccTabBar.tsx'
import { HomeRecommendScreen } from '#app/accelerator/screens/index/HomeRecommendScreen.tsx'
import { hotKeywords } from '#app/accelerator/screens/index/hotKeywords.ts'
import { AccSearchTextField } from '#app/accelerator/screens/search/AccSearchTextField.tsx'
import { afterFrame } from '#app/arch/afterFrame.ts'
import { useProvider } from '#app/arch/providers/useProvider.ts'
import { pushPath } from '#app/arch/routes/pushPath.ts'
import { useOwned } from '#app/arch/useOwned.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { tapTarget } from '#app/ui/ink/tapTarget.ts'
import { PageController } from '#app/ui/pages/PageController.ts'
import { PageView } from '#app/ui/pages/PageView.tsx'
import { BaseBrimloAppBar } from '#app/ui/scaffold/BaseBrimloAppBar.tsx'

const tabs = ['当前热门', '翻译球']

function buildPage(index: number) {
  // Goes by the position in tabs, so a tab that is added or moved needs a change here too.
  return index === 0 ? (
    <HomeRecommendScreen />
  ) : (
    <HomeRecommendScreen sortType="translate" hideUpper />
  )
}

/** The games that can be accelerated, and the way to search among them. */
export function BrimloAccHomeScreen() {
  const pages = useOwned(() => new PageController())
  const [isDrawn, setDrawn] = useState(false)
  // Lets the first frame pass before pages ahead of the current one are built, so they don't hold
  // it up.
  useEffect(() => void afterFrame().then(() => setDrawn(true)), [])
  return (
    <main className={styles.home}>
      <BaseBrimloAppBar head={<SearchBar />} centerTitle={false} />
      <BrimloAccTabBar tabs={tabs} controller={pages} />
      <PageView controller={pages} count={tabs.length} build={buildPage} buildsAhead={isDrawn} />
    </main>
  )
}

function SearchBar() {
  const context = useViewContext()
  // An empty list until the provider has a value; the hint then falls back to 搜索游戏.
  const keywords = useProvider(hotKeywords(), ({ value = [] }) => value)
  const open = () => void pushPath('/search', { context, arguments: { hot_keywords: keywords } })
  return (
    <div {...tapTarget(open, { role: 'link', 'aria-label': '搜索游戏' })} className={styles.search}>
      <AccSearchTextField enabled={false} hintText={keywords[0] ?? '搜索游戏'} />
    </div>
  )
}
