import { useState } from 'react'
import { BrimloButton } from '#app/ui/buttons/BrimloButton.tsx'
import { BrimloListRefresh } from '#app/ui/scroll/BrimloListRefresh.tsx'
import { BrimloRefresh } from '#app/ui/scroll/BrimloRefresh.tsx'
import { LoadingAnimation } from '#app/ui/scroll/LoadingAnimation.tsx'
import { Racer } from '#app/ui/scroll/Racer.tsx'
import { Rest } from '#app/ui/scroll/Rest.tsx'
import { Rows } from '#app/ui/scroll/Rows.tsx'
import { ScrollController } from '#app/ui/scroll/ScrollController.ts'
import { Scroller } from '#app/ui/scroll/Scroller.tsx'
import { SliverStickyBox } from '#app/ui/scroll/SliverStickyBox.tsx'
import { useRowState } from '#app/ui/scroll/useRowState.ts'
import { BrimloEmptyStatus } from '#app/ui/status/BrimloEmptyStatus.tsx'

const frame = {
  height: 460,
  overflow: 'clip',
  border: 'var(--hairline) solid var(--colorBorderStrong)',
  borderRadius: 12,
}
const bar = { display: 'flex', gap: 8, padding: 8, background: 'var(--colorBgSurface)' }
const line = { height: 'var(--hairline)', marginLeft: 64, background: 'var(--colorBorderDefault)' }
const wait = (milliseconds: number) =>
  new Promise<void>((resolve) => setTimeout(resolve, milliseconds))

export function ScrollGallery() {
  return (
    <>
      <section style={{ display: 'flex', gap: 24, alignItems: 'center' }}>
        <Racer mood="racing" />
        <Racer mood="home" />
        <Racer mood="lost" />
        <LoadingAnimation />
      </section>
      <section style={{ minWidth: 0 }}>
        <Strip />
      </section>
      <section style={frame}>
        <Comments />
      </section>
      <section style={{ ...frame, height: 200 }}>
        <BrimloRefresh onRefresh={() => wait(1500)}>
          <Rest>
            <BrimloEmptyStatus />
          </Rest>
        </BrimloRefresh>
      </section>
    </>
  )
}

/** Pages of comments whose replies open and close. */
function Comments() {
  const [scroll] = useState(() => new ScrollController())
  const [length, setLength] = useState(30)
  const list = {
    async refresh() {
      await wait(1500)
      setLength(30)
    },
    async loadMore() {
      await wait(800)
      setLength((former) => former + 30)
      return true
    },
  }
  return (
    <BrimloListRefresh controller={scroll} list={list} paddingEnd="var(--paddingBottom)">
      <div style={{ padding: 16, font: 'var(--medium16)' }}>下拉刷新，一直往下会继续加载</div>
      <SliverStickyBox>
        <div style={bar}>
          <BrimloButton
            variant="weak"
            size="s30"
            padding="0 12px"
            onPressed={() => scroll.animateTo(0)}
          >
            回到顶部
          </BrimloButton>
          <BrimloButton
            variant="weak"
            size="s30"
            padding="0 12px"
            onPressed={() => scroll.showRow(20)}
          >
            第 20 楼
          </BrimloButton>
          <BrimloButton
            variant="weak"
            size="s30"
            padding="0 12px"
            onPressed={() => scroll.refresh()}
          >
            刷新
          </BrimloButton>
        </div>
      </SliverStickyBox>
      <Rows
        items={Array.from({ length }, (_, index) => index + 1)}
        id={(floor) => floor}
        row={(floor) => <Comment floor={floor} />}
        divider={<div style={line} />}
      />
    </BrimloListRefresh>
  )
}

function Comment({ floor }: { floor: number }) {
  const [open, setOpen] = useRowState('open', false)
  return (
    <div style={{ display: 'flex', gap: 12, padding: 12 }}>
      <div
        style={{
          width: 40,
          height: 40,
          background: `hsl(${floor * 47} 60% 70%)`,
          borderRadius: 20,
        }}
      />
      <div style={{ flex: 1 }}>
        <div style={{ font: 'var(--medium14)' }}>{floor} 楼</div>
        {'这一局的加速很稳。'.repeat((floor % 4) + 1)}
        <div style={{ height: open ? 120 : 0 }} />
        <div style={{ width: 80, marginTop: 8 }}>
          <BrimloButton variant="weak" size="s24" onPressed={() => setOpen(!open)}>
            {open ? '收起回复' : '展开回复'}
          </BrimloButton>
        </div>
      </div>
    </div>
  )
}

function Strip() {
  return (
    <Scroller axis="x">
      <Rows
        items={Array.from({ length: 40 }, (_, index) => index)}
        id={(index) => index}
        row={(index) => (
          <div
            style={{
              width: 60 + ((index * 29) % 60),
              height: 60,
              background: `hsl(${index * 31} 60% 75%)`,
              borderRadius: 8,
            }}
          />
        )}
        gap={8}
      />
    </Scroller>
  )
}
