import { useCallback } from 'react'
import type { AnyNotifier } from '#app/arch/providers/Notifier.ts'
import type { ProviderRef } from '#app/arch/providers/provider.ts'
import { usePicked, useViewContext } from '#app/arch/viewScopes.tsx'

/**
 * The state of a provider, or what `pick` takes of it: the view redraws when that changes. While
 * nobody can see the view it keeps up without redrawing.
 */
export function useProvider<State>(ref: ProviderRef<AnyNotifier<State>>): State
export function useProvider<State, Part>(
  ref: ProviderRef<AnyNotifier<State>>,
  pick: (state: State) => Part,
): Part
export function useProvider(ref: ProviderRef, pick?: (state: unknown) => unknown): unknown {
  const { container, shown } = useViewContext()
  // biome-ignore lint/correctness/useExhaustiveDependencies: the key says all of the reference
  const listen = useCallback(
    (redraw: () => void) => {
      const release = container.hold(ref)
      const unlisten = container.notifier(ref).listen(() => {
        if (shown.value) redraw()
      })
      const unwatch = shown.listen(redraw)
      return () => {
        unwatch()
        unlisten()
        release()
      }
    },
    [container, shown, ref.key],
  )
  return usePicked(listen, () => container.read(ref), pick)
}
