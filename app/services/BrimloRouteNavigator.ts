/*
 * Opens and closes pages on entry stacks by their address. An opening finds the route, asks its
 * guards, then waits for its own load and for the opening before it, and only then pushes the page
 * and removes what it replaces. `navigate` is done once the page is open, `push` once it has
 * closed again. Pages go to the stack of the given context or else to the one attached to
 * `navigatorKey`; dynamic routes try these two the other way round.
 */
import { createElement } from 'react'
import type { IBrimloRouteNavigator, PushOptions } from '#app/arch/IBrimloRouteNavigator.ts'
import { logger } from '#app/arch/logger.ts'
import type { PageRoutes } from '#app/arch/routes/PageRoutes.ts'
import type { Entry, EntryOptions } from '#app/arch/stack/Entry.ts'
import type { EntryStack } from '#app/arch/stack/EntryStack.ts'
import { navigatorKey } from '#app/arch/stack/navigatorKey.ts'
import { RouteArguments } from '#app/arch/stack/RouteArguments.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { toastUnsupported } from '#app/ui/overlay/toastUnsupported.ts'

/** How long pages take to open and close. */
const pageDuration = 300

export class BrimloRouteNavigator implements IBrimloRouteNavigator {
  readonly #routes: PageRoutes
  /**
   * Settles when the opening queued last has pushed its page or given up.
   */
  #latest: Promise<unknown> = Promise.resolve()

  constructor(routes: PageRoutes) {
    this.#routes = routes
  }

  async navigate(path: string, options: PushOptions = {}): Promise<void> {
    // Without a context the page goes to the attached stack, where it replaces all entries, sheets
    // included.
    await this.#open(path, { ...options, context: undefined }, (stack) => stack.entries.value)
  }

  async push<Result>(path: string, options: PushOptions = {}): Promise<Result | undefined> {
    // Remembered only to see whether it closes during the load. What gets replaced is the page on
    // top when the turn comes.
    const former = options.replace ? this.#stackOf(options.context)?.topPage : undefined
    const entry = await this.#open<Result>(path, options, ({ topPage }) =>
      // Who went back meanwhile doesn't lose one more page.
      former && !former.closed && topPage ? [topPage] : [],
    )
    return entry?.result
  }

  async pushDynamicRoute<Result>(
    entry: EntryOptions,
    context?: ViewContext,
  ): Promise<Result | undefined> {
    const stack = navigatorKey.stack ?? context?.stack
    // `entry` is spread last, so an opener of its own wins over `context`.
    return stack?.push<Result>({ opener: context, ...entry }).result
  }

  pop(context: ViewContext, result?: unknown): void {
    // Who went back already doesn't lose one more page.
    if (!context.mounted) return
    let place: ViewContext | undefined = context
    // A stack that can't pop passes the call on to the place it sits in, and so on outwards. If no
    // stack on the way can pop, nothing closes.
    while (place && !place.stack?.canPop) place = place.stack?.place
    place?.close(result)
  }

  popUntil(context: ViewContext, path: string): void {
    const wanted = withoutSlash(path)
    this.#stackOf(context)?.popUntil(
      ({ options }) => options.route !== undefined && withoutSlash(options.route.path) === wanted,
    )
  }

  async exists(path: string): Promise<boolean> {
    // Looks at the table only. Guards aren't asked, so a page that exists may still be refused.
    return this.#routes.resolve(new RouteArguments(path).path) !== undefined
  }

  #stackOf(context: ViewContext | undefined): EntryStack | undefined {
    return context?.stack ?? navigatorKey.stack
  }

  async #open<Result>(
    address: string,
    { context, queryParameters, object }: PushOptions,
    replaced: (stack: EntryStack) => readonly Entry[],
  ): Promise<Entry<Result> | undefined> {
    if (!this.#stackOf(context)) return undefined
    const asked = new RouteArguments(address, queryParameters, object)
    const route = this.#routes.resolve(asked.path)
    if (!route) {
      logger.w(`No page under ${asked.path}`)
      toastUnsupported()
      return undefined
    }
    for (const guard of route.guards ?? []) {
      const answer = guard.canActivate(asked.path)
      // A plain `true` is not awaited, so the opening joins the queue in the same turn and keeps
      // its place.
      if (answer === true || (await answer)) continue
      // The redirect keeps the context and what is to be replaced, but drops the query parameters
      // and the object.
      return guard.redirectTo ? this.#open(guard.redirectTo, { context }, replaced) : undefined
    }
    // Pages load side by side, but open in the order in which they were asked for.
    const opened = Promise.allSettled([route.page(), this.#latest]).then(([page]) => {
      // The opener may have closed meanwhile, and its stack with it.
      const stack = this.#stackOf(context)
      // A failed load ends as undefined, not as a rejection, and is logged even if no stack is
      // left.
      if (page.status === 'rejected') logger.e(`${asked.path} did not load`, page.reason)
      if (page.status === 'rejected' || !stack) return undefined
      const old = replaced(stack)
      const entry = stack.push<Result>({
        view: createElement(page.value),
        route: asked,
        opaque: true,
        transition: stack.top ? (route.transition ?? 'slide') : 'none',
        duration: stack.top ? pageDuration : 0,
        opener: context,
      })
      // Removed only after the push, so the stack is never empty in between and the new page has
      // something to slide over.
      for (const each of old) stack.remove(each)
      return entry
    })
    // No await lies between reading `#latest` and setting it, so no two openings wait for the same
    // one.
    this.#latest = opened
    return opened
  }
}

function withoutSlash(path: string): string {
  return path.replace(/\/$/, '')
}
