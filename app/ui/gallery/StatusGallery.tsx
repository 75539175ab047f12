import { useState } from 'react'
import { BrimloBottomBarContainer } from '#app/ui/bars/BrimloBottomBarContainer.tsx'
import { BrimloBottomNavigationBar } from '#app/ui/bars/BrimloBottomNavigationBar.tsx'
import { BrimloCard } from '#app/ui/bars/BrimloCard.tsx'
import { BrimloButton } from '#app/ui/buttons/BrimloButton.tsx'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { accIcons, icons } from '#app/ui/icons/icons.ts'
import { BrimloCircularProgressIndicator } from '#app/ui/status/BrimloCircularProgressIndicator.tsx'
import { BrimloEmptyStatus } from '#app/ui/status/BrimloEmptyStatus.tsx'
import { BrimloErrorStatus } from '#app/ui/status/BrimloErrorStatus.tsx'
import { BrimloLinearGradientProgressBar } from '#app/ui/status/BrimloLinearGradientProgressBar.tsx'
import { BrimloProgressIndicator } from '#app/ui/status/BrimloProgressIndicator.tsx'
import { BrimloRedDotBadge } from '#app/ui/status/BrimloRedDotBadge.tsx'

const row = { display: 'flex', alignItems: 'center', gap: 24 } as const
const items = [
  { label: '首页', icon: accIcons.home, activeIcon: accIcons.homeSelected },
  { label: '我的', icon: accIcons.mine, activeIcon: accIcons.mineSelected },
]

export function StatusGallery() {
  const [index, setIndex] = useState(0)
  return (
    <>
      <section style={{ height: 180 }}>
        <BrimloEmptyStatus />
      </section>
      <section style={{ height: 180 }}>
        <BrimloErrorStatus onTap={() => {}} />
      </section>
      <section style={row}>
        <BrimloRedDotBadge showDot>
          <GlyphIcon icon={icons.search} />
        </BrimloRedDotBadge>
        <BrimloCircularProgressIndicator />
        <BrimloCircularProgressIndicator value={0.7} />
        <BrimloCircularProgressIndicator size={14} strokeWidth={2} value={0.4} />
        <BrimloCircularProgressIndicator variant="iosLike" size={24} />
      </section>
      <section style={{ display: 'grid', gap: 16 }}>
        <BrimloProgressIndicator
          value={0.3}
          height={4}
          trackColor="var(--colorBgMuted)"
          thumbColor="var(--generalColorPrimary100)"
        />
        <div style={{ padding: 12, background: '#131926' }}>
          <BrimloLinearGradientProgressBar value={0.62} startColor="#92a525" endColor="#d4e157" />
        </div>
      </section>
      <section>
        <BrimloCard color="var(--colorBgSubtle)">
          <div style={{ padding: 12 }}>手机号</div>
        </BrimloCard>
      </section>
      <section style={{ margin: '0 -16px' }}>
        <BrimloBottomBarContainer showTopBorder padding="10px 12px 0">
          <BrimloButton variant="gradient" size="s44">
            确定
          </BrimloButton>
        </BrimloBottomBarContainer>
      </section>
      <section style={{ margin: '0 -16px' }}>
        <BrimloBottomNavigationBar
          items={items}
          currentIndex={index}
          onTap={setIndex}
          decoration={{ borderTop: 'var(--hairline) solid var(--colorBorderStrong)' }}
          center={<RoundButton />}
        />
      </section>
    </>
  )
}

function RoundButton() {
  const look = { width: 38, height: 38, padding: 0, border: 0, borderRadius: '50%' }
  const colors = { color: 'var(--colorTextInverse)', background: 'var(--colorTextPrimary)' }
  return (
    <button
      type="button"
      aria-label="加速"
      style={{ ...look, ...colors, display: 'grid', placeContent: 'center' }}
    >
      <GlyphIcon icon={icons.logo} size={20} />
    </button>
  )
}
