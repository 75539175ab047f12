import type { EntryOptions } from '#app/arch/stack/Entry.ts'
import { EntryStack } from '#app/arch/stack/EntryStack.ts'
import { type EntryFrame, StackView } from '#app/arch/stack/StackView.tsx'
import { useEveryBack } from '#app/arch/stack/useBack.ts'
import { useOwned } from '#app/arch/useOwned.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'

/**
 * A stack of its own inside a page. What is pushed from inside opens here, and the way back goes
 * through its entries before it leaves the page.
 */
export function NestedStack(props: {
  first: Pick<EntryOptions, 'view' | 'name' | 'route'>
  Frame: EntryFrame
}) {
  const place = useViewContext()
  const stack = useOwned(() => {
    const made = new EntryStack(place.container, place)
    made.push({ ...props.first, opaque: true, transition: 'none', duration: 0 })
    return made
  })
  useEveryBack(() => stack.back())
  return <StackView stack={stack} Frame={props.Frame} />
}
