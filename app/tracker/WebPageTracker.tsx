import { type ReactNode, useState } from 'react'
import { mustNotBlank } from '#app/arch/texts.ts'
import { scope } from '#app/arch/ViewContext.ts'
import { ScopeProvider } from '#app/arch/viewScopes.tsx'
import { StayTracker } from '#app/tracker/StayTracker.tsx'
import { type TrackedPage, useTrackVisit } from '#app/tracker/useTrackVisit.ts'

/** How a page is tracked that shows a web page. */
interface TrackConfig {
  readonly path?: string
  readonly addition?: TrackedPage['addition']
  readonly reportNow?: boolean
  /** Whether its stays are tracked, besides its visits. */
  readonly reportStay?: boolean
}

/** The web page may decide that itself: `context.read(updateTrackConfigScope)?.({ path: '/wiki' })`. */
export const updateTrackConfigScope = scope<((config: TrackConfig) => void) | undefined>(
  'updateTrackConfig',
  { travels: false, fallback: undefined },
)

/** Tracks the page around a web view, as the props say until the web page says something else. */
export function WebPageTracker({ children, ...own }: TrackConfig & { children: ReactNode }) {
  const { reportNow, reportStay } = own
  const [config, updateTrackConfig] = useState<TrackConfig>({ reportNow, reportStay })
  const path = mustNotBlank(config.path) ?? mustNotBlank(own.path) ?? 'unknown'
  const { type: _, ...ownAddition } = own.addition ?? {}
  const page = {
    addition: config.addition ?? ownAddition,
    reportNow: config.reportNow,
  }
  useTrackVisit(path, page)
  return (
    <ScopeProvider scope={updateTrackConfigScope} value={updateTrackConfig}>
      {config.reportStay && <StayTracker path={path} {...page} />}
      {children}
    </ScopeProvider>
  )
}
