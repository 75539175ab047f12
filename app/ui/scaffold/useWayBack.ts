import { useSyncExternalStore } from 'react'
import type { Entry } from '#app/arch/stack/Entry.ts'
import { useEntry } from '#app/arch/stack/EntryContext.ts'

/** Whether something lies below this view's page, and the way there. */
export function useWayBack(): { exists: boolean; goBack: () => void } {
  const entry = useEntry()
  const exists = useSyncExternalStore(entry.stack.entries.listen, () => liesOnOthers(entry))
  return { exists, goBack: () => goBack(entry) }
}

function liesOnOthers({ stack, id }: Entry): boolean {
  const below = stack.entries.value.some((other) => other.id < id && !other.closed)
  return below || !!stack.place?.stack?.canPop
}

/** As the phone's own way back: from outside, so that each view is asked once. */
function goBack({ stack }: Entry): void {
  let outermost = stack
  while (outermost.place?.stack) outermost = outermost.place.stack
  void outermost.back()
}
