/*
 * Draws a title and a list of options in rows, and reports a tap through `onTap` without keeping a
 * choice of its own. One predicate made from `isChosen` decides both which rows carry the mark and
 * where the Tab key enters the list. From there `moveFocus` handles the arrow keys on the DOM
 * alone, so moving the focus renders nothing anew.
 */
import type { CSSProperties, KeyboardEvent, ReactNode } from 'react'
import type { BrimloOption } from '#app/ui/controls/BrimloOption.ts'
import { RadioButton } from '#app/ui/controls/RadioButton.tsx'
import { BrimloInkWell } from '#app/ui/ink/BrimloInkWell.tsx'
import { Scroller } from '#app/ui/scroll/Scroller.tsx'
import styles from '#app/ui/sheet/OptionList.module.css'

export interface OptionListLook {
  /** Of each row. */
  boxDecoration?: CSSProperties
  /** The mark beside the chosen option. */
  radioButtonBackgroundColor?: string
  radioButtonIconColor?: string
}

/** The options of a selector in rows, under a title. A tap on one chooses it at once. */
export function OptionList<T>(
  props: OptionListLook & {
    title: ReactNode
    options: readonly BrimloOption<T>[]
    /** Absent where no choice was made before. */
    isChosen: ((option: BrimloOption<T>) => boolean) | undefined
    onTap: (option: BrimloOption<T>) => void
    /** Light on a dark ground, whatever the theme. */
    isNight?: boolean
  },
) {
  const { title, options, isChosen, onTap, isNight, boxDecoration } = props
  // A disabled option is left unmarked even if `isChosen` accepts it, and without `isChosen` no
  // row is marked.
  const isMarked = (option: BrimloOption<T>) => !!isChosen?.(option) && option.enabled !== false
  // The row that Tab reaches: the first marked one, else the first enabled one. If all are
  // disabled this is undefined and each row gets -1.
  const first = options.find(isMarked) ?? options.find((option) => option.enabled !== false)
  return (
    <div
      className={styles.list}
      data-night={isNight || undefined}
      data-choice={!!isChosen || undefined}
    >
      <Scroller>
        {title && <div className={styles.title}>{title}</div>}
        <div role="listbox" aria-label="选项" onKeyDown={moveFocus}>
          {options.map((option, index) => {
            const marked = isMarked(option)
            return (
              <BrimloInkWell
                // biome-ignore lint/suspicious/noArrayIndexKey: the options of a sheet never change
                key={index}
                role="option"
                aria-selected={marked}
                tabIndex={option === first ? 0 : -1}
                enabled={option.enabled}
                variant="primary05"
                className={styles.option}
                style={boxDecoration}
                onTap={() => onTap(option)}
              >
                {option.label}
                {marked && (
                  <div className={styles.mark}>
                    <RadioButton
                      selected
                      selectedColor={props.radioButtonBackgroundColor}
                      checkColor={props.radioButtonIconColor}
                    />
                  </div>
                )}
              </BrimloInkWell>
            )
          })}
        </div>
      </Scroller>
    </div>
  )
}

function moveFocus(event: KeyboardEvent<HTMLElement>): void {
  // Found by attribute, in document order; rows with -1 count too, since `focus()` still reaches
  // them.
  const all = [...event.currentTarget.querySelectorAll<HTMLElement>('[tabindex]')]
  const focused = all.indexOf(event.target as HTMLElement)
  // With three rows and the focus on the last, ArrowDown gives 3, where there is no row, so the
  // focus stays. ArrowUp stops at 0.
  const steps: Record<string, number> = {
    ArrowUp: Math.max(0, focused - 1),
    ArrowDown: focused + 1,
    Home: 0,
    End: all.length - 1,
  }
  const next = steps[event.key]
  // Other keys, such as Tab and Enter, keep their usual effect.
  if (next === undefined) return
  event.preventDefault()
  all[next]?.focus()
}
