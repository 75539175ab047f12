import { useCallback, useRef } from 'react'

/** Runs an action at once, or drops it when another ran a moment ago. */
export type Throttle = (action: () => void) => void

/** One throttle for the taps of a view; it lasts a second unless told otherwise. */
export function useThrottle(duration = 1000): Throttle {
  const idleAt = useRef(0)
  return useCallback(
    (action) => {
      const now = performance.now()
      if (now < idleAt.current) return
      idleAt.current = now + duration
      action()
    },
    [duration],
  )
}
