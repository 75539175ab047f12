import { useSyncExternalStore } from 'react'
import type { ValueListenable } from '#app/arch/ValueNotifier.ts'

/** The current value; the view redraws when it changes. */
export function useValue<T>(listenable: ValueListenable<T>): T {
  return useSyncExternalStore(listenable.listen, () => listenable.value)
}
