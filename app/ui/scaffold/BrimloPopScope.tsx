import type { ReactNode } from 'react'
import { IBrimloRouteNavigator } from '#app/arch/IBrimloRouteNavigator.ts'
import { useBack } from '#app/arch/stack/useBack.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'

/**
 * Asks the page before the way back closes it, and closes it with the answer's result. While it is
 * being asked, and when it fails, the page stays.
 */
export function BrimloPopScope(props: {
  children: ReactNode
  beforePop: () => Promise<{
    readonly result?: Readonly<Record<string, string>>
    readonly canPop: boolean
  }>
}) {
  const context = useViewContext()
  useBack(async () => {
    const { result, canPop } = await props.beforePop()
    if (canPop) IBrimloRouteNavigator.get.pop(context, result)
    return true
  })
  return props.children
}
