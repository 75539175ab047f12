import { serviceToken } from '#app/arch/serviceLocator.ts'

/** Who is signed in. */
export interface IBrimloAuthService {
  /** "-1" when nobody is. */
  readonly brimloId: string
  /** The login key. */
  readonly pkey: string | undefined
  readonly hasLoggedIn: boolean
  /** Either all of it works, or nobody is signed in and the call fails. */
  login(userId: string, pkey: string): Promise<void>
  /**
   * Forgets the user in any case, and then fails if something went wrong on this phone. The
   * provider isn't told when it ended the login itself.
   */
  logout(options?: { readonly needTriggerLogoutApi?: boolean }): Promise<void>
}

export const IBrimloAuthService = serviceToken<IBrimloAuthService>('IBrimloAuthService')
