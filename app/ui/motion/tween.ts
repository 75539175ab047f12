import { type Curve, ease } from '#app/ui/motion/curves.ts'

export interface Tween {
  /** Leaves the value where it is; the run doesn't count as ended. */
  stop(): void
}

/**
 * Runs a number from one value to another, once a frame. It ends by the clock: while the window is
 * minimised no frame comes.
 */
export function tween(options: {
  from: number
  to: number
  duration: number
  curve?: Curve
  tick(value: number): void
  ended?(): void
}): Tween {
  const { from, to, duration, curve = ease, tick, ended } = options
  const began = performance.now()
  const step = () => {
    frame = requestAnimationFrame(step)
    const time = (performance.now() - began) / duration
    if (time < 1) tick(from + (to - from) * curve(time))
    else finish()
  }
  const finish = () => {
    stop()
    tick(to)
    ended?.()
  }
  const stop = () => {
    cancelAnimationFrame(frame)
    clearTimeout(timer)
  }
  let frame = requestAnimationFrame(step)
  const timer = setTimeout(finish, duration + 50)
  return { stop }
}
