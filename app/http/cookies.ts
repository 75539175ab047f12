import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { QztTokenProvider } from '#app/arch/QztTokenProvider.ts'
import { CookieJar } from '#app/http/CookieJar.ts'
import { siteOf } from '#app/http/siteOf.ts'
import type { WebCookie } from '#app/platform/contract/webView.ts'
import { isBrimloHost } from '#app/platform/surroundings.ts'

export const cookieJar = new CookieJar()

/** Forgets the cookies of all requests, or those that one host would get. */
export function clearCookies(host?: string): Promise<void> {
  return cookieJar.clear(host?.replace(/^\./, ''))
}

/** The cookies that a web page of this address needs: those of the requests, and the login. */
export async function loadCookies(url: URL): Promise<WebCookie[]> {
  const cookies = await cookieJar.load(url)
  if (!isBrimloHost(url)) return cookies
  const { pkey = '', brimloId } = IBrimloAuthService.get
  const own = {
    pkey,
    x_pkey: pkey,
    x_qzt_tokenid: QztTokenProvider.get.cachedQztToken ?? '',
    x_brimlo_id: brimloId,
  }
  return [
    ...cookies,
    ...Object.entries(own).map(([name, value]) => ({
      name,
      value,
      domain: `.${siteOf(url.hostname)}`,
      path: '/',
      expiresDate: null,
      isHttpOnly: false,
      isSecure: false,
      sameSite: null,
    })),
  ]
}
