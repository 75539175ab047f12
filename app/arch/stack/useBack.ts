import { useContext, useEffect, useState } from 'react'
import { EntryContext } from '#app/arch/stack/EntryContext.ts'
import { useLatest } from '#app/arch/useLatest.ts'

let lastOrder = 0

/**
 * Takes the way back while this view is there: `take` answers whether it did something. Views
 * inside are asked before those around them.
 */
export function useBack(take: () => boolean | Promise<boolean>): void {
  const entry = useContext(EntryContext)
  // Views are made from the outside in, so a later number is further inside, or newer.
  const [order] = useState(() => ++lastOrder)
  const latest = useLatest(take)
  useEffect(() => entry?.onBack(order, () => latest.current()), [entry, order, latest])
}
