/*
 * Shows the views for a state: nothing there, failed, loading, progress, and something new. One
 * slider value feeds the three indicators of the progress exhibit, so they can be compared at the
 * same fraction. The other exhibits have fixed props, and a tap on the failed one only brings up a
 * toast.
 */
import { useState } from 'react'
import { Exhibit, Screen, Specimen } from '#app/ui/gallery/Exhibit.tsx'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { icons } from '#app/ui/icons/icons.ts'
import { toast } from '#app/ui/overlay/toast.tsx'
import { BrimloCircularProgressIndicator } from '#app/ui/status/BrimloCircularProgressIndicator.tsx'
import { BrimloEmptyStatus } from '#app/ui/status/BrimloEmptyStatus.tsx'
import { BrimloErrorStatus } from '#app/ui/status/BrimloErrorStatus.tsx'
import { BrimloLinearGradientProgressBar } from '#app/ui/status/BrimloLinearGradientProgressBar.tsx'
import { BrimloProgressIndicator } from '#app/ui/status/BrimloProgressIndicator.tsx'
import { BrimloRedDotBadge } from '#app/ui/status/BrimloRedDotBadge.tsx'

export function StatusGallery() {
  // A fraction from 0 to 1, not a percentage: 0.4 is 40 of the slider's 100 steps. It is held here
  // because the slider and the three indicators need a common parent, so each move renders this
  // whole gallery again.
  const [value, setValue] = useState(0.4)
  // The circular indicator appears both without a value, as a sign of loading, and with one, under
  // the slider. At the slider's left end the value is 0, which is still a value and not the same
  // as leaving it out. The label 14 repeats the size of its specimen, so the two have to change
  // together.
  return (
    <>
      <Exhibit title="没有内容">
        <Screen height={180}>
          <BrimloEmptyStatus />
        </Screen>
      </Exhibit>
      <Exhibit title="加载失败，点哪里都能重试">
        <Screen height={180}>
          <BrimloErrorStatus onTap={() => toast.text('正在重试')} />
        </Screen>
      </Exhibit>
      <Exhibit title="加载中" inRows>
        <Specimen label="47">
          <BrimloCircularProgressIndicator />
        </Specimen>
        <Specimen label="14">
          <BrimloCircularProgressIndicator size={14} strokeWidth={2} />
        </Specimen>
        <Specimen label="iosLike">
          <BrimloCircularProgressIndicator variant="iosLike" size={24} />
        </Specimen>
      </Exhibit>
      <Exhibit title="进度">
        <input
          type="range"
          aria-label="进度"
          style={{ width: '100%', margin: 0, accentColor: 'var(--generalColorPrimary100)' }}
          min={0}
          max={1}
          step={0.01}
          value={value}
          onChange={(event) => setValue(event.target.valueAsNumber)}
        />
        <BrimloProgressIndicator
          value={value}
          height={4}
          trackColor="var(--colorBgMuted)"
          thumbColor="var(--generalColorPrimary100)"
        />
        <div style={{ padding: 16, background: '#131926', borderRadius: 8 }}>
          <BrimloLinearGradientProgressBar value={value} startColor="#92a525" endColor="#d4e157" />
        </div>
        <BrimloCircularProgressIndicator value={value} />
      </Exhibit>
      <Exhibit title="有新内容" inRows>
        <BrimloRedDotBadge showDot>
          <GlyphIcon icon={icons.follow} />
        </BrimloRedDotBadge>
        <BrimloRedDotBadge showDot={false}>
          <GlyphIcon icon={icons.follow} />
        </BrimloRedDotBadge>
      </Exhibit>
    </>
  )
}
