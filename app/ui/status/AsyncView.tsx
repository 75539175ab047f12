import { type ReactNode, useEffect } from 'react'
import { logger } from '#app/arch/logger.ts'
import type { Async } from '#app/arch/providers/AsyncNotifier.ts'
import { useValue } from '#app/arch/useValue.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { BrimloCircularProgressIndicator } from '#app/ui/status/BrimloCircularProgressIndicator.tsx'
import { BrimloEmptyStatus } from '#app/ui/status/BrimloEmptyStatus.tsx'
import { BrimloErrorStatus } from '#app/ui/status/BrimloErrorStatus.tsx'
import styles from '#app/ui/status/BrimloStatus.module.css'

/**
 * Shows what a provider holds, also while it loads anew or when that has failed. Without anything, or
 * with an empty list, it says why:
 *
 *     <AsyncView state={games} onReload={() => container.notifier(localAccGames()).refresh()}>
 *       {(games) => <Games games={games} />}
 *     </AsyncView>
 */
export function AsyncView<T>(props: {
  state: Async<T>
  /** Tries again after a failure. */
  onReload: () => unknown
  children: (value: NonNullable<T>) => ReactNode
}) {
  const { state, onReload, children } = props
  const { status, value } = state
  const shown = useValue(useViewContext().shown)
  const error = status === 'error' ? state.error : undefined
  useEffect(() => {
    if (error !== undefined) logger.e('What a view shows was not loaded', error)
  }, [error])
  if (Array.isArray(value) ? value.length > 0 : value != null) {
    return children(value as NonNullable<T>)
  }
  if (status === 'error') return <BrimloErrorStatus onTap={() => void onReload()} />
  if (status === 'data') return <BrimloEmptyStatus />
  return (
    <div className={styles.status}>
      {/* A view that nobody sees isn't drawn anew when its value has come: it would turn on. */}
      {shown && <BrimloCircularProgressIndicator />}
    </div>
  )
}
