import type { CSSProperties } from 'react'
import { useOwned } from '#app/arch/useOwned.ts'
import { TightFlex } from '#app/ui/layout/TightFlex.tsx'
import { BrimloBannerIndicator } from '#app/ui/pages/BrimloBannerIndicator.tsx'
import { BrimloPageViewIndicator } from '#app/ui/pages/BrimloPageViewIndicator.tsx'
import { PageController } from '#app/ui/pages/PageController.ts'
import { PageView } from '#app/ui/pages/PageView.tsx'
import { BrimloTabBar } from '#app/ui/tabs/BrimloTabBar.tsx'

const games = ['星海远征', '山海旅人', '极速边境', '深空信号', '王国纪事', '夜航船', '像素农场']
const tabs = [{ text: '当前热门' }, { text: '翻译球' }, { text: '我的游戏' }]
const row: CSSProperties = {
  padding: 12,
  borderBottom: 'var(--hairline) solid var(--colorBorderStrong)',
}
const slide: CSSProperties = {
  display: 'grid',
  placeItems: 'center',
  height: '100%',
  color: 'white',
  font: 'var(--medium18)',
}
const tag: CSSProperties = {
  marginRight: 4,
  padding: '3px 6px',
  font: 'var(--medium10)',
  color: 'var(--colorTextSecondary)',
  background: 'var(--colorBgMuted)',
  borderRadius: 2,
}

export function PagesGallery() {
  const lists = useOwned(() => new PageController({ initialPage: 1 }))
  const slides = useOwned(() => new PageController({ initialPage: 2 }))
  const cards = useOwned(() => new PageController({ initialPage: 1, viewportFraction: 0.7 }))
  return (
    <>
      <section>
        <BrimloTabBar.lined controller={lists} tabs={tabs} />
        <div style={{ height: 200, border: 'var(--hairline) solid var(--colorBorderStrong)' }}>
          <PageView
            controller={lists}
            count={tabs.length}
            build={(page) => (
              // biome-ignore lint/a11y/noNoninteractiveTabindex: keys scroll it
              <div style={{ height: '100%', overflowY: 'auto', touchAction: 'pan-y' }} tabIndex={0}>
                {games.map((game) => (
                  <div key={game} style={row}>{`${tabs[page]?.text} · ${game}`}</div>
                ))}
              </div>
            )}
          />
        </div>
      </section>
      <section style={{ display: 'grid', gap: 8, justifyItems: 'center' }}>
        <div style={{ width: '100%', height: 120, borderRadius: 8, overflow: 'clip' }}>
          <PageView
            controller={slides}
            count={5}
            build={(page) => (
              <div style={{ ...slide, background: `hsl(${page * 60 + 200} 45% 45%)` }}>
                {games[page]}
              </div>
            )}
          />
        </div>
        <BrimloPageViewIndicator controller={slides} count={5} />
      </section>
      <section style={{ position: 'relative', height: 120 }}>
        <PageView
          controller={cards}
          count={5}
          build={(page) => (
            <div style={{ height: '100%', padding: '0 6px' }}>
              <div style={{ ...slide, borderRadius: 12, background: `hsl(${page * 50} 40% 45%)` }}>
                {games[page]}
              </div>
            </div>
          )}
        />
        <div style={{ position: 'absolute', inset: 'auto 0 8px' }}>
          <BrimloBannerIndicator count={4} currentIndex={2} />
        </div>
      </section>
      <section style={{ display: 'grid', gap: 8 }}>
        {[380, 260, 140, 60].map((width) => (
          <div key={width} style={{ width, outline: '1px dashed var(--colorBorderStrong)' }}>
            <TightFlex truncate keepFirst unconstrainedChildren>
              {games.map((game) => (
                <div key={game} style={tag}>
                  {game}
                </div>
              ))}
            </TightFlex>
          </div>
        ))}
      </section>
    </>
  )
}
