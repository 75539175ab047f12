import { useTrackStay } from '#app/tracker/useTrackStay.ts'
import type { TrackedPage } from '#app/tracker/useTrackVisit.ts'

/** Tracks only the stays of the page around it. */
export function StayTracker({ path, ...page }: TrackedPage & { path: string }) {
  useTrackStay(path, page)
  return null
}
