import { useCallback, useLayoutEffect } from 'react'
import type { Notifier } from '#app/arch/providers/Notifier.ts'
import type { ProviderRef } from '#app/arch/providers/provider.ts'
import { usePicked, useViewContext } from '#app/arch/viewScopes.tsx'

/**
 * The state of a provider, or what `pick` takes of it: the view redraws when that changes. While
 * nobody can see the view it keeps up without redrawing.
 */
export function useProvider<State>(ref: ProviderRef<Notifier<State, unknown>>): State
export function useProvider<State, Part>(
  ref: ProviderRef<Notifier<State, unknown>>,
  pick: (state: State) => Part,
): Part
export function useProvider(
  ref: ProviderRef<Notifier<unknown, unknown>>,
  pick?: (state: unknown) => unknown,
): unknown {
  const { container, shown } = useViewContext()
  // biome-ignore lint/correctness/useExhaustiveDependencies: the key says all of the reference
  const listen = useCallback(
    (redraw: () => void) => {
      const unlisten = container.notifier(ref).listen(() => {
        if (shown.value) redraw()
      })
      const unwatch = shown.listen(redraw)
      return () => {
        unlisten()
        unwatch()
      }
    },
    [container, shown, ref.key],
  )
  // biome-ignore lint/correctness/useExhaustiveDependencies: the key says all of the reference
  useLayoutEffect(() => container.hold(ref), [container, ref.key])
  return usePicked(listen, () => container.read(ref), pick)
}
