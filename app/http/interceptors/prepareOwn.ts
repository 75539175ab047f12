import { logger } from '#app/arch/logger.ts'
import type { ApiRequest, Interceptor } from '#app/http/ApiRequest.ts'
import { isBrimloHost } from '#app/platform/surroundings.ts'

/**
 * Adds something to requests to the provider's own hosts; nobody else learns it. A request goes
 * without what can't be added.
 */
export function prepareOwn(
  what: string,
  prepare: (request: ApiRequest) => void | Promise<void>,
): Interceptor {
  return async (request, send) => {
    if (isBrimloHost(request.url)) {
      try {
        await prepare(request)
      } catch (error) {
        logger.e(`A request goes without ${what}`, error)
      }
    }
    return send(request)
  }
}

/** At once, because an address is written anew for each change. */
export function setQuery({ url }: ApiRequest, parameters: Readonly<Record<string, string>>): void {
  const query = new URLSearchParams(url.search)
  for (const [name, value] of Object.entries(parameters)) query.set(name, value)
  url.search = query.toString()
}

export function addCookie({ headers }: ApiRequest, name: string, value: string | undefined): void {
  if (!value?.trim()) return
  const cookies = [headers.get('cookie'), `${name}=${value}`]
  headers.set('cookie', cookies.filter(Boolean).join('; '))
}
