import { type ReactNode, useRef, useState } from 'react'
import styles from '#app/accelerator/screens/localGames/HalfSheet.module.css'
import { useEntry } from '#app/arch/stack/EntryContext.ts'
import { useDrag } from '#app/ui/gesture/useDrag.ts'
import { drawDown } from '#app/ui/sheet/drawDown.ts'
import { Sheet } from '#app/ui/sheet/Sheet.tsx'

/** How long a sheet that is let go would go on as fast as it was drawn, in milliseconds. */
const swing = 150

/**
 * A sheet as high as the screen. It can be drawn down to half its height, where it stays, and from
 * there away.
 */
export function HalfSheet({ label, children }: { label: string; children: ReactNode }) {
  const entry = useEntry()
  const sheet = useRef<HTMLDivElement>(null)
  const mask = useRef<HTMLDivElement>(null)
  const [lowered, setLowered] = useState(false)
  /** How much of it is drawn off the screen. */
  const part = useRef(0)

  useDrag(sheet, {
    axis: 'y',
    accepts: (direction) => direction > 0 || lowered,
    move(offset) {
      part.current = Math.min(1, Math.max(0, (lowered ? 0.5 : 0) + offset / height(sheet.current)))
      drawDown(sheet, mask, part.current, 2 * part.current - 1)
    },
    end(velocity) {
      const aim = part.current + (velocity * swing) / height(sheet.current)
      if (aim > 0.75) entry.close()
      else setLowered(aim > 0.25)
      drawDown(sheet, mask)
    },
  })
  return (
    <Sheet
      ref={sheet}
      mask={mask}
      label={label}
      isDismissible
      className={styles.sheet}
      data-lowered={lowered || undefined}
    >
      {children}
    </Sheet>
  )
}

function height(sheet: HTMLElement | null): number {
  return sheet?.offsetHeight || 1
}
