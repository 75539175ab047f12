import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import type { RouteGuard } from '#app/arch/routes/PageRoutes.ts'
import { ensureLoggedIn } from '#app/services/auth/ensureLoggedIn.ts'

/** Refuses a page to those who aren't signed in: asks them to sign in, or opens the login at once. */
export class AuthGuard implements RouteGuard {
  readonly redirectTo?: string

  constructor({ redirectToLogin = false } = {}) {
    if (redirectToLogin) this.redirectTo = '/login'
  }

  canActivate(): boolean | Promise<boolean> {
    return this.redirectTo ? IBrimloAuthService.get.hasLoggedIn : ensureLoggedIn()
  }
}
