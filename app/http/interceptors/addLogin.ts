/*
 * Adds pkey as a cookie, unless it is blank, and brimlo_id to the query, where signRequest sets it
 * again.
 */
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { addCookie, prepareOwn, setQuery } from '#app/http/interceptors/prepareOwn.ts'

export const addLogin = prepareOwn('the login', (request) => {
  const { pkey, brimloId } = IBrimloAuthService.get
  addCookie(request, 'pkey', pkey)
  setQuery(request, { brimlo_id: brimloId })
})
