import { useEntry } from '#app/arch/stack/EntryContext.ts'
import { mustNotBlank } from '#app/arch/texts.ts'
import { useValue } from '#app/arch/useValue.ts'
import { BrimloAlertBody, type BrimloAlertBodyProps } from '#app/ui/overlay/BrimloAlertBody.tsx'
import { ModalDialog } from '#app/ui/scaffold/ModalDialog.tsx'
import { PopMask } from '#app/ui/scaffold/PopMask.tsx'
import styles from '#app/ui/scaffold/ScaffoldDialog.module.css'

/** A dialog that belongs to a page. Of several, only the first dims the page. */
export function ScaffoldDialog(props: Omit<BrimloAlertBodyProps, 'onClose'> & { dims: boolean }) {
  const { dims, ...body } = props
  const entry = useEntry()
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
