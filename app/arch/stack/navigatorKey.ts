import type { EntryStack } from '#app/arch/stack/EntryStack.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'

let rootStack: EntryStack | undefined

/** The application's own stack of pages, for code that has no view at hand. */
export const navigatorKey = {
  /** Set once, before the first page. */
  attach(stack: EntryStack): void {
    rootStack = stack
  },

  /** Nothing before the first page. */
  get stack(): EntryStack | undefined {
    return rootStack
  },

  get currentState(): EntryStack {
    if (!rootStack) throw new Error('You need set a navigatorKey for Routes')
    return rootStack
  },

  /** The place on top of the screen. */
  get currentContext(): ViewContext | undefined {
    return rootStack?.top?.context
  },
}
