import { useState } from 'react'
import { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import { BrimloCheckBox } from '#app/ui/controls/BrimloCheckBox.tsx'
import { BrimloMultiRadioGroupField } from '#app/ui/controls/BrimloMultiRadioGroupField.tsx'
import { BrimloRadioGroupFormField } from '#app/ui/controls/BrimloRadioGroupFormField.tsx'
import { BrimloSwitch } from '#app/ui/controls/BrimloSwitch.tsx'
import { BrimloSwitchBox } from '#app/ui/controls/BrimloSwitchBox.tsx'
import { BrimloFollowCheckBox } from '#app/ui/controls/BrimloVerticalCheckBox.tsx'
import { RadioButton } from '#app/ui/controls/RadioButton.tsx'

const row = { display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: 16 } as const
const agreed = new ValueNotifier(true)
const platforms = ['全部', 'PC', '主机', '手机', '掌机'].map((label, value) => ({ label, value }))
const orders = [
  { label: '综合', value: 'all' },
  { label: '最新', value: 'new' },
  { label: '折扣最多', value: 'discount' },
  { label: '即将推出', value: 'soon', enabled: false },
]

export function ControlsGallery() {
  return (
    <>
      <section>
        <BrimloRadioGroupFormField
          options={orders}
          defaultValue="new"
          onChangeType="autoSave"
          onChanged={() => {}}
        />
      </section>
      <section>
        <BrimloMultiRadioGroupField
          options={platforms}
          selectedIndexes={[1, 3]}
          defaultIndexes={[]}
          onChangeType="autoSave"
          onChanged={() => {}}
        />
      </section>
      <section style={row}>
        {[12, 16, 20].map((size) => (
          <span key={size} style={row}>
            <RadioButton selected size={size} />
            <RadioButton selected={false} size={size} />
          </span>
        ))}
      </section>
      <section style={row}>
        {(['small', 'medium16', 'medium'] as const).map((size) => (
          <BrimloCheckBox key={size} notifier={agreed} size={size}>
            我已阅读并同意用户协议
          </BrimloCheckBox>
        ))}
      </section>
      <section style={row}>
        <Follow wishlist={false} />
        <Follow wishlist />
      </section>
      <section style={row}>
        <BrimloSwitchBox value aria-label="公开" />
        <BrimloSwitchBox value={false} aria-label="加密" />
        <BrimloSwitch value size="small" />
        <BrimloSwitch value={false} size="small" />
      </section>
    </>
  )
}

function Follow({ wishlist }: { wishlist: boolean }) {
  const [value, setValue] = useState(wishlist)
  return (
    <BrimloFollowCheckBox value={value} wishlist={wishlist} onPressed={() => setValue(!value)} />
  )
}
