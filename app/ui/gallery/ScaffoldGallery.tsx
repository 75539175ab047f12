/*
 * Shows app bars, a whole page and a bottom navigation bar as exhibits of the gallery. Elements
 * and data that stay the same between renders are built once at module level, and some are shared
 * by several bars. What changes sits in the small component that needs it: one holds the
 * controller and progress of the tabbed title, the other the selected navigation item. Moving the
 * slider or choosing an item thus renders that component again, not the whole gallery.
 */
import { useState } from 'react'
import { useOwned } from '#app/arch/useOwned.ts'
import { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import { BrimloBottomBarContainer } from '#app/ui/bars/BrimloBottomBarContainer.tsx'
import { BrimloBottomNavigationBar } from '#app/ui/bars/BrimloBottomNavigationBar.tsx'
import { BrimloCard } from '#app/ui/bars/BrimloCard.tsx'
import { BrimloButton } from '#app/ui/buttons/BrimloButton.tsx'
import { Exhibit, Screen } from '#app/ui/gallery/Exhibit.tsx'
import styles from '#app/ui/gallery/ScaffoldGallery.module.css'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { accIcons, icons } from '#app/ui/icons/icons.ts'
import { PageController } from '#app/ui/pages/PageController.ts'
import {
  BrimloAppBarActionButton,
  BrimloAppBarActionButtonWithDot,
} from '#app/ui/scaffold/BrimloAppBarActionButton.tsx'
import { BrimloScaffold } from '#app/ui/scaffold/BrimloScaffold.tsx'
import { BrimloTitleAppBar } from '#app/ui/scaffold/BrimloTitleAppBar.tsx'
import { TabTitleAppBar } from '#app/ui/scaffold/TabTitleAppBar.tsx'
import { Scroller } from '#app/ui/scroll/Scroller.tsx'

const nothing = () => {}
/**
 * Lives outside the components, so its value outlasts the mounting and unmounting of the gallery.
 * It starts as true and nothing here changes it.
 */
const news = new ValueNotifier(true)

/**
 * Used in four bars. A React element is only a description, so each place where it is rendered
 * gets an instance of its own.
 */
const search = <BrimloAppBarActionButton icon={icons.search} text="搜索" onTap={nothing} />
/**
 * Hands over the notifier itself and not its value, so the button can follow a change without this
 * module-level element being built again.
 */
const follow = (
  <BrimloAppBarActionButtonWithDot
    icon={icons.follow}
    text="关注"
    dotNotifier={news}
    onTap={nothing}
  />
)
const save = <BrimloAppBarActionButton text="保存" onTap={nothing} />

/**
 * The position in this array is the index that Navigation keeps, so a new order also changes which
 * item starts selected: index 0 is 首页.
 */
const parts = [
  { label: '首页', icon: accIcons.home, activeIcon: accIcons.homeSelected },
  { label: '我的', icon: accIcons.mine, activeIcon: accIcons.mineSelected },
]

/**
 * The long title has to stay too long for the middle of its bar, or that case is no longer shown.
 * The last bar sets its background and the brightness of its foreground together, since a
 * foreground meant for a light bar would be hard to read on a dark one.
 */
export function ScaffoldGallery() {
  return (
    <>
      <Exhibit title="标题栏">
        <div className={styles.bars}>
          <BrimloTitleAppBar title="首页" hideBackButton />
          <BrimloTitleAppBar title="个人信息" hideBackButton={false} actions={save} />
          <BrimloTitleAppBar
            title="消息中心"
            hideBackButton={false}
            actions={
              <>
                {search}
                {follow}
              </>
            }
          />
          <BrimloTitleAppBar
            title="标题很长，居中放不下时紧跟在返回按钮后面，再长就省略"
            hideBackButton={false}
            actions={search}
          />
          <BrimloTitleAppBar
            title="战绩"
            hideBackButton={false}
            actions={search}
            backgroundColor="#512422"
            foregroundBrightness="light"
          />
        </div>
      </Exhibit>
      <Exhibit title="标题随滚动换成标签">
        <TabsForTitle />
      </Exhibit>
      <Exhibit title="页面">
        <Screen height={360}>
          <BrimloScaffold
            appBar={<BrimloTitleAppBar title="创建房间" hideBackButton={false} showBottomBorder />}
            bottomBar={
              <BrimloBottomBarContainer showTopBorder padding="5px 12px">
                <BrimloButton variant="filled" size="s44">
                  创建
                </BrimloButton>
              </BrimloBottomBarContainer>
            }
          >
            <Scroller>
              <div className={styles.form}>
                <BrimloCard color="var(--colorBgSubtle)">
                  {['游戏', '区服', '人数', '语音', '密码', '备注'].map((name) => (
                    <div key={name} className={styles.row}>
                      {name}
                      <span>请选择</span>
                    </div>
                  ))}
                </BrimloCard>
              </div>
            </Scroller>
          </BrimloScaffold>
        </Screen>
      </Exhibit>
      <Exhibit title="导航栏">
        <Navigation />
      </Exhibit>
    </>
  )
}

/** A title that gives way to tabs, as a page does by scrolling. */
function TabsForTitle() {
  // Passed as a factory, so evaluating this line at a later render doesn't by itself build another
  // controller.
  const pages = useOwned(() => new PageController())
  // Bar and slider both read this one value, so they can't disagree. It starts at 1, the slider's
  // right end.
  const [progress, setProgress] = useState(1)
  // The slider plays the part of a page's scroll offset. At its middle, valueAsNumber gives the
  // number 0.5, where value would give a string, and the bar is rendered with a progress of 0.5.
  return (
    <>
      <TabTitleAppBar
        title="话题"
        titleColor="var(--colorTextPrimary)"
        controller={pages}
        tabs={['推荐', '攻略', '视频', '活动']}
        actions={search}
        progress={progress}
      />
      <input
        type="range"
        className={styles.range}
        aria-label="滚动"
        min={0}
        max={1}
        step={0.01}
        value={progress}
        onChange={(event) => setProgress(event.target.valueAsNumber)}
      />
    </>
  )
}

function Navigation() {
  // Counts from 0 within the items. The setter is itself the tap handler: a tap on 我的 sets 1, and
  // the bar is then rendered with that as its current index.
  const [index, setIndex] = useState(0)
  // The centre button is passed apart from the items, so it takes up no index. It shows an icon
  // only, which is why it needs the aria-label.
  return (
    <BrimloBottomNavigationBar
      items={parts}
      currentIndex={index}
      onTap={setIndex}
      decoration={{ borderTop: 'var(--hairline) solid var(--colorBorderStrong)' }}
      center={
        <button type="button" className={styles.round} aria-label="加速">
          <GlyphIcon icon={icons.logo} size={20} />
        </button>
      }
    />
  )
}
