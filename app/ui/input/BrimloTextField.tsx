import { type HTMLAttributes, type KeyboardEvent, useCallback, useState } from 'react'
import { useLatest } from '#app/arch/useLatest.ts'
import styles from '#app/ui/input/BrimloTextField.module.css'
import {
  TextController,
  type TextElement,
  type TypingOptions,
} from '#app/ui/input/TextController.ts'

interface BrimloTextFieldProps
  extends Omit<HTMLAttributes<HTMLElement>, 'children' | 'className' | 'onKeyDown'>,
    TypingOptions {
  hint: string
  /** Holds the text for whoever reads or writes it; without one the field keeps it to itself. */
  controller?: TextController
  /** 1 gives a single line, which Enter submits. A field without a limit grows with its text. */
  maxLines?: number
  enabled?: boolean
  onSubmitted?: (text: string) => void
}

/** The kit's text field. `style` changes what it should have of its own: font, fill, border, size. */
export function BrimloTextField(props: BrimloTextFieldProps) {
  const { hint, controller, maxLines, maxLength, enabled = true, ...others } = props
  const { onChanged, onSubmitted, ...attributes } = others
  const [own] = useState(() => new TextController())
  const text = controller ?? own
  const options = useLatest<TypingOptions>({ maxLength, onChanged })
  const show = useCallback(
    (element: TextElement | null) =>
      element ? text.attach(element, () => options.current) : undefined,
    [text, options],
  )
  const press = (event: KeyboardEvent) => {
    // These keys choose or drop a word: nobody may take them for a submission or the way back.
    if (event.nativeEvent.isComposing) event.stopPropagation()
    else if (event.key === 'Enter' && maxLines === 1) onSubmitted?.(text.text)
  }
  const all = {
    'aria-label': hint,
    spellCheck: false,
    ...attributes,
    className: styles.field,
    placeholder: hint,
    autoComplete: 'off',
    disabled: !enabled,
    onKeyDown: press,
  }
  if (maxLines === 1) return <input {...all} ref={show} type="text" />
  return <textarea {...all} ref={show} rows={maxLines} />
}
