/*
 * Shows the tab bars in their variants: underlined, segmented, with a separate view for the
 * selected tab, and with colours of their own. A bar works with a BrimloTabLayoutController, so
 * each is wrapped in a Choice, which makes one and hands it to the function inside. The bars
 * therefore change independently of each other, and the gallery itself holds no state.
 */
import type { CSSProperties, ReactNode } from 'react'
import { useOwned } from '#app/arch/useOwned.ts'
import { Exhibit } from '#app/ui/gallery/Exhibit.tsx'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { accIcons, icons } from '#app/ui/icons/icons.ts'
import { BrimloFilterTab } from '#app/ui/tabs/BrimloFilterTab.tsx'
import { BrimloStyledTabBar } from '#app/ui/tabs/BrimloStyledTabBar.tsx'
import { BrimloTabBar } from '#app/ui/tabs/BrimloTabBar.tsx'
import { BrimloTabLayout } from '#app/ui/tabs/BrimloTabLayout.tsx'
import { BrimloTabLayoutController } from '#app/ui/tabs/BrimloTabLayoutController.ts'

/**
 * A dark ground for the bar with its own colours. Its labels are white at different opacities, cc
 * being 204 / 255 = 80% for the selected one, and would hardly show on a light page.
 */
const card: CSSProperties = {
  width: 'fit-content',
  padding: 12,
  background: 'linear-gradient(160deg, #2b3a55, #141a24)',
  borderRadius: 8,
}
/**
 * Wraps each name as a tab: texts('正文', '评论') gives [{ text: '正文' }, { text: '评论' }]. Each call
 * makes a new array, so the ones written inside the markup are rebuilt whenever it is rendered.
 */
const texts = (...all: string[]) => all.map((text) => ({ text }))
/**
 * Several bars share these eight tabs. Those that need fewer take a slice, which is a copy and
 * leaves this array whole. A start of 5 in the full bar means 独立游戏.
 */
const kinds = texts('推荐', '热门', '新品预约', '单机', '联机合作', '独立游戏', '角色扮演', '策略')

/** Gives a bar a selected tab of its own. */
function Choice(props: {
  /**
   * Counts from 0 and has to be below the number of tabs in the bar. Left out, it reaches the
   * controller as undefined, and the controller decides where to begin.
   */
  start?: number
  /**
   * A function and not an element, because the bar can't be described before its controller
   * exists. It runs as part of rendering Choice, so a hook called in it would belong to Choice.
   */
  children: (controller: BrimloTabLayoutController) => ReactNode
}) {
  const { start: initialIndex, children } = props
  // Adds no element around the bar, which therefore takes part directly in the layout outside. The
  // flex row with 价格趋势 relies on this to push text and bar to opposite ends.
  return children(useOwned(() => new BrimloTabLayoutController({ initialIndex })))
}

/**
 * The extras match the tabs by position. The empty string keeps the place of 只看作者; without it 1.2万
 * would move from the third tab to the second. In the bar of filter tabs, index % 2 hides the mark
 * at 0 and 2 and leaves it at 1 and 3.
 */
export function TabsGallery() {
  // The bar with its own colours takes tabs of a shape chosen here, an icon and a name, which its
  // build function turns into a view. The name isn't drawn, so it is given as the label of an
  // element with the role of an image; otherwise a screen reader would have only the icon to go
  // by.
  return (
    <>
      <Exhibit title="下划线">
        <Choice>
          {(choice) => <BrimloTabBar.lined controller={choice} tabs={kinds.slice(0, 3)} />}
        </Choice>
        <Choice start={5}>
          {(choice) => <BrimloTabBar.lined controller={choice} tabs={kinds} />}
        </Choice>
        <Choice start={1}>
          {(choice) => (
            <BrimloTabBar.lined controller={choice} tabs={texts('正文', '评论')} evenly />
          )}
        </Choice>
        <Choice>
          {(choice) => (
            <BrimloTabBar.lined
              controller={choice}
              tabs={texts('评论', '只看作者', '赞和收藏')}
              extra={[<small key="comments">128</small>, '', <small key="likes">1.2万</small>]}
              extraSpacing={3}
            />
          )}
        </Choice>
        <Choice start={1}>
          {(choice) => (
            <BrimloTabBar.lined
              controller={choice}
              tabs={texts('近7天', '近30天', '全部')}
              fontSize={12}
              selectedTextColor="var(--colorStatusDanger)"
            />
          )}
        </Choice>
        <Choice start={1}>
          {(choice) => (
            <div style={{ height: 42 }}>
              <BrimloTabLayout
                controller={choice}
                tabs={kinds.slice(0, 4)}
                build={(tab, index) => <BrimloFilterTab tab={tab} hideMark={index % 2 === 0} />}
                isScrollable
              />
            </div>
          )}
        </Choice>
      </Exhibit>
      <Exhibit title="分段">
        <Choice start={1}>
          {(choice) => <BrimloTabBar.filled controller={choice} tabs={kinds.slice(0, 4)} />}
        </Choice>
        <Choice>
          {(choice) => (
            <BrimloTabBar.filled
              controller={choice}
              tabs={[
                { icon: icons.follow, text: '关注' },
                { icon: icons.search, text: '发现' },
                { icon: icons.logo, text: '加速' },
              ]}
            />
          )}
        </Choice>
        <div style={{ display: 'flex', justifyContent: 'space-between', alignItems: 'center' }}>
          价格趋势
          <Choice start={2}>
            {(choice) => (
              <BrimloTabBar.filled
                controller={choice}
                tabs={texts('12个月', '6个月', '3个月')}
                compact
                isScrollable
                padding={1}
              />
            )}
          </Choice>
        </div>
      </Exhibit>
      <Exhibit title="选中后换一种样子">
        <Choice>
          {(choice) => (
            <BrimloTabBar.views
              controller={choice}
              tabs={['热门加速', '翻译球', '我的'].map((name) => ({
                selectedView: <b>{name}</b>,
                unselectedView: name,
              }))}
            />
          )}
        </Choice>
      </Exhibit>
      <Exhibit title="自定颜色">
        <div style={card}>
          <Choice start={1}>
            {(choice) => (
              <div style={{ width: 'fit-content', borderRadius: 3, background: '#ffffff0d' }}>
                <BrimloStyledTabBar
                  controller={choice}
                  tabs={[
                    { icon: accIcons.home, name: '首页' },
                    { icon: accIcons.mine, name: '我的' },
                    { icon: icons.search, name: '搜索' },
                  ]}
                  build={({ icon, name }) => (
                    <div role="img" aria-label={name} style={{ padding: '4px 12px' }}>
                      <GlyphIcon icon={icon} size={16} />
                    </div>
                  )}
                  indicator={<div style={{ borderRadius: 3, background: '#ffffff1a' }} />}
                  isScrollable
                  labelColor="#ffffffcc"
                  unselectedLabelColor="#ffffff59"
                />
              </div>
            )}
          </Choice>
        </div>
      </Exhibit>
    </>
  )
}
