/*
 * Draws one dialog of a page as a mask with an alert body above it. Both act on the stack entry
 * they are drawn in: a tap on the mask closes it without a result, a button with whatever its
 * action passes to `close`.
 */
import type { Entry } from '#app/arch/stack/Entry.ts'
import { useEntry } from '#app/arch/stack/EntryContext.ts'
import { mustNotBlank } from '#app/arch/texts.ts'
import { useValue } from '#app/arch/useValue.ts'
import type { ValueListenable } from '#app/arch/ValueNotifier.ts'
import { BrimloAlertBody, type BrimloAlertBodyProps } from '#app/ui/overlay/BrimloAlertBody.tsx'
import { ModalDialog } from '#app/ui/scaffold/ModalDialog.tsx'
import { PopMask } from '#app/ui/scaffold/PopMask.tsx'
import styles from '#app/ui/scaffold/ScaffoldDialog.module.css'

/** A dialog that belongs to a page. */
export function ScaffoldDialog(
  props: Omit<BrimloAlertBodyProps, 'onClose'> & {
    /** Which of the page's dialogs dims it. */
    dimming: ValueListenable<Entry | undefined>
  },
) {
  const { dimming, ...body } = props
  const entry = useEntry()
  // Compared by identity with the oldest dialog still open. With two open, the first dims and the
  // second has a clear mask; once the first closes, the second dims.
  const dims = useValue(dimming) === entry
  const closing = useValue(entry.phase) === 'closing'
  return (
    <>
      <PopMask closes clear={!dims} />
      <ModalDialog
        className={styles.place}
        data-closing={closing || undefined}
        label={mustNotBlank(body.title) ?? '提示'}
      >
        <BrimloAlertBody {...body} onClose={(result) => entry.close(result)} />
      </ModalDialog>
    </>
  )
}
