import type { ReactNode } from 'react'
import { useTrackStay } from '#app/tracker/useTrackStay.ts'
import { type TrackedPage, useTrackVisit } from '#app/tracker/useTrackVisit.ts'

/** Tracks visits and stays of the page around it, for pages that call no hooks of their own. */
export function PageTracker(props: TrackedPage & { path: string; children?: ReactNode }) {
  const { path, children, ...page } = props
  useTrackVisit(path, page)
  useTrackStay(path, page)
  return children
}
