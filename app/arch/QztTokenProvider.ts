import { serviceToken } from '#app/arch/serviceLocator.ts'

/**
 * Keeps the token by which the provider recognises the device. There is none before the user has
 * accepted the privacy policy. No call fails.
 */
export interface QztTokenProvider {
  /** The last good token. */
  readonly cachedQztToken: string | undefined
  /** The last good token, else a new one, if there is one to be had. */
  getQztToken(): Promise<string | undefined>
  /** Fetches a new token; the last good one stays where that fails. */
  reset(): Promise<string | undefined>
}

export const QztTokenProvider = serviceToken<QztTokenProvider>('QztTokenProvider')
