import { serviceToken } from '#app/arch/serviceLocator.ts'

/** Who is signed in. */
export interface IBrimloAuthService {
  /** "-1" when nobody is. */
  readonly brimloId: string
  /** The login key. */
  readonly pkey: string | undefined
  readonly hasLoggedIn: boolean
}

export const IBrimloAuthService = serviceToken<IBrimloAuthService>('IBrimloAuthService')
