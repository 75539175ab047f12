import { scope } from '#app/arch/ViewContext.ts'
import { useScope } from '#app/arch/viewScopes.tsx'

/** From where the user came to a page: a feed, a search, a push message, a web page. */
interface PageSource {
  readonly zSrc?: string
  /** The source of the page that opened it. */
  readonly zSrcParent?: string
}

/**
 * The source of the page around. It ends with the page, so each page gives its own:
 * `<ScopeProvider scope={traceableScope} value={{ zSrc: query.z_src }}>`. What opens a page from
 * inside hands it on as the route's `zSrc`; outside views, `context.read(traceableScope).zSrc`.
 */
export const traceableScope = scope<PageSource>('page source', { travels: false, fallback: {} })

/** For events and routes of the views inside a page. */
export function useZSrc(): string | undefined {
  return useScope(traceableScope, ({ zSrc }) => zSrc)
}
