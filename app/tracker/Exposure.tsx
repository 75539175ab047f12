import { type ReactNode, useContext, useEffect, useRef, useState } from 'react'
import { useLatest } from '#app/arch/useLatest.ts'
import { RowMemory } from '#app/ui/scroll/useRowState.ts'
import { useVisibleFraction } from '#app/ui/scroll/useVisibleFraction.ts'

/** Tells that a person has seen what is inside: a row, a card, a whole list. */
export function Exposure({
  children,
  ...props
}: {
  /** Tells it from other exposures in the same row of a list; a new name starts over. */
  name: string
  /** How much of it must be in sight; a fifth by default. */
  share?: number
  /** Puts it off while the answer is no; asked again at each drawing. */
  canExpose?: () => boolean
  /** Called once, even if the list draws the row anew later. */
  onExposed: () => void
  /** Called once, when it has left the screen after that. */
  onDismissed?: () => void
  children: ReactNode
}) {
  const element = useRef<HTMLDivElement>(null)
  const inSight = useRef<number>(undefined)
  const [own] = useState(() => new Map<string, unknown>())
  const memory = useContext(RowMemory) ?? own
  const latest = useLatest(props)

  const check = () => {
    const { name, share = 0.2, canExpose, onExposed, onDismissed } = latest.current
    const { current: fraction = 0 } = inSight
    const key = `exposure ${name}`
    if (!memory.has(key) && fraction >= share && canExpose?.() !== false) {
      memory.set(key, 'exposed')
      onExposed()
    } else if (memory.get(key) === 'exposed' && inSight.current === 0 && onDismissed) {
      memory.set(key, 'dismissed')
      onDismissed()
    }
  }
  const see = (fraction: number) => {
    inSight.current = fraction
    check()
  }
  useVisibleFraction(element, see)
  useEffect(check)
  // A list takes away the rows that are far from its view.
  const leave = useLatest(() => see(0))
  useEffect(() => () => leave.current(), [leave])
  return <div ref={element}>{children}</div>
}
