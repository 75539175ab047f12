/*
 * Puts a dialog before the user that can lead to the guide for background settings, unless a
 * stored preference silences it. The checkbox writes into a notifier that lives for this one call;
 * its answer reaches the preference only after the dialog has closed, and the guide opens last.
 */
import { openPreventKilledGuide } from '#app/accelerator/engine/guide/preventKilledGuide.ts'
import styles from '#app/accelerator/engine/guide/showPreventKilledDialogIfNeeded.module.css'
import { accPreferences } from '#app/accelerator/engine/state/accPreferences.ts'
import { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { BrimloCheckBox } from '#app/ui/controls/BrimloCheckBox.tsx'
import { BrimloDialogController } from '#app/ui/scaffold/BrimloDialogController.ts'

/**
 * Asks the user to let the accelerator run in the background, until they want to hear no more of it.
 * Answers whether it asked.
 */
export async function showPreventKilledDialogIfNeeded(context: ViewContext): Promise<boolean> {
  const { preventKilledNoMoreTips } = accPreferences
  if (preventKilledNoMoreTips.value || !context.mounted) return false
  const noMore = new ValueNotifier(false)
  const open = await BrimloDialogController.of(context).showDialog<boolean>(
    <div className={styles.reason}>
      为防止加速进程被手机系统中断，影响游戏加速，请确保完成以下设置
      <BrimloCheckBox notifier={noMore} size="medium">
        不再提醒
      </BrimloCheckBox>
    </div>,
    (close) => close(false),
    (close) => close(true),
    '加速后台防中断',
    { confirmText: '查看并设置', cancelText: '跳过' },
  )
  // Saved whichever of the two buttons closed the dialog, so ticking the box and skipping silences
  // it too, and saved before the guide is awaited.
  if (noMore.value) preventKilledNoMoreTips.value = true
  if (open) await openPreventKilledGuide(context)
  return true
}
