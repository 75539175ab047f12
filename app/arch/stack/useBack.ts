import { useContext, useEffect, useRef, useState } from 'react'
import { EntryContext } from '#app/arch/stack/EntryContext.ts'
import { useLatest } from '#app/arch/useLatest.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'

let lastOrder = 0

/**
 * Takes the way back while this view is there: `take` answers whether it did something. Views
 * inside are asked before those around them. While `take` waits, it isn't asked again.
 */
export function useBack(take: () => boolean | Promise<boolean>): void {
  const asked = useRef<Promise<boolean> | undefined>(undefined)
  useEveryBack(() => {
    asked.current ??= Promise.resolve(take()).finally(() => {
      asked.current = undefined
    })
    return asked.current
  })
}

/** The same for one that only leads the way back on, and so must hear of each press. */
export function useEveryBack(take: () => boolean | Promise<boolean>): void {
  const entry = useContext(EntryContext)
  // Views are made from the outside in, so a later number is further inside, or newer.
  const [order] = useState(() => ++lastOrder)
  const latest = useLatest(take)
  // A view may rest in a part of the page that can't be seen.
  const { shown } = useViewContext()
  useEffect(
    () => entry?.onBack(order, () => shown.value && latest.current()),
    [entry, order, shown, latest],
  )
}
