import { type ReactNode, useState } from 'react'
import { useOwned } from '#app/arch/useOwned.ts'
import { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { BrimloBottomBarContainer } from '#app/ui/bars/BrimloBottomBarContainer.tsx'
import { BrimloButton } from '#app/ui/buttons/BrimloButton.tsx'
import { icons } from '#app/ui/icons/icons.ts'
import { PageController } from '#app/ui/pages/PageController.ts'
import { PageView } from '#app/ui/pages/PageView.tsx'
import {
  BrimloAppBarActionButton,
  BrimloAppBarActionButtonWithDot,
} from '#app/ui/scaffold/BrimloAppBarActionButton.tsx'
import { BrimloDialogController } from '#app/ui/scaffold/BrimloDialogController.ts'
import { BrimloScaffold } from '#app/ui/scaffold/BrimloScaffold.tsx'
import { BrimloTitleAppBar } from '#app/ui/scaffold/BrimloTitleAppBar.tsx'
import { TabTitleAppBar } from '#app/ui/scaffold/TabTitleAppBar.tsx'
import { Scroller } from '#app/ui/scroll/Scroller.tsx'

const nothing = () => {}
const news = new ValueNotifier(true)

const search = <BrimloAppBarActionButton icon={icons.search} text="搜索" onTap={nothing} />
const follow = (
  <BrimloAppBarActionButtonWithDot
    icon={icons.follow}
    text="关注"
    dotNotifier={news}
    onTap={nothing}
  />
)
const save = <BrimloAppBarActionButton text="保存" onTap={nothing} />

export function ScaffoldGallery() {
  return (
    <>
      <section style={{ display: 'grid', gridTemplateColumns: '100%', gap: 8, minWidth: 0 }}>
        <BrimloTitleAppBar title="首页" />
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
          showBottomBorder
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
      </section>
      <TabsForTitle />
      <section style={{ height: 560, borderRadius: 12, overflow: 'clip' }}>
        <BrimloScaffold
          appBar={<BrimloTitleAppBar title="创建房间" hideBackButton={false} showBottomBorder />}
          bottomBar={
            <BrimloBottomBarContainer showTopBorder>
              <div style={{ padding: '5px 16px' }}>
                <BrimloButton variant="gradient" size="s44">
                  创建
                </BrimloButton>
              </div>
            </BrimloBottomBarContainer>
          }
        >
          <Scroller>
            <div style={{ padding: '0 16px var(--scaffoldPaddingBottom)' }}>
              <Dialogs />
              {Array.from({ length: 20 }, (_, row) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: they never change
                <p key={row}>第 {row + 1} 行</p>
              ))}
            </div>
          </Scroller>
        </BrimloScaffold>
      </section>
    </>
  )
}

/** A title that gives way to tabs, as a page does by scrolling. */
function TabsForTitle() {
  const pages = useOwned(() => new PageController())
  const [progress, setProgress] = useState(1)
  const tabs = ['推荐', '攻略', '视频', '活动']
  return (
    <section style={{ display: 'grid', gap: 8 }}>
      <TabTitleAppBar
        title="话题"
        titleColor="var(--colorTextPrimary)"
        controller={pages}
        tabs={tabs}
        actions={search}
        progress={progress}
      />
      <div style={{ height: 40 }}>
        <PageView controller={pages} count={tabs.length} build={(page) => <p>{tabs[page]}</p>} />
      </div>
      <input
        type="range"
        aria-label="滚动"
        min={0}
        max={1}
        step={0.01}
        value={progress}
        onChange={(event) => setProgress(event.target.valueAsNumber)}
      />
    </section>
  )
}

function Dialogs(): ReactNode {
  const context = useViewContext()
  const [answer, setAnswer] = useState('')
  const ask = async () => {
    const stops = await BrimloDialogController.of(context).showDialog<boolean>(
      '停止加速可能会导致游戏断线，是否停止？',
      (close) => close(false),
      (close) => close(true),
      '是否确定停止加速？',
      { confirmText: '确定' },
    )
    setAnswer(stops ? '已停止' : '继续加速')
  }
  return (
    <>
      <BrimloButton variant="weak" size="s40" onPressed={ask}>
        停止加速
      </BrimloButton>
      <output>{answer}</output>
    </>
  )
}
