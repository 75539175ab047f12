/*
 * Shows the controls for choosing and switching, most of them live, so that they can be tried by
 * hand. The radio fields are given what they start with and callbacks that do nothing. Check
 * boxes, follow buttons and the row with a switch are wrapped in small components below, so that
 * each sample holds its own state and a tap renders no more than that sample.
 */
import { useState } from 'react'
import { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import { BrimloCheckBox } from '#app/ui/controls/BrimloCheckBox.tsx'
import { BrimloMultiRadioGroupField } from '#app/ui/controls/BrimloMultiRadioGroupField.tsx'
import { BrimloRadioGroupFormField } from '#app/ui/controls/BrimloRadioGroupFormField.tsx'
import { BrimloSwitch } from '#app/ui/controls/BrimloSwitch.tsx'
import { BrimloSwitchBox } from '#app/ui/controls/BrimloSwitchBox.tsx'
import { BrimloFollowCheckBox } from '#app/ui/controls/BrimloVerticalCheckBox.tsx'
import { RadioButton } from '#app/ui/controls/RadioButton.tsx'
import { Exhibit, Specimen } from '#app/ui/gallery/Exhibit.tsx'
import { BrimloInkWell } from '#app/ui/ink/BrimloInkWell.tsx'

/**
 * The value is the place in the list, so 全部 is 0 and the indexes 1 and 3 chosen below are PC and
 * 手机.
 */
const platforms = ['全部', 'PC', '主机', '手机', '掌机'].map((label, value) => ({ label, value }))
/**
 * The default chosen below is 'new', the second of these; the last one shows how a disabled option
 * looks.
 */
const orders = [
  { label: '综合', value: 'all' },
  { label: '最新', value: 'new' },
  { label: '折扣最多', value: 'discount' },
  { label: '即将推出', value: 'soon', enabled: false },
]
const setting = {
  display: 'flex',
  justifyContent: 'space-between',
  alignItems: 'center',
  padding: '14px 12px',
  background: 'var(--colorBgSubtle)',
}

export function ControlsGallery() {
  // The sizes in pixels and by name serve both as a prop and as the label under the sample. The
  // switches shown for their size have a fixed value and no callback.
  return (
    <>
      <Exhibit title="单选">
        <BrimloRadioGroupFormField
          options={orders}
          defaultValue="new"
          onChangeType="autoSave"
          onChanged={() => {}}
        />
      </Exhibit>
      <Exhibit title="多选">
        <BrimloMultiRadioGroupField
          options={platforms}
          selectedIndexes={[1, 3]}
          defaultIndexes={[]}
          onChangeType="autoSave"
          onChanged={() => {}}
        />
      </Exhibit>
      <Exhibit title="勾选">
        {(['small', 'medium16', 'medium'] as const).map((size) => (
          <Agreement key={size} size={size} />
        ))}
      </Exhibit>
      <Exhibit title="关注" inRows>
        <Follow wishlist={false} />
        <Follow wishlist />
      </Exhibit>
      <Exhibit title="开关">
        <Setting />
      </Exhibit>
      <Exhibit title="开关的尺寸" inRows>
        {(['standard', 'small'] as const).map((size) => (
          <Specimen key={size} label={size}>
            <div style={{ display: 'flex', gap: 12 }}>
              <BrimloSwitchBox value size={size} aria-label="公开" />
              <BrimloSwitchBox value={false} size={size} aria-label="加密" />
            </div>
          </Specimen>
        ))}
      </Exhibit>
      <Exhibit title="圆形标记" inRows>
        {[12, 16, 20].map((size) => (
          <Specimen key={size} label={size}>
            <div style={{ display: 'flex', gap: 8 }}>
              <RadioButton selected size={size} />
              <RadioButton selected={false} size={size} />
            </div>
          </Specimen>
        ))}
      </Exhibit>
    </>
  )
}

function Agreement({ size }: { size: 'small' | 'medium16' | 'medium' }) {
  // The initialiser runs once per mounted sample, so later renders keep the same notifier and with
  // it the user's tick. The small box starts empty and the two others ticked, which shows both
  // states at once.
  const [agreed] = useState(() => new ValueNotifier(size !== 'small'))
  return (
    <BrimloCheckBox notifier={agreed} size={size} mainAxisAlignment="start">
      我已阅读并同意用户协议和隐私政策
    </BrimloCheckBox>
  )
}

function Follow({ wishlist }: { wishlist: boolean }) {
  // The prop wishlist does two things: it picks the kind of button for good and gives the state it
  // starts in. So the plain one starts as not followed and the wish list one as followed, and taps
  // change only the value.
  const [value, setValue] = useState(wishlist)
  return (
    <BrimloFollowCheckBox value={value} wishlist={wishlist} onPressed={() => setValue(!value)} />
  )
}

/** The row takes the taps of its switch. */
function Setting() {
  // One state feeds both aria-checked on the row and the drawn switch, so what is announced and
  // what is seen agree. The switch itself gets no callback.
  const [on, setOn] = useState(true)
  return (
    <BrimloInkWell
      role="switch"
      aria-checked={on}
      everyTap
      borderRadius={8}
      onTap={() => setOn(!on)}
    >
      <div style={setting}>
        自动切换最快节点
        <BrimloSwitch value={on} />
      </div>
    </BrimloInkWell>
  )
}
