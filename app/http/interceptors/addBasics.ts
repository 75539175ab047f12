import { prepareOwn, setQuery } from '#app/http/interceptors/prepareOwn.ts'
import { hosts } from '#app/platform/surroundings.ts'
import { screenWidth } from '#app/ui/phone/screenWidth.ts'

/** Where the request comes from, and for the APIs the width of the screen. */
export const addBasics = prepareOwn('its origin', (request) => {
  const { community, production, test } = hosts()
  const { headers, url } = request
  if (!headers.has('referer')) headers.set('referer', `https://${community}/`)
  const apis = [`https://${community}`, production.api, production.data, test.api]
  if (apis.includes(url.origin)) setQuery(request, { dw: String(Math.ceil(screenWidth()) + 1) })
})
