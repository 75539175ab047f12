/*
 * Wraps a result in an exposure that sends one `view` and in a tap tracker that sends a `click`,
 * both with the same fields.
 */
import type { ReactNode } from 'react'
import { type SearchEvent, track } from '#app/arch/ITrackerService.ts'
import { ClickEventTracker } from '#app/tracker/ClickEventTracker.tsx'
import { Exposure } from '#app/tracker/Exposure.tsx'

/** Tracks that a search result was seen, and each tap on it. */
export function SearchResultTracker(props: Omit<SearchEvent, 'action'> & { children: ReactNode }) {
  const { children, ...result } = props
  // With another index or report id the name changes, so the result counts as unseen again.
  return (
    <Exposure
      name={`${result.index} ${result.reportId}`}
      onExposed={() => track({ action: 'view', ...result })}
    >
      <ClickEventTracker event={{ action: 'click', ...result }}>{children}</ClickEventTracker>
    </Exposure>
  )
}
