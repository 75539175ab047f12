/*
 * Puts the end of a running acceleration before the usual sign-out, and loads the VPN service only
 * when someone signs out.
 */
import { logger } from '#app/arch/logger.ts'
import { BrimloAuthService } from '#app/services/auth/BrimloAuthService.ts'

/** Nobody's game is accelerated: a sign-out ends the acceleration first. */
export class BrimloAccAuthService extends BrimloAuthService {
  override async logout(options?: { needTriggerLogoutApi?: boolean }): Promise<void> {
    const { VpnService } = await import('#app/accelerator/engine/vpn/VpnService.ts')
    try {
      if (VpnService.instance.started) await VpnService.instance.stop()
    } catch (error) {
      // A failed stop is only logged, so the sign-out below still goes ahead.
      logger.e('The acceleration ended with a failure at sign-out', error)
    }
    await super.logout(options)
  }
}
