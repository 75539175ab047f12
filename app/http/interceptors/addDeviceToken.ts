/*
 * Appends the cached device token to the cookie header; a missing or blank one adds nothing.
 */
import { QztTokenProvider } from '#app/arch/QztTokenProvider.ts'
import { addCookie, prepareOwn } from '#app/http/interceptors/prepareOwn.ts'

export const addDeviceToken = prepareOwn('the device token', (request) => {
  addCookie(request, 'x_qzt_tokenid', QztTokenProvider.get.cachedQztToken)
})
