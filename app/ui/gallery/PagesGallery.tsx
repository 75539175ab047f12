/*
 * Shows pages that are swiped sideways, with the marks and tabs that go with them, and a row of
 * tags that leaves out what does not fit. Each example is held together by a PageController: the
 * view and its tab bar or indicator get the same one, so neither has to tell the other about a
 * change. The controllers are made through useOwned, which ties them to the component that uses
 * them.
 */
import { useState } from 'react'
import { useOwned } from '#app/arch/useOwned.ts'
import { useValue } from '#app/arch/useValue.ts'
import { Exhibit, Screen } from '#app/ui/gallery/Exhibit.tsx'
import styles from '#app/ui/gallery/PagesGallery.module.css'
import { TightFlex } from '#app/ui/layout/TightFlex.tsx'
import { BrimloBannerIndicator } from '#app/ui/pages/BrimloBannerIndicator.tsx'
import { BrimloPageViewIndicator } from '#app/ui/pages/BrimloPageViewIndicator.tsx'
import { PageController } from '#app/ui/pages/PageController.ts'
import { PageView } from '#app/ui/pages/PageView.tsx'
import { Scroller } from '#app/ui/scroll/Scroller.tsx'
import { BrimloTabBar } from '#app/ui/tabs/BrimloTabBar.tsx'

/**
 * Used for list rows, tags and the names on slides. Slides look a name up by page number, so there
 * must be at least as many games as gradients; now there are seven for five.
 */
const games = ['星海远征', '山海旅人', '极速边境', '深空信号', '王国纪事', '夜航船', '像素农场']
/**
 * Their number is also the page count of the view below, so a tab added here brings its page
 * along.
 */
const tabs = [{ text: '当前热门' }, { text: '翻译球' }, { text: '我的游戏' }]
const gradients = ['Blue', 'Purple', 'Yellow', 'Green', 'Red']

export function PagesGallery() {
  // Pages count from zero: the lists open at 翻译球, and the slides below at the third gradient,
  // Yellow.
  const lists = useOwned(() => new PageController({ initialPage: 1 }))
  const slides = useOwned(() => new PageController({ initialPage: 2 }))
  return (
    <>
      <Exhibit title="标签与页面一起动">
        <Screen height={250}>
          <BrimloTabBar.lined controller={lists} tabs={tabs} />
          <div className={styles.lists}>
            <PageView
              controller={lists}
              count={tabs.length}
              build={(page) => (
                <Scroller>
                  {games.map((game) => (
                    <div key={game} className={styles.row}>
                      {game}
                      <span>{tabs[page]?.text}</span>
                    </div>
                  ))}
                </Scroller>
              )}
            />
          </div>
        </Screen>
      </Exhibit>
      <Exhibit title="整页">
        <div className={styles.slides}>
          <PageView
            controller={slides}
            count={gradients.length}
            build={(page) => <Slide page={page} />}
          />
        </div>
        <div className={styles.middle}>
          <BrimloPageViewIndicator controller={slides} count={gradients.length} />
        </div>
      </Exhibit>
      <Exhibit title="露出两侧">
        <Banner />
      </Exhibit>
      <Exhibit title="放不下的就不显示">
        <Tags />
      </Exhibit>
    </>
  )
}

/**
 * Page 2 gives var(--gradientYellow) and the name 极速边境. The page must lie within gradients, which
 * the counts passed to both views ensure.
 */
function Slide({ page }: { page: number }) {
  return (
    <div className={styles.slide} style={{ background: `var(--gradient${gradients[page]})` }}>
      {games[page]}
    </div>
  )
}

function Banner() {
  // A page takes 0.8 of the width, and the remaining fifth lets the neighbours show. Starting at
  // page 1 means that there is a neighbour on both sides from the beginning.
  const cards = useOwned(() => new PageController({ initialPage: 1, viewportFraction: 0.8 }))
  // The banner indicator takes a plain number and not the controller, so the index is read with a
  // hook here. A change of page therefore renders Banner again, but not the whole gallery.
  return (
    <div className={styles.slides}>
      <PageView
        controller={cards}
        count={gradients.length}
        build={(page) => (
          <div className={styles.card}>
            <Slide page={page} />
          </div>
        )}
      />
      <div className={styles.marks}>
        <BrimloBannerIndicator count={gradients.length} currentIndex={useValue(cards.index)} />
      </div>
    </div>
  )
}

/** Tags in a row that can be made narrower. */
function Tags() {
  // A percentage of the available width. The slider runs from 10 to 100, the usual maximum of a
  // range input, and narrowing the row shows tags dropping out.
  const [width, setWidth] = useState(70)
  return (
    <>
      <div style={{ width: `${width}%` }}>
        <TightFlex truncate keepFirst unconstrainedChildren>
          {games.map((game) => (
            <div key={game} className={styles.tag}>
              {game}
            </div>
          ))}
        </TightFlex>
      </div>
      <input
        type="range"
        className={styles.range}
        aria-label="宽度"
        min={10}
        value={width}
        onChange={(event) => setWidth(event.target.valueAsNumber)}
      />
    </>
  )
}
