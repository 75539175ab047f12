import type { WebCookie } from '#app/platform/contract/webView.ts'

/** A cookie that an answer set. */
export interface Cookie extends WebCookie {
  /** For this very host; otherwise for all hosts of the domain. */
  readonly isHostOnly: boolean
  /** The answer's own words, and when they came: the form in which it is kept. */
  readonly source: string
}

const timeMark = ';_crt='

/** Reads a "set-cookie" header that has just come from `url`. */
export function readCookie(text: string, { hostname, pathname }: URL): Cookie | undefined {
  const cookie = restoreCookie(`${text}${timeMark}${Math.floor(Date.now() / 1000)}`)
  if (!cookie) return undefined
  if (cookie.domain) return { ...cookie, path: cookie.path || '/' }
  const folder = pathname.slice(0, pathname.lastIndexOf('/'))
  return { ...cookie, domain: hostname, isHostOnly: true, path: cookie.path || folder || '/' }
}

/** Reads the `source` of a cookie. Names and values may hold anything but ";". */
export function restoreCookie(source: string): Cookie | undefined {
  const end = source.lastIndexOf(timeMark)
  const created = Number(source.slice(end + timeMark.length))
  const [[name, value] = ['', ''], ...rest] = source.slice(0, end).split(';').map(readPair)
  if (!name) return undefined
  const attributes = new Map(rest.map(([key, text]) => [key.toLowerCase(), text]))
  const ends = [
    (created + Number.parseInt(attributes.get('max-age') ?? '', 10)) * 1000,
    Date.parse(attributes.get('expires') ?? ''),
  ].filter(Number.isFinite)
  return {
    name,
    value,
    domain: (attributes.get('domain') ?? '').replace(/^\./, '').toLowerCase(),
    path: attributes.get('path') ?? '',
    expiresDate: ends.length > 0 ? Math.min(...ends) : null,
    isHttpOnly: attributes.has('httponly'),
    isSecure: attributes.has('secure'),
    sameSite: attributes.get('samesite') ?? null,
    isHostOnly: false,
    source,
  }
}

/** "a = b=c" gives "a" and "b=c". */
export function readPair(text: string): [name: string, value: string] {
  const at = text.indexOf('=')
  return at < 0 ? [text.trim(), ''] : [text.slice(0, at).trim(), text.slice(at + 1).trim()]
}
