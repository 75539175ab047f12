import type { RouteValues } from '#app/arch/routes/BrimloRouteBase.ts'

/** Appends the values that are set; lists and maps travel as JSON text. Keys stay as they are. */
export function makeRoutePathWithQuery(path: string, queryParameters?: RouteValues): string {
  const entries = Object.entries(queryParameters ?? {})
  if (entries.length === 0) return path
  const query = entries
    .filter(([, value]) => value != null)
    .map(([key, value]) => `${key}=${encode(value)}`)
  return path + (path.includes('?') ? '&' : '?') + query.join('&')
}

function encode(value: unknown): string {
  const text = typeof value === 'object' ? JSON.stringify(value) : String(value)
  // Names cut in the middle of an emoji end in half a character, which can't be encoded.
  return encodeURIComponent(text.replace(/\p{Surrogate}/gu, '\uFFFD'))
}
