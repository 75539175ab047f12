/*
 * Asks in a dialog whether to stop the acceleration and, after a yes, stops the VpnService behind
 * a loading toast. An error on the way is logged and not thrown, and the answer is then false,
 * just as after a no.
 */
import { VpnService } from '#app/accelerator/engine/vpn/VpnService.ts'
import { logger } from '#app/arch/logger.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { toast } from '#app/ui/overlay/toast.tsx'
import { BrimloDialogController } from '#app/ui/scaffold/BrimloDialogController.ts'

/** Stops the acceleration if the user is sure. Answers whether they were. */
export async function stopVpnService(context: ViewContext): Promise<boolean> {
  try {
    const isSure = await BrimloDialogController.of(context).showDialog<boolean>(
      '停止加速可能会导致游戏断线，是否停止？',
      (close) => close(false),
      (close) => close(true),
      '是否确定停止加速？',
      { cancelText: '取消', confirmText: '确定' },
    )
    // A dialog that ends without a value counts as a no.
    if (!isSure) return false
    await toast.withLoading(() => VpnService.instance.stop())
    return true
  } catch (error) {
    logger.e('The acceleration was not stopped', error)
    return false
  }
}
