import { useEffect, useState } from 'react'
import { type EventLog104, track } from '#app/arch/ITrackerService.ts'
import { useLatest } from '#app/arch/useLatest.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import type { LifecycleState } from '#app/platform/contract/phone.ts'
import { lifecycle } from '#app/tracker/lifecycle.ts'
import { StayClock } from '#app/tracker/StayClock.ts'
import type { TrackedPage } from '#app/tracker/useTrackVisit.ts'

/** An inactive application is still in sight, but time stands still. */
const gone: readonly LifecycleState[] = ['hidden', 'paused', 'detached']

/**
 * Tracks how long this page is in sight: each stretch when it ends, and their sum when the page has
 * closed. The answered clock says how long it was so far (`duration`).
 */
export function useTrackStay(
  path: string,
  options: TrackedPage & {
    /** Goes with the sum in place of `addition`. */
    readonly totalAddition?: TrackedPage['addition']
  } = {},
): StayClock {
  const { shown } = useViewContext()
  const { seen = shown } = options
  const latest = useLatest({ ...options, path })
  const [clock] = useState(() => new StayClock())

  useEffect(() => {
    const send = (event: Pick<EventLog104, 'type' | 'stayDuration' | 'totalStayDuration'>) => {
      const { path, src, reportNow, addition, totalAddition = addition } = latest.current
      const added = event.type === 'stay' ? addition : totalAddition
      track({ path, src, addition: added, ...event }, { reportNow })
    }
    const end = () => {
      const stayDuration = clock.end()
      if (stayDuration !== undefined) send({ type: 'stay', stayDuration })
    }
    const update = () => {
      if (!seen.value || gone.includes(lifecycle.value)) end()
      else if (lifecycle.value === 'resumed') clock.start()
      else clock.pause()
    }
    update()
    const stops = [seen.listen(update), lifecycle.listen(update)]
    return () => {
      for (const stop of stops) stop()
      const { total: totalStayDuration } = clock
      if (totalStayDuration > 0) send({ type: 'stayTotal', totalStayDuration })
      // A part of a page may go without having been hidden.
      end()
    }
  }, [seen, clock, latest])
  return clock
}
