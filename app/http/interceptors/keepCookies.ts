/*
 * Merges the jar's cookies into the request's cookie header, and hands the answer on only once the
 * jar's save of the new cookies has finished.
 */
import type { ApiResponse, Interceptor } from '#app/http/ApiRequest.ts'
import { readPair } from '#app/http/Cookie.ts'
import { cookieJar } from '#app/http/cookies.ts'
import { siteOf } from '#app/http/siteOf.ts'

/** Sends the cookies of earlier answers, and keeps those of this one. */
export const keepCookies: Interceptor = async (request, send) => {
  const { headers, url } = request
  // One cookie for each name: if the jar yields a name twice, the later one stays.
  const kept = new Map((await cookieJar.load(url)).map((cookie) => [cookie.name, cookie]))
  const longestFirst = [...kept.values()].sort((a, b) => b.path.length - a.path.length)
  const given = (headers.get('cookie') ?? '').split(';').map(readPair)
  // The jar wins over what the header already held: with b=2 in the header and b=3 in the jar,
  // only b=3 is sent.
  const pairs = [
    ...given.filter(([name]) => name && !kept.has(name)),
    ...longestFirst.map(({ name, value }) => [name, value]),
  ]
  if (pairs.length > 0) headers.set('cookie', pairs.map((pair) => pair.join('=')).join('; '))

  const response = await send(request)
  await save(response)
  return response
}

async function save({ statusCode, headers, url }: ApiResponse): Promise<void> {
  const texts = headers.getSetCookie()
  if (texts.length === 0) return
  const answered = new URL(url)
  await cookieJar.save(answered, texts)
  const location = statusCode >= 300 && statusCode < 400 ? headers.get('location') : null
  if (!location || !URL.canParse(location, url)) return
  // A redirect that nobody follows: its cookies are also meant for where it leads.
  const next = new URL(location, url)
  if (siteOf(next.hostname) === siteOf(answered.hostname)) await cookieJar.save(next, texts)
}
