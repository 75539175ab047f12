/*
 * Draws radio chips and remembers the choice as a key, not as an object, so it outlasts a new
 * `options` array. `find` turns the key back into an option at each drawing. Taps and resets both
 * pass through `select`, and a form's save goes straight to `report`.
 */
import { useId } from 'react'
import { type BrimloFormFiledOnChangeType, useFormField } from '#app/ui/controls/BrimloForm.ts'
import type { BrimloOption } from '#app/ui/controls/BrimloOption.ts'
import styles from '#app/ui/controls/OptionChip.module.css'
import { OptionChip } from '#app/ui/controls/OptionChip.tsx'
import { useOwnValue } from '#app/ui/controls/useOwnValue.ts'

/** Lets a person choose one of several options; the first one when no value says otherwise. */
export function BrimloRadioGroupFormField<T extends string | number>(props: {
  options: readonly BrimloOption<T>[]
  onChanged: (value: T) => void
  value?: T
  /** What a reset chooses. */
  defaultValue?: T
  onChangeType: BrimloFormFiledOnChangeType
}) {
  const { options, onChanged, value, defaultValue, onChangeType } = props
  // Unique to this group, so the browser doesn't mix its radio buttons with those of another.
  const name = useId()
  const [chosen, choose] = useOwnValue<unknown>(value ?? defaultValue)
  // A key that fits no option falls back to the first: with the values 1 and 2, the key 9 finds 1.
  // Only an empty list gives undefined.
  const find = (key: unknown) => options.find((option) => keyOf(option) === key) ?? options[0]
  const selected = find(chosen)

  const report = (option: BrimloOption<T> | undefined) => {
    // Compares with undefined, so 0 and an empty text are reported as well.
    if (option?.value !== undefined) onChanged(option.value)
  }
  const select = (option: BrimloOption<T> | undefined) => {
    // Choosing the selected option again neither stores nor reports anything, and so does a reset
    // to it.
    if (!option || option === selected) return
    choose(keyOf(option))
    if (onChangeType === 'autoSave') report(option)
  }
  useFormField(onChangeType, {
    save: () => report(selected),
    reset: () => select(find(defaultValue)),
  })

  return (
    <fieldset className={styles.chips}>
      {options.map((option, index) => (
        <OptionChip
          key={option.value ?? index}
          type="radio"
          name={name}
          option={option}
          selected={option === selected}
          onChange={() => select(option)}
        />
      ))}
    </fieldset>
  )
}

/** An option without a value can be chosen too, but is never reported. */
function keyOf({ value, label }: BrimloOption): unknown {
  return value ?? label
}
