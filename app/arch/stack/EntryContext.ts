import { createContext, useContext } from 'react'
import type { Entry } from '#app/arch/stack/Entry.ts'
import type { RouteArguments } from '#app/arch/stack/RouteArguments.ts'

export const EntryContext = createContext<Entry | undefined>(undefined)

/** The entry that this view belongs to. */
export function useEntry(): Entry {
  const entry = useContext(EntryContext)
  if (!entry) throw new Error('This view stands outside the application’s stack')
  return entry
}

/** What this page was opened with. */
export function useRouteArguments(): RouteArguments {
  const { route } = useEntry().options
  if (!route) throw new Error('This entry was opened without a path')
  return route
}
