import {
  createContext,
  type ReactNode,
  useContext,
  useLayoutEffect,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react'
import { sameValue } from '#app/arch/records/sameValue.ts'
import { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import type { Scope, ViewContext } from '#app/arch/ViewContext.ts'

const Current = createContext<ViewContext | undefined>(undefined)

/** Draws views at a place. */
export function ViewContextProvider(props: { context: ViewContext; children: ReactNode }) {
  return <Current value={props.context}>{props.children}</Current>
}

/** The place where this view is drawn, to hand to services and dialogs. */
export function useViewContext(): ViewContext {
  const context = useContext(Current)
  if (!context) throw new Error('This view stands outside the application’s stack')
  return context
}

/** Gives a scope to the views inside. A new value redraws only those who read it. */
export function ScopeProvider<T>(props: { scope: Scope<T>; value: T; children: ReactNode }) {
  const { scope, value, children } = props
  const outer = useViewContext()
  const [cell] = useState(() => new ValueNotifier(value))
  const context = useMemo(() => outer.within(scope, cell), [outer, scope, cell])
  useLayoutEffect(() => {
    cell.value = value
  }, [cell, value])
  return <Current value={context}>{children}</Current>
}

const nothing = () => () => {}

/** The nearest value of a scope, or what `pick` takes of it: the view redraws when that changes. */
export function useScope<T>(scope: Scope<T>): T
export function useScope<T, Part>(scope: Scope<T>, pick: (value: T) => Part): Part
export function useScope<T>(scope: Scope<T>, pick?: (value: T) => unknown): unknown {
  const cell = useViewContext().find(scope)
  return usePicked(cell?.listen ?? nothing, () => (cell ? cell.value : scope.fallback), pick)
}

/** A changing value, or what `pick` takes of it: the same object as long as it is equal by value. */
export function usePicked<T>(
  listen: (listener: () => void) => () => void,
  read: () => T,
  pick: ((value: T) => unknown) | undefined,
): unknown {
  const [last] = useState<{ part?: unknown }>({})
  // React asks more than once for each drawing, and must get the same answer while nothing changes.
  let seen: { readonly value: T; readonly part: unknown } | undefined
  return useSyncExternalStore(listen, () => {
    const value = read()
    if (!pick) return value
    if (!seen || !Object.is(seen.value, value)) {
      const part = pick(value)
      if (!sameValue(last.part, part)) last.part = part
      seen = { value, part: last.part }
    }
    return seen.part
  })
}
