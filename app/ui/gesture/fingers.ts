/** How far a finger may stray before a tap is none and a drag is one. */
export const touchSlop = 18

/** A view that watches a finger which went down on it. Offsets are pixels since then. */
interface Contender {
  /** Whether it takes the finger for itself now. */
  wants?(dx: number, dy: number): boolean
  /** It has the finger; all others have lost it. */
  won?(): void
  moved?(dx: number, dy: number): void
  /** Velocities in pixels a millisecond. */
  lifted?(vx: number, vy: number): void
  /** Another view took the finger, or native scrolling did. */
  lost?(): void
}

interface Finger {
  readonly x: number
  readonly y: number
  contenders: Contender[]
  owned: boolean
  /** The last moves, for the velocity. */
  trail: PointerEvent[]
}

const fingers = new Map<number, Finger>()

/**
 * Lets a view take part in what a finger does, from a `pointerdown` on it until it lifts. The event
 * rises from the inside out, so the innermost view is asked first.
 */
export function followFinger(event: PointerEvent, contender: Contender): void {
  if (event.pointerType === 'mouse' && event.button !== 0) return
  let finger = fingers.get(event.pointerId)
  if (!finger || finger.trail[0] !== event) {
    if (fingers.size === 0) listen()
    finger = { x: event.clientX, y: event.clientY, contenders: [], owned: false, trail: [event] }
    fingers.set(event.pointerId, finger)
  }
  finger.contenders.push(contender)
}

function listen(): void {
  addEventListener('pointermove', move)
  addEventListener('pointerup', lift)
  addEventListener('pointercancel', cancel)
}

function move(event: PointerEvent): void {
  const finger = fingers.get(event.pointerId)
  if (!finger) return
  finger.trail = [...finger.trail.filter((past) => event.timeStamp - past.timeStamp < 100), event]
  const dx = event.clientX - finger.x
  const dy = event.clientY - finger.y
  if (!finger.owned) {
    const winner = finger.contenders.find((contender) => contender.wants?.(dx, dy))
    if (winner) {
      const others = finger.contenders.filter((contender) => contender !== winner)
      finger.contenders = [winner]
      finger.owned = true
      for (const other of others) other.lost?.()
      winner.won?.()
    }
  }
  for (const contender of finger.contenders) contender.moved?.(dx, dy)
}

function lift(event: PointerEvent): void {
  const finger = end(event)
  if (!finger) return
  if (finger.owned) swallowClick()
  const first = finger.trail.find((past) => event.timeStamp - past.timeStamp < 100) ?? event
  const time = Math.max(1, event.timeStamp - first.timeStamp)
  const vx = (event.clientX - first.clientX) / time
  const vy = (event.clientY - first.clientY) / time
  for (const contender of finger.contenders) contender.lifted?.(vx, vy)
}

function cancel(event: PointerEvent): void {
  for (const contender of end(event)?.contenders ?? []) contender.lost?.()
}

function end({ pointerId }: PointerEvent): Finger | undefined {
  const finger = fingers.get(pointerId)
  fingers.delete(pointerId)
  if (fingers.size === 0) {
    removeEventListener('pointermove', move)
    removeEventListener('pointerup', lift)
    removeEventListener('pointercancel', cancel)
  }
  return finger
}

/** A drag that ends over the view where it began would count as a tap. */
function swallowClick(): void {
  const swallow = (event: Event) => {
    event.preventDefault()
    event.stopPropagation()
  }
  addEventListener('click', swallow, { capture: true, once: true })
  setTimeout(() => {
    removeEventListener('click', swallow, { capture: true })
  })
}
