import { serviceToken } from '#app/arch/serviceLocator.ts'
import type { EntryOptions } from '#app/arch/stack/Entry.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'

export interface PushOptions {
  /** The view that pushes; its nearest stack is used. Absent: the root. */
  readonly context?: ViewContext
  readonly queryParameters?: Readonly<Record<string, unknown>>
  /** Values for the page that fit no address. */
  readonly object?: unknown
  /** Takes the place of the page on top, which closes without an answer. */
  readonly replace?: boolean
}

/** Moves between pages by path. */
export interface IBrimloRouteNavigator {
  /** Replaces the current location. */
  navigate(path: string, options?: PushOptions): Promise<void>
  /** Answers what the page closes with; `undefined` when it gives nothing or nothing was opened. */
  push<Result = unknown>(path: string, options?: PushOptions): Promise<Result | undefined>
  /** Opens what has no path: a ready-made page, sheet or dialog, on the application's own stack. */
  pushDynamicRoute<Result = unknown>(
    entry: EntryOptions,
    context?: ViewContext,
  ): Promise<Result | undefined>
  /** Closes this view's own page, or the one around it when it is the last of a nested stack. */
  pop(context: ViewContext, result?: unknown): void
  popUntil(context: ViewContext, path: string): void
  /** Whether a page stands under this path. */
  exists(path: string): Promise<boolean>
}

export const IBrimloRouteNavigator = serviceToken<IBrimloRouteNavigator>('IBrimloRouteNavigator')
