import type { ReactNode } from 'react'
import { type EventLog104, track } from '#app/arch/ITrackerService.ts'
import { Exposure } from '#app/tracker/Exposure.tsx'

/** Tracks that a person has seen what is inside; with a `dismissPath`, that it left the screen too. */
export function ExposureTracker(
  props: Pick<EventLog104, 'path' | 'addition' | 'src'> & {
    dismissPath?: string
    children: ReactNode
  },
) {
  const { path, addition, src, dismissPath, children } = props
  const tell = (path: string) => () => track({ path, type: 'exposure', addition, src })
  return (
    <Exposure
      name={JSON.stringify([path, addition])}
      onExposed={tell(path)}
      onDismissed={dismissPath === undefined ? undefined : tell(dismissPath)}
    >
      {children}
    </Exposure>
  )
}
