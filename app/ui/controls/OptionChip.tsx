import type { BrimloOption } from '#app/ui/controls/BrimloOption.ts'
import styles from '#app/ui/controls/OptionChip.module.css'
import { BrimloImage } from '#app/ui/images/BrimloImage.tsx'
import { BrimloInkWell } from '#app/ui/ink/BrimloInkWell.tsx'

/** One choice of a group: the browser's own radio button or check box, drawn as a chip. */
export function OptionChip(props: {
  type: 'radio' | 'checkbox'
  /** What the radio buttons of a group share. */
  name?: string
  option: BrimloOption
  selected: boolean
  onChange: () => void
}) {
  const { type, name, option, selected, onChange } = props
  const { label, iconUrl, enabled = true } = option
  return (
    <BrimloInkWell borderRadius={3} enabled={enabled}>
      <label className={styles.chip}>
        <input type={type} name={name} checked={selected} disabled={!enabled} onChange={onChange} />
        {iconUrl?.trim() && (
          <BrimloImage src={iconUrl} height={16} fit="cover" color="currentColor" />
        )}
        {label}
      </label>
    </BrimloInkWell>
  )
}
