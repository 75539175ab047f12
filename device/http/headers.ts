import type { HttpHead } from '#app/platform/contract/network.ts'

export type Headers = HttpHead['headers']

/** The first value under a name in lower case. */
export function findHeader(headers: Headers, name: string): string | undefined {
  return headers.find(([other]) => other.toLowerCase() === name)?.[1]
}
