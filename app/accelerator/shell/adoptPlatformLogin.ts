import { getPlatformLoginStatus } from '#app/accelerator/engine/vpn/platformVpn.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { logger } from '#app/arch/logger.ts'
import { agreePrivacyPolicy } from '#app/arch/privacy.ts'
import { platform } from '#app/platform/platform.ts'

/** Signs in whom an earlier version of the application left signed in on the phone. */
export async function adoptPlatformLogin(): Promise<void> {
  if (IBrimloAuthService.get.hasLoggedIn) return
  try {
    const { brimloId, pkey } = await getPlatformLoginStatus()
    agreePrivacyPolicy()
    await IBrimloAuthService.get.login(brimloId, pkey)
    await platform.vpn_service_plugin.clearPlatformLoginStatus()
    logger.i(`已同步登陆态: ${brimloId}`)
  } catch (error) {
    logger.w('No login was taken over', error)
  }
}
