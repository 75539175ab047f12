import { IBrimloRouteNavigator } from '#app/arch/IBrimloRouteNavigator.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'

interface PathOptions {
  readonly context?: ViewContext
  readonly queryParameters?: Readonly<Record<string, unknown>>
  /** The page's data; the query parameters are where there is none. */
  readonly arguments?: unknown
}

/** Opens a page that has no route object. Answers what it closes with. */
export function pushPath<Result = unknown>(
  path: string,
  { arguments: object, ...options }: PathOptions = {},
): Promise<Result | undefined> {
  return IBrimloRouteNavigator.get.push(path, { ...options, object })
}

/** The same in the place of the page on top, such as one post by another. */
export function pushReplacementPath<Result = unknown>(
  path: string,
  { arguments: object, ...options }: PathOptions = {},
): Promise<Result | undefined> {
  return IBrimloRouteNavigator.get.push(path, { ...options, object, replace: true })
}

/** Opens one question of the help centre. */
export async function openFAQ(
  sequenceId: string | number,
  { title, context }: { readonly title?: string; readonly context?: ViewContext } = {},
): Promise<void> {
  await pushPath('/faq', { context, queryParameters: { seq_id: sequenceId, title } })
}
