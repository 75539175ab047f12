/*
 * Keeps the chosen options in state of its own and draws each option as a check box chip. A tap
 * gets the next selection from `toggled`, stores it, and reports it at once only under `autoSave`;
 * `useFormField` reports it when the form saves, or after the field has gone under
 * `saveOnDispose`. The first selection is read once, while the default is worked out anew at each
 * drawing.
 */
import { useState } from 'react'
import { type BrimloFormFiledOnChangeType, useFormField } from '#app/ui/controls/BrimloForm.ts'
import { type BrimloOption, sameOption } from '#app/ui/controls/BrimloOption.ts'
import styles from '#app/ui/controls/OptionChip.module.css'
import { OptionChip } from '#app/ui/controls/OptionChip.tsx'

type Options = readonly BrimloOption[]

/** Lets a person choose several options. The first one stands for all of them. */
export function BrimloMultiRadioGroupField(props: {
  options: Options
  onChanged: (chosen: BrimloOption[]) => void
  /** What is chosen at first; the default when empty. */
  selectedIndexes: readonly number[]
  /** What a reset chooses; the first option when empty. */
  defaultIndexes: readonly number[]
  onChangeType: BrimloFormFiledOnChangeType
}) {
  const { options, onChanged, selectedIndexes, defaultIndexes, onChangeType } = props
  // Skips an index that has no option, as `flatMap` drops the empty array: of three options, [0,
  // 7] gives just the first.
  const at = (indexes: readonly number[]) => indexes.flatMap((index) => options[index] ?? [])
  const byDefault = at(defaultIndexes.length > 0 ? defaultIndexes : [0])
  const [selected, setSelected] = useState<Options>(
    selectedIndexes.length > 0 ? at(selectedIndexes) : byDefault,
  )

  // Hands out a copy, so a caller that changes its array leaves the state alone.
  const report = (chosen: Options) => onChanged([...chosen])
  const toggle = (option: BrimloOption) => {
    const chosen = toggled(selected, option, options[0])
    setSelected(chosen)
    if (onChangeType === 'autoSave') report(chosen)
  }
  useFormField(onChangeType, {
    save: () => report(selected),
    reset() {
      setSelected(byDefault)
      // Takes `byDefault`, since `selected` still holds the old choice until the next drawing.
      report(byDefault)
    },
  })

  return (
    <fieldset className={styles.chips}>
      {options.map((option, index) => (
        <OptionChip
          // biome-ignore lint/suspicious/noArrayIndexKey: an option may have no value
          key={index}
          type="checkbox"
          option={option}
          selected={includes(selected, option)}
          onChange={() => toggle(option)}
        />
      ))}
    </fieldset>
  )
}

function includes(options: Options, wanted: BrimloOption): boolean {
  return options.some((option) => sameOption(option, wanted))
}

/**
 * A chosen option is taken out, even the last one, so the result may be empty. A first option with
 * a value excludes the others: with A first, [A] and a tap on B give [B], a tap on C then [B, C],
 * and a tap on A [A] again. Without a value it is added like the rest.
 */
function toggled(selected: Options, option: BrimloOption, all: BrimloOption | undefined): Options {
  if (includes(selected, option)) return selected.filter((other) => !sameOption(other, option))
  if (all?.value == null) return [...selected, option]
  return option === all ? [all] : [...selected.filter((other) => !sameOption(other, all)), option]
}
