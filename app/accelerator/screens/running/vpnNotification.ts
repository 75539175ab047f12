import { logger } from '#app/arch/logger.ts'
import { navigatorKey } from '#app/arch/stack/navigatorKey.ts'
import { openHandle, platform } from '#app/platform/platform.ts'

/** Whether the application was opened by a tap on the notification of an acceleration. */
export async function checkingWhetherFromNotification(): Promise<boolean> {
  return (await platform.vpn_service_plugin.needOpenRunningScreen()) === true
}

/** Lets a tap on that notification open the running screen while the application runs. Called once. */
export async function followVpnNotification(): Promise<void> {
  const calls = openHandle({
    vpn_service_notification() {
      showAcceleration().catch((error) => {
        logger.e('The notification opened no running screen', error)
      })
      return null
    },
  })
  await platform.vpn_service_plugin.listen(calls)
}

/** The engine isn't there before somebody needs it. */
async function showAcceleration(): Promise<void> {
  const { VpnService } = await import('#app/accelerator/engine/vpn/VpnService.ts')
  const context = navigatorKey.currentContext
  if (!context || !VpnService.instance.started) return
  const { openAccRunningScreen } = await import(
    '#app/accelerator/screens/running/openAccRunningScreen.ts'
  )
  await openAccRunningScreen(context)
}
