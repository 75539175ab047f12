import type { CSSProperties, Ref } from 'react'
import { useEntry } from '#app/arch/stack/EntryContext.ts'
import { useValue } from '#app/arch/useValue.ts'
import styles from '#app/ui/scaffold/PopMask.module.css'

/** Lies under a sheet or dialog: dims the page, and takes the taps beside it. */
export function PopMask(props: {
  /** Whether a tap closes the sheet or dialog. */
  closes: boolean
  /** Dims nothing, while another mask does. */
  clear?: boolean
  ref?: Ref<HTMLDivElement>
}) {
  const { closes, clear, ref } = props
  const entry = useEntry()
  const closing = useValue(entry.phase) === 'closing'
  return (
    <div
      ref={ref}
      className={styles.mask}
      style={{ '--duration': `${entry.options.duration}ms` } as CSSProperties}
      data-clear={clear || undefined}
      data-closing={closing || undefined}
      aria-hidden="true"
      // The second of two quick taps was meant for what opened the dialog.
      onClick={({ detail }) => closes && detail < 2 && entry.close()}
    />
  )
}
