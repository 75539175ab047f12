import { type CSSProperties, useState } from 'react'
import { Debouncer } from '#app/arch/Debouncer.ts'
import { useLatest } from '#app/arch/useLatest.ts'
import { useOwned } from '#app/arch/useOwned.ts'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { icons } from '#app/ui/icons/icons.ts'
import { BrimloTextField } from '#app/ui/input/BrimloTextField.tsx'
import styles from '#app/ui/input/SearchInput.module.css'
import { TextController } from '#app/ui/input/TextController.ts'

/** A line to search with, from the glass before it to the button that empties it. */
export function SearchInput(props: {
  hint?: string
  controller?: TextController
  /** Hears what is typed, and the empty text when the field is emptied. */
  onChanged?: (text: string) => void
  /** Hears the text when Enter is pressed, and the empty text when the field is emptied. */
  onSubmitted?: (text: string) => void
  onTap?: () => void
  /** Tells `onChanged` only once nothing was typed for 300 ms. */
  debounce?: boolean
  style?: CSSProperties
}) {
  const { hint = '搜索', controller, onTap, debounce, style } = props
  const latest = useLatest(props)
  const debouncer = useOwned(() => new Debouncer())
  const [own] = useState(() => new TextController())
  const field = controller ?? own

  const change = (text: string) => {
    if (debounce) debouncer.run(() => latest.current.onChanged?.(text))
    else props.onChanged?.(text)
  }
  const submit = (text: string) => {
    debouncer.dispose()
    // Who follows only the changes must not miss the last one.
    const report = props.onSubmitted ?? props.onChanged
    report?.(text)
  }
  const clear = () => {
    debouncer.dispose()
    props.onChanged?.('')
    props.onSubmitted?.('')
    field.clear()
  }
  return (
    <div className={styles.search} style={style}>
      <GlyphIcon icon={icons.search} size={16} />
      <BrimloTextField
        role="searchbox"
        enterKeyHint="search"
        hint={hint}
        controller={field}
        maxLines={1}
        onChanged={change}
        onSubmitted={submit}
        onClick={onTap}
        style={{
          padding: '5px 0',
          font: 'var(--regular14)',
          color: 'inherit',
          background: 'none',
          border: 0,
        }}
      />
      <button
        type="button"
        className={styles.clear}
        aria-label="清空"
        onMouseDown={(event) => event.preventDefault()}
        onClick={clear}
      >
        <GlyphIcon icon={icons.close} />
      </button>
    </div>
  )
}
