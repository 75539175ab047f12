import { useEffect, useRef, useState } from 'react'
import { track } from '#app/arch/ITrackerService.ts'
import { useLatest } from '#app/arch/useLatest.ts'
import type { ValueListenable } from '#app/arch/ValueNotifier.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { lifecycle } from '#app/tracker/lifecycle.ts'

/** What goes with the events of a page; read anew for each. */
export interface TrackedPage {
  readonly addition?: Readonly<Record<string, unknown>>
  /** Where the person came from ("z_src"). */
  readonly src?: string
  readonly reportNow?: boolean
  /** Whether a person sees it, where that isn't the whole page: `useSeen`. */
  readonly seen?: ValueListenable<boolean>
}

/** Who turns a page over faster doesn't visit it. */
const patience = 100

/**
 * Tracks a visit each time this page comes into sight, the application's return to the screen among
 * them. The first waits until the page is `ready`, which may be when its `addition` is known.
 */
export function useTrackVisit(
  path: string,
  options: TrackedPage & { readonly ready?: boolean } = {},
): void {
  const { shown } = useViewContext()
  const { seen = shown, ready = true } = options
  const latest = useLatest({ ...options, path })
  const entered = useRef(false)
  const [allowed, allow] = useState(ready)
  if (ready && !allowed) allow(true)

  useEffect(() => {
    if (!allowed) return
    let timer: ReturnType<typeof setTimeout> | undefined
    const visit = () => {
      const { path, src, reportNow, addition } = latest.current
      const enter = entered.current ? {} : { enter: 1 }
      entered.current = true
      track({ path, type: 'visit', addition: { ...enter, ...addition }, src }, { reportNow })
    }
    const update = () => {
      clearTimeout(timer)
      if (seen.value && lifecycle.value === 'resumed') timer = setTimeout(visit, patience)
    }
    update()
    const stops = [seen.listen(update), lifecycle.listen(update)]
    return () => {
      clearTimeout(timer)
      for (const stop of stops) stop()
    }
  }, [seen, allowed, latest])
}
