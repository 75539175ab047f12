/*
 * Finds out, once per run of the application, whether a notification opened it, and if so restores
 * the service where needed and shows its screen.
 */
import { checkingWhetherFromNotification } from '#app/accelerator/screens/running/vpnNotification.ts'
import { logger } from '#app/arch/logger.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { toast } from '#app/ui/overlay/toast.tsx'

let isDone = false

/** Shows the running screen to who opened the application by the notification of an acceleration. */
export async function reopenAcceleration(context: ViewContext): Promise<void> {
  if (isDone) return
  // Set before the first await, so a second call can't slip in; a failed attempt isn't repeated
  // either.
  isDone = true
  try {
    if (!(await checkingWhetherFromNotification())) return
    // Loaded only on this path, which spares an ordinary start both modules.
    const [{ VpnService }, { openAccRunningScreen }] = await Promise.all([
      import('#app/accelerator/engine/vpn/VpnService.ts'),
      import('#app/accelerator/screens/running/openAccRunningScreen.ts'),
    ])
    const { instance: service } = VpnService
    if (!service.started) await toast.withLoading(() => service.tryRestore())
    await openAccRunningScreen(context)
  } catch (error) {
    logger.e('The notification opened no running screen', error)
  }
}
