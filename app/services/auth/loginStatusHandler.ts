import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { shareRun } from '#app/arch/shareRun.ts'
import type { ApiStatusHandler } from '#app/http/settleStatus.ts'
import { showNeedLoginDialog } from '#app/services/auth/ensureLoggedIn.ts'

/** Asks a user who isn't signed in to do so, once for all requests that need it. */
export const loginStatusHandler: ApiStatusHandler = {
  status: 'login',
  async handle() {
    if (!IBrimloAuthService.get.hasLoggedIn) void askOnce()
    return 'aborted'
  },
}

const askOnce = shareRun(showNeedLoginDialog)
