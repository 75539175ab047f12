import { type ReactNode, useRef } from 'react'
import { type EventLog104, type SearchEvent, track } from '#app/arch/ITrackerService.ts'

const longest = 500
const farthest = 10

/** Tracks taps on what is inside, which still gets them. A long press or a drag is no tap. */
export function ClickEventTracker(props: {
  event: EventLog104 | SearchEvent
  children: ReactNode
}) {
  const { event, children } = props
  const down = useRef({ timeStamp: 0, clientX: 0, clientY: 0 })
  return (
    <div
      onPointerDownCapture={({ timeStamp, clientX, clientY }) => {
        down.current = { timeStamp, clientX, clientY }
      }}
      onClickCapture={({ timeStamp, clientX, clientY, detail }) => {
        const { current } = down
        const isTap =
          timeStamp - current.timeStamp < longest &&
          Math.hypot(clientX - current.clientX, clientY - current.clientY) < farthest
        // A key counts too; it has no pointer.
        if (isTap || detail === 0) track(event)
      }}
    >
      {children}
    </div>
  )
}
