import type { ValueListenable } from '#app/arch/ValueNotifier.ts'
import { usePicked } from '#app/arch/viewScopes.tsx'

/** What `pick` takes of the position of pages or tabs; the view redraws only when that changes. */
export function usePosition<Part>(
  position: ValueListenable<number>,
  pick: (position: number) => Part,
): Part {
  return usePicked(position.listen, () => position.value, pick) as Part
}
