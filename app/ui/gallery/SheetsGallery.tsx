/*
 * Opens bottom sheets, dialogs and selectors on demand, from three tables of named openers. An
 * opener gets a view context and passes it on to whatever shows the sheet; some then report the
 * answer in a toast. Content can answer as well: Rating closes the sheet around it with the chosen
 * text, and that is what its opener has been waiting for.
 */
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { BrimloButton } from '#app/ui/buttons/BrimloButton.tsx'
import { type Open, Openers } from '#app/ui/gallery/Openers.tsx'
import styles from '#app/ui/gallery/SheetsGallery.module.css'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { icons } from '#app/ui/icons/icons.ts'
import { toast } from '#app/ui/overlay/toast.tsx'
import { BrimloDialogController } from '#app/ui/scaffold/BrimloDialogController.ts'
import { Scroller } from '#app/ui/scroll/Scroller.tsx'
import { BottomSheetContentText } from '#app/ui/sheet/BottomSheetContentText.tsx'
import { showBrimloBottomDialog } from '#app/ui/sheet/showBrimloBottomDialog.tsx'
import { showBrimloBottomIconDialog } from '#app/ui/sheet/showBrimloBottomIconDialog.tsx'
import { showBrimloBottomSelector } from '#app/ui/sheet/showBrimloBottomSelector.tsx'
import { showBrimloBottomSheet } from '#app/ui/sheet/showBrimloBottomSheet.tsx'
import { showFilterSelectBottomSheet } from '#app/ui/sheet/showFilterSelectBottomSheet.tsx'

/**
 * The value is the position in the array, so a default of 1 means 香港. Only value 3, 法兰克福, is
 * disabled.
 */
const regions = ['自动选择', '亚洲 · 香港', '亚洲 · 东京', '欧洲 · 法兰克福', '北美 · 洛杉矶'].map(
  (label, value) => ({ label, value, enabled: value !== 3 }),
)
/**
 * Values count from 0 and labels from 1: the default of 2 used below is 3 号服务器.
 */
const servers = Array.from({ length: 40 }, (_, value) => ({
  label: `${value + 1} 号服务器`,
  value,
}))

const sheets: Record<string, Open> = {
  面板: async (context) => {
    const answer = await showBrimloBottomSheet<string>(context, <Rating />, { label: '评价' })
    // A sheet that closes without an answer shows no toast. The opener doesn't wait for the toast,
    // whose result void drops.
    if (answer) void toast.text(`感谢反馈：${answer}`)
  },
  // The unit cqh measures the container around the sheet, not the window: 75cqh is 600 pixels in a
  // container 800 high.
  长列表: (context) =>
    showBrimloBottomSheet(context, <Servers />, { label: '服务器', maxHeight: '75cqh' }),
}

const dialogs: Record<string, Open> = {
  对话框: (context) =>
    showBrimloBottomDialog(
      context,
      <p className={styles.text}>新的加速节点已上线，切换后当前对局不会中断。</p>,
      { label: '切换节点', title: '切换节点', cancelText: '暂不', confirmText: '切换' },
    ),
  带图标: (context) =>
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
  // Each callback gets close and settles the answer itself, false from the first and true from the
  // second. The two texts around them are both plain strings, so the compiler wouldn't notice if
  // they were swapped.
  页面内: (context) =>
    BrimloDialogController.of(context).showDialog(
      '停止加速可能会导致游戏断线，是否停止？',
      (close) => close(false),
      (close) => close(true),
      '是否确定停止加速？',
      { confirmText: '确定' },
    ),
}

const selectors: Record<string, Open> = {
  有默认选项: (context) =>
    say(showBrimloBottomSelector(context, regions, { title: '加速区服', defaultValue: 1 })),
  // The first three regions leave out the disabled one.
  无默认选项: (context) => say(showBrimloBottomSelector(context, regions.slice(0, 3))),
  很多选项: (context) =>
    say(showBrimloBottomSelector(context, servers, { title: '服务器', defaultValue: 2 })),
  始终深色: (context) => say(showFilterSelectBottomSheet(context, regions, 0, '卡片排序')),
}

/**
 * Asks only for a label, so selectors with different kinds of options can share it.
 */
async function say(choice: Promise<{ label: unknown } | undefined>): Promise<void> {
  const option = await choice
  // Tests the option and not its value, because 0 is a real choice here: 自动选择. The label is turned
  // into a string, so it has to be text; an element would read as [object Object].
  if (option) void toast.text(`已选择${option.label}`)
}

export function SheetsGallery() {
  return (
    <>
      <Openers title="底部面板" open={sheets} />
      <Openers title="对话框" open={dialogs} />
      <Openers title="选择器" open={selectors} />
    </>
  )
}

/** Closes its own sheet. */
function Rating() {
  // Read inside the content, so the context is the one around Rating and not the one its opener
  // was given. Rating therefore has to be rendered within the sheet it closes.
  const sheet = useViewContext()
  return (
    <div className={styles.rating}>
      加速效果如何？
      {['流畅', '偶尔卡顿', '无法使用'].map((answer) => (
        <BrimloButton key={answer} variant="weak" size="s44" onPressed={() => sheet.close(answer)}>
          {answer}
        </BrimloButton>
      ))}
    </div>
  )
}

/**
 * The title lies outside the Scroller and so stays in place while the rows move. All 40 rows are
 * rendered at once.
 */
function Servers() {
  return (
    <>
      <div className={styles.title}>服务器</div>
      <Scroller>
        {servers.map(({ label }) => (
          <div key={label} className={styles.row}>
            {label}
          </div>
        ))}
      </Scroller>
    </>
  )
}
