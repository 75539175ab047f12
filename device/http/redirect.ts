/*
 * Works out the request that follows a redirect, from the request before it and its answer.
 * Nothing is sent and no hops are counted here: a `Step` goes in and either the next `Step` or
 * undefined comes out, so the result can be fed back in with the next answer.
 */
import type { HttpHead } from '#app/platform/contract/network.ts'
import { isWithin } from '#app/platform/hosts.ts'
import { PlatformException } from '#app/platform/PlatformException.ts'
import type { Content } from '#device/http/Exchange.ts'
import { findHeader, type Headers } from '#device/http/headers.ts'
import type { Provider } from '#device/Phone.ts'

export interface Step {
  readonly method: string
  readonly url: URL
  readonly headers: Headers
  readonly content: Content | undefined
}

/**
 * Other answers, such as 304, count as final even when they carry a location.
 */
const statuses = new Set([301, 302, 303, 307, 308])

/** The request that an answer redirects to, as browsers make it; nothing when it is the last. */
export function redirect(
  { method, url, headers, content }: Step,
  { status, headers: answered }: Pick<HttpHead, 'status' | 'headers'>,
  provider: Provider,
): Step | undefined {
  const location = statuses.has(status) ? findHeader(answered, 'location') : undefined
  if (location === undefined) return undefined
  const next = webUrl(location, url)
  const dropped = new Set<string>()
  // `host` includes the port and `hostname` doesn't: going from port 80 to 8080 of one machine
  // replaces the host header but keeps the cookies.
  if (next.host !== url.host) dropped.add('host')
  if (!mayKnowSecrets(provider, url.hostname, next.hostname)) {
    dropped.add('cookie').add('authorization')
  }
  // A 303 turns all but HEAD into GET, 301 and 302 turn only POST, and 307 and 308 keep method and
  // content. So a PUT answered with 302 stays a PUT and is sent again with its content.
  const asGet = status === 303 ? method !== 'HEAD' : status < 303 && method === 'POST'
  return {
    method: asGet ? 'GET' : method,
    url: next,
    headers: headers.filter(([name]) => {
      const lower = name.toLowerCase()
      return !dropped.has(lower) && !(asGet && lower.startsWith('content-'))
    }),
    content: asGet ? undefined : content,
  }
}

/** Whether cookies and passwords meant for one host may follow a redirect to the other. */
function mayKnowSecrets({ domain }: Provider, from: string, to: string): boolean {
  return isWithin(to, from) || (isWithin(from, domain) && isWithin(to, domain))
}

/**
 * A relative text needs `base`. A text that can't be parsed makes the URL constructor throw, which
 * `httpFailure` also reports as "invalid".
 */
export function webUrl(text: string, base?: URL): URL {
  const url = new URL(text, base)
  if (url.protocol === 'http:' || url.protocol === 'https:') return url
  throw new PlatformException('invalid', 'Not a web address')
}
