/*
 * Shows a single-line field with a count of its text against the limit. Both use the caller's
 * controller: typing goes into it and the count reads from it, so text written by code is counted
 * too.
 */
import { mustNotBlank } from '#app/arch/texts.ts'
import { useValue } from '#app/arch/useValue.ts'
import styles from '#app/ui/input/BlockWordsTextFiled.module.css'
import { BrimloTextField } from '#app/ui/input/BrimloTextField.tsx'
import type { TextController } from '#app/ui/input/TextController.ts'

/** Takes a word whose content a person wants to see less of, and counts its characters. */
export function BlockWordsTextFiled(props: {
  controller: TextController
  hint?: string
  maxLength?: number
}) {
  // The limit cuts only what is typed; text set through the controller is kept whole.
  const { controller, hint, maxLength = 20 } = props
  return (
    <div className={styles.box}>
      <BrimloTextField
        controller={controller}
        hint={mustNotBlank(hint) ?? '含关键词的内容将减少推荐'}
        maxLines={1}
        maxLength={maxLength}
        style={{ padding: 0, background: 'none', border: 0 }}
      />
      <span className={styles.count}>
        {useValue(controller).length}/{maxLength}
      </span>
    </div>
  )
}
