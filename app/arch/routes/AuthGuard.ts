import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import type { RouteGuard } from '#app/arch/routes/PageRoutes.ts'

/** Refuses a page to those who aren't signed in. */
export class AuthGuard implements RouteGuard {
  readonly redirectTo: string | undefined

  constructor({ redirectToLogin = false } = {}) {
    this.redirectTo = redirectToLogin ? '/login' : undefined
  }

  canActivate(): boolean {
    return IBrimloAuthService.get.hasLoggedIn
  }
}
