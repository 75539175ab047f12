import { type CSSProperties, type ReactNode, useRef, useState } from 'react'
import styles from '#app/accelerator/screens/localGames/HalfSheet.module.css'
import { useEntry } from '#app/arch/stack/EntryContext.ts'
import { useValue } from '#app/arch/useValue.ts'
import { useDrag } from '#app/ui/gesture/useDrag.ts'
import { ModalDialog } from '#app/ui/scaffold/ModalDialog.tsx'
import { PopMask } from '#app/ui/scaffold/PopMask.tsx'

/** How long a sheet that is let go would go on as fast as it was drawn, in milliseconds. */
const swing = 150

/**
 * A sheet as high as the screen. It can be drawn down to half its height, where it stays, and from
 * there away.
 */
export function HalfSheet({ label, children }: { label: string; children: ReactNode }) {
  const entry = useEntry()
  const closing = useValue(entry.phase) === 'closing'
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
      place(sheet.current, { transition: 'none', translate: `0 ${part.current * 100}%` })
      place(mask.current, { transition: 'none', opacity: `${2 - 2 * part.current}` })
    },
    end(velocity) {
      const aim = part.current + (velocity * swing) / height(sheet.current)
      if (aim > 0.75) entry.close()
      else setLowered(aim > 0.25)
      place(sheet.current, { transition: '', translate: '' })
      place(mask.current, { transition: '', opacity: '' })
    },
  })
  return (
    <>
      <PopMask ref={mask} closes />
      <ModalDialog
        ref={sheet}
        label={label}
        className={styles.sheet}
        style={{ '--duration': `${entry.options.duration}ms` } as CSSProperties}
        data-lowered={lowered || undefined}
        data-closing={closing || undefined}
      >
        {children}
      </ModalDialog>
    </>
  )
}

function height(sheet: HTMLElement | null): number {
  return sheet?.offsetHeight || 1
}

function place(element: HTMLElement | null, look: Partial<CSSStyleDeclaration>): void {
  if (element) Object.assign(element.style, look)
}
