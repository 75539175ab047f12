import type { ComponentType } from 'react'
import type { Transition } from '#app/arch/stack/Entry.ts'

/** Asked before a page opens. */
export interface RouteGuard {
  canActivate(path: string): boolean | Promise<boolean>
  /** Opened in place of a refused page. */
  readonly redirectTo?: string
}

/** One page: `{ path: '/search', page: async () => (await import('…')).SearchScreen }`. */
export interface PageRoute {
  readonly path: string
  /** Loaded before the push, so that a page never opens empty. */
  readonly page: () => Promise<ComponentType>
  readonly guards?: readonly RouteGuard[]
  readonly transition?: Transition
}

/** A feature's routes under a path of the application. */
export function mount(prefix: string, routes: readonly PageRoute[]): PageRoute[] {
  return routes.map((route) => ({ ...route, path: prefix + route.path }))
}

/** All pages of the application; of two with the same path the earlier one wins. */
export class PageRoutes {
  readonly #routes = new Map<string, PageRoute>()

  constructor(routes: readonly PageRoute[]) {
    for (const route of routes) {
      if (!this.#routes.has(route.path)) this.#routes.set(route.path, route)
    }
  }

  /** The page under a path, which may end in "/" or not, whatever its route says. */
  resolve(path: string): PageRoute | undefined {
    const other = path.endsWith('/') ? path.slice(0, -1) : `${path}/`
    return this.#routes.get(path) ?? this.#routes.get(other)
  }
}
