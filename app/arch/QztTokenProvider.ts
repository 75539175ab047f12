import { serviceToken } from '#app/arch/serviceLocator.ts'

/** Keeps the token by which the provider recognises the device. */
export interface QztTokenProvider {
  /** The last good token; nothing without the user's consent. */
  readonly cachedQztToken: string | undefined
  /** Starts the device check. Does nothing before the consent, or a second time. */
  initialize(): Promise<void>
  /** The last good token, else a new one, if there is one to be had. */
  getQztToken(): Promise<string | undefined>
  /** Fetches a new token. */
  reset(): Promise<string | undefined>
}

export const QztTokenProvider = serviceToken<QztTokenProvider>('QztTokenProvider')
