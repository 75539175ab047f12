/*
 * Draws a search pill in one of two forms: a form with a working text field, or a plain hint that
 * takes no input. Text and callbacks belong to the caller, whose controller and handlers go on to
 * BrimloTextField unchanged; submitting puts the keyboard away.
 */
import type { ComponentProps } from 'react'
import styles from '#app/accelerator/screens/search/AccSearchTextField.module.css'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { icons } from '#app/ui/icons/icons.ts'
import { BrimloTextField } from '#app/ui/input/BrimloTextField.tsx'
import { putKeyboardAway } from '#app/ui/input/putKeyboardAway.ts'

/**
 * Read from the component itself, so the props picked below follow its own types.
 */
type TextFieldProps = ComponentProps<typeof BrimloTextField>

/** The accelerator's pill to search in. One that isn't enabled only shows its hint. */
export function AccSearchTextField(
  props: Pick<TextFieldProps, 'controller' | 'onChanged' | 'onSubmitted'> & {
    hintText: string
    enabled?: boolean
  },
) {
  // What remains in field is the controller and the two callbacks. They are used only when
  // enabled, which holds unless the caller says otherwise.
  const { hintText, enabled = true, ...field } = props
  return (
    <form
      role={enabled ? 'search' : undefined}
      className={styles.pill}
      data-enabled={enabled || undefined}
      onSubmit={putKeyboardAway}
    >
      <GlyphIcon icon={icons.search} size={18} />
      {enabled ? (
        <BrimloTextField
          {...field}
          role="searchbox"
          enterKeyHint="search"
          hint={hintText}
          maxLines={1}
          style={{
            padding: 0,
            font: 'var(--regular14)',
            color: 'var(--colorTextPrimary)',
            background: 'none',
            border: 0,
          }}
        />
      ) : (
        <span className={styles.hint}>{hintText}</span>
      )}
    </form>
  )
}
