import { type ReactNode, useRef } from 'react'
import styles from '#app/accelerator/screens/running/RunningSheet.module.css'
import { Sheet } from '#app/ui/sheet/Sheet.tsx'
import { useDragToClose } from '#app/ui/sheet/useDragToClose.ts'

/** A sheet as large as the screen, status bar and all: a finger can draw it down. */
export function RunningSheet({ label, children }: { label: string; children: ReactNode }) {
  const sheet = useRef<HTMLDivElement>(null)
  const mask = useRef<HTMLDivElement>(null)
  useDragToClose(sheet, mask, true)
  return (
    <Sheet ref={sheet} mask={mask} label={label} className={styles.sheet}>
      {children}
    </Sheet>
  )
}
