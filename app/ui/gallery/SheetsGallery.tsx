import { useState } from 'react'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { BrimloButton } from '#app/ui/buttons/BrimloButton.tsx'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { icons } from '#app/ui/icons/icons.ts'
import { Scroller } from '#app/ui/scroll/Scroller.tsx'
import { BottomSheetContentText } from '#app/ui/sheet/BottomSheetContentText.tsx'
import { showBrimloBottomDialog } from '#app/ui/sheet/showBrimloBottomDialog.tsx'
import { showBrimloBottomIconDialog } from '#app/ui/sheet/showBrimloBottomIconDialog.tsx'
import { showBrimloBottomSelector } from '#app/ui/sheet/showBrimloBottomSelector.tsx'
import { showBrimloBottomSheet } from '#app/ui/sheet/showBrimloBottomSheet.tsx'
import { showFilterSelectBottomSheet } from '#app/ui/sheet/showFilterSelectBottomSheet.tsx'

const regions = ['自动选择', '亚洲 · 香港', '亚洲 · 东京', '欧洲 · 法兰克福', '北美 · 洛杉矶'].map(
  (label, value) => ({ label, value, enabled: value !== 3 }),
)
const servers = Array.from({ length: 40 }, (_, value) => ({
  label: `${value + 1} 号服务器`,
  value,
}))

const paragraph = { padding: 16, font: 'var(--regular14)', color: 'var(--colorTextSecondary)' }

/** Each opens a sheet and answers what that closes with. */
const sheets: Record<string, (context: ViewContext) => Promise<unknown>> = {
  面板: (context) => showBrimloBottomSheet(context, <Answers />, { label: '评价' }),
  长列表: (context) =>
    showBrimloBottomSheet(context, <Servers />, { label: '服务器', maxHeight: '75cqh' }),
  对话框: (context) =>
    showBrimloBottomDialog(
      context,
      <div style={paragraph}>新的加速节点已上线，切换后当前对局不会中断。</div>,
      {
        label: '切换节点',
        title: '切换节点',
        cancelText: '暂不',
        onConfirmed: (sheet) => sheet.close('切换'),
      },
    ),
  图标对话框: (context) =>
    showBrimloBottomIconDialog(
      context,
      <BottomSheetContentText
        text="根据相关规定，请填写真实的**姓名**和**身份证件号码**。"
        style={{ color: 'var(--colorTextTertiary)' }}
      />,
      {
        label: '实名认证',
        title: '实名认证',
        icon: <GlyphIcon icon={icons.logo} size={40} />,
        confirmText: '去认证',
        showCloseIcon: true,
      },
    ),
  选择器: (context) =>
    showBrimloBottomSelector(context, regions, { title: '加速区服', defaultValue: 1 }),
  无默认选项: (context) => showBrimloBottomSelector(context, regions.slice(0, 3)),
  长选择器: (context) =>
    showBrimloBottomSelector(context, servers, { title: '服务器', defaultValue: 2 }),
  深色选择器: (context) => showFilterSelectBottomSheet(context, regions, 0, '卡片排序'),
}

export function SheetsGallery() {
  const context = useViewContext()
  const [answer, setAnswer] = useState('')
  return (
    <section style={{ display: 'grid', gap: 8 }}>
      {Object.entries(sheets).map(([name, open]) => (
        <BrimloButton
          key={name}
          variant="weak"
          size="s40"
          onPressed={async () => setAnswer(JSON.stringify(await open(context)) ?? '没有选择')}
        >
          {name}
        </BrimloButton>
      ))}
      <output>{answer}</output>
    </section>
  )
}

/** Closes its own sheet. */
function Answers() {
  const sheet = useViewContext()
  return (
    <div style={{ display: 'grid', gap: 12, padding: 16 }}>
      <span style={{ font: 'var(--medium16)' }}>加速效果如何？</span>
      {['流畅', '偶尔卡顿', '无法使用'].map((answer) => (
        <BrimloButton key={answer} variant="weak" size="s44" onPressed={() => sheet.close(answer)}>
          {answer}
        </BrimloButton>
      ))}
    </div>
  )
}

function Servers() {
  return (
    <>
      <div style={{ padding: 14, font: 'var(--medium15)', textAlign: 'center' }}>服务器</div>
      <Scroller>
        {servers.map(({ label }) => (
          <div key={label} style={{ padding: '14px 16px' }}>
            {label}
          </div>
        ))}
      </Scroller>
    </>
  )
}
