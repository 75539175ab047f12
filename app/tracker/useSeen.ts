import { type RefObject, useState } from 'react'
import { type ValueListenable, ValueNotifier } from '#app/arch/ValueNotifier.ts'
import { useVisibleFraction } from '#app/ui/scroll/useVisibleFraction.ts'

/** Whether a person sees more than a share of an element, for the trackers of a part of a page. */
export function useSeen(element: RefObject<Element | null>, share = 0): ValueListenable<boolean> {
  const [seen] = useState(() => new ValueNotifier(false))
  useVisibleFraction(element, (fraction) => {
    seen.value = fraction > share
  })
  return seen
}
