/*
 * Flips a switch at once on a tap, without waiting for the parent to hand the new value back.
 */
import { BrimloSwitch } from '#app/ui/controls/BrimloSwitch.tsx'
import { useOwnValue } from '#app/ui/controls/useOwnValue.ts'
import { ExpandTapWidget } from '#app/ui/ink/ExpandTapWidget.tsx'

/** A switch that keeps its own state; the parent's value counts again when it changes. */
export function BrimloSwitchBox(props: {
  value: boolean
  onChanged?: (value: boolean) => void
  size?: 'standard' | 'small'
  'aria-label': string
}) {
  const { value, onChanged, size } = props
  const [isSelected, select] = useOwnValue(value)
  return (
    <ExpandTapWidget
      role="switch"
      aria-checked={isSelected}
      aria-label={props['aria-label']}
      everyTap
      tapPadding={0}
      onTap={() => {
        // `isSelected` keeps the value of this drawing, so the next line still negates the old
        // one: a switch that is off stores true and reports true.
        select(!isSelected)
        onChanged?.(!isSelected)
      }}
    >
      <BrimloSwitch value={isSelected} size={size} />
    </ExpandTapWidget>
  )
}
