import { type CSSProperties, type ReactNode, useRef } from 'react'
import styles from '#app/accelerator/screens/running/RunningSheet.module.css'
import { useEntry } from '#app/arch/stack/EntryContext.ts'
import { useValue } from '#app/arch/useValue.ts'
import { ModalDialog } from '#app/ui/scaffold/ModalDialog.tsx'
import { PopMask } from '#app/ui/scaffold/PopMask.tsx'
import { useDragToClose } from '#app/ui/sheet/useDragToClose.ts'

/** A sheet as large as the screen, status bar and all: a finger can draw it down. */
export function RunningSheet({ label, children }: { label: string; children: ReactNode }) {
  const { phase, options } = useEntry()
  const closing = useValue(phase) === 'closing'
  const sheet = useRef<HTMLDivElement>(null)
  const mask = useRef<HTMLDivElement>(null)
  useDragToClose(sheet, mask, true)
  return (
    <>
      <PopMask ref={mask} closes={false} />
      <ModalDialog
        ref={sheet}
        label={label}
        className={styles.sheet}
        style={{ '--duration': `${options.duration}ms` } as CSSProperties}
        data-closing={closing || undefined}
      >
        {children}
      </ModalDialog>
    </>
  )
}
