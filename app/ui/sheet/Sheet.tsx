import type { ComponentProps, CSSProperties, RefObject } from 'react'
import { useEntry } from '#app/arch/stack/EntryContext.ts'
import { useValue } from '#app/arch/useValue.ts'
import { ModalDialog } from '#app/ui/scaffold/ModalDialog.tsx'
import { PopMask } from '#app/ui/scaffold/PopMask.tsx'
import styles from '#app/ui/sheet/Sheet.module.css'

/** What every sheet is: a box that comes from below the screen, and a mask behind it. */
export function Sheet(
  props: ComponentProps<'div'> & {
    /** What it is about, for screen readers. */
    label: string
    ref: RefObject<HTMLDivElement | null>
    mask: RefObject<HTMLDivElement | null>
    /** Whether a tap beside it closes it. */
    isDismissible?: boolean
  },
) {
  const { mask, isDismissible = false, className, style, ...attributes } = props
  const { phase, options } = useEntry()
  const closing = useValue(phase) === 'closing'
  return (
    <>
      <PopMask ref={mask} closes={isDismissible} />
      <ModalDialog
        {...attributes}
        className={`${styles.sheet} ${className}`}
        style={{ ...style, '--duration': `${options.duration}ms` } as CSSProperties}
        data-closing={closing || undefined}
      />
    </>
  )
}
