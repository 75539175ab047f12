import type { Entry } from '#app/arch/stack/Entry.ts'
import type { EntryStack } from '#app/arch/stack/EntryStack.ts'

export const runningScreenName = 'AccRunningScreen'

/** The running screen on a stack, unless it's on its way out. There is never a second one. */
export function findRunningScreen(stack: EntryStack): Entry | undefined {
  return stack.entries.value.find(
    (entry) => entry.options.name === runningScreenName && !entry.closed,
  )
}

/** Closes it with the sheets and dialogs that stand on it; pages above it stay. */
export function closeRunningScreen(screen: Entry): void {
  const entries = screen.stack.entries.value
  const above = entries.slice(entries.indexOf(screen) + 1).filter((entry) => !entry.closed)
  const page = above.findIndex((entry) => entry.options.opaque)
  for (const entry of page < 0 ? above : above.slice(0, page)) entry.close()
  screen.close()
}
