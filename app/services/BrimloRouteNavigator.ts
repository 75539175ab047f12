import { createElement } from 'react'
import type { IBrimloRouteNavigator, PushOptions } from '#app/arch/IBrimloRouteNavigator.ts'
import { logger } from '#app/arch/logger.ts'
import type { PageRoutes } from '#app/arch/routes/PageRoutes.ts'
import type { Entry } from '#app/arch/stack/Entry.ts'
import type { EntryStack } from '#app/arch/stack/EntryStack.ts'
import { navigatorKey } from '#app/arch/stack/navigatorKey.ts'
import { RouteArguments } from '#app/arch/stack/RouteArguments.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'

/** How long pages take to open and close. */
const pageDuration = 300

export class BrimloRouteNavigator implements IBrimloRouteNavigator {
  readonly #routes: PageRoutes

  constructor(routes: PageRoutes) {
    this.#routes = routes
  }

  async navigate(path: string, options: PushOptions = {}): Promise<void> {
    if (!navigatorKey.isAttached) return
    const stack = navigatorKey.currentState
    const former = stack.entries.value
    const entry = await this.#open(path, stack, options)
    if (entry) for (const old of former) stack.remove(old)
  }

  async push<Result>(path: string, options: PushOptions = {}): Promise<Result | undefined> {
    const stack = this.#stackOf(options.context)
    if (!stack) return undefined
    const former = stack.top
    const entry = await this.#open<Result>(path, stack, options)
    if (entry && options.replace && former) stack.remove(former)
    return entry?.result
  }

  pop(context: ViewContext, result?: unknown): void {
    const stacks = [context.stack, navigatorKey.isAttached ? navigatorKey.currentState : undefined]
    stacks.find((stack) => stack?.canPop)?.pop(result)
  }

  popUntil(context: ViewContext, path: string): void {
    const wanted = withoutSlash(path)
    this.#stackOf(context)?.popUntil(
      ({ options }) => options.route !== undefined && withoutSlash(options.route.path) === wanted,
    )
  }

  async exists(path: string): Promise<boolean> {
    return this.#routes.resolve(new RouteArguments(path).path) !== undefined
  }

  #stackOf(context: ViewContext | undefined): EntryStack | undefined {
    return context?.stack ?? (navigatorKey.isAttached ? navigatorKey.currentState : undefined)
  }

  async #open<Result>(
    address: string,
    stack: EntryStack,
    { context, queryParameters, object }: PushOptions,
  ): Promise<Entry<Result> | undefined> {
    const asked = new RouteArguments(address, queryParameters, object)
    const route = this.#routes.resolve(asked.path)
    if (!route) {
      logger.w(`No page under ${asked.path}`)
      return undefined
    }
    for (const guard of route.guards ?? []) {
      if (await guard.canActivate(asked.path)) continue
      return guard.redirectTo ? this.#open(guard.redirectTo, stack, { context }) : undefined
    }
    const page = await route.page()
    return stack.push<Result>({
      view: createElement(page),
      route: asked,
      opaque: true,
      transition: stack.top ? (route.transition ?? 'slide') : 'none',
      duration: stack.top ? pageDuration : 0,
      opener: context,
    })
  }
}

function withoutSlash(path: string): string {
  return path.replace(/\/$/, '')
}
