import { IBrimloRouteNavigator } from '#app/arch/IBrimloRouteNavigator.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'

export type RouteValues = Readonly<Record<string, unknown>>

/** A page that any feature can open, with what the page is told. */
export abstract class BrimloRouteBase {
  /** The route's own segment. */
  abstract readonly path: string
  readonly parent?: BrimloRouteBase
  readonly queryParameters?: RouteValues
  /** Values for the page that fit no address. */
  readonly object?: RouteValues

  get fullPath(): string {
    return (this.parent?.fullPath ?? '') + this.path
  }

  /** Replaces the current location. */
  navigate(): Promise<void> {
    const { fullPath, queryParameters, object } = this
    return IBrimloRouteNavigator.get.navigate(fullPath, { queryParameters, object })
  }

  /** Answers what the page closes with. Without a context, the root opens it. */
  push<Result = unknown>(context?: ViewContext): Promise<Result | undefined> {
    const { fullPath, queryParameters, object } = this
    return IBrimloRouteNavigator.get.push(fullPath, { context, queryParameters, object })
  }

  /** Whether a page stands under this route. */
  exists(): Promise<boolean> {
    return IBrimloRouteNavigator.get.exists(this.fullPath)
  }
}
