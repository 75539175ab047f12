/*
 * Draws a check box whose state lives in the caller's `ValueNotifier`: a tap flips the notifier,
 * and `useValue` brings the change back into the drawing. The text stands outside the tap target
 * and is tied to it by id alone, which gives the mark its accessible name.
 */
import { type CSSProperties, type ReactNode, useId } from 'react'
import { useValue } from '#app/arch/useValue.ts'
import type { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import styles from '#app/ui/controls/BrimloCheckBox.module.css'
import { RadioButton } from '#app/ui/controls/RadioButton.tsx'
import { ExpandTapWidget } from '#app/ui/ink/ExpandTapWidget.tsx'

const sides = { small: 12, medium16: 16, medium: 20 } as const

/** A round mark with a text beside it, which may hold links: only the mark takes the taps. */
export function BrimloCheckBox(props: {
  notifier: ValueNotifier<boolean>
  size: keyof typeof sides
  mainAxisAlignment?: 'start' | 'center'
  children: ReactNode
}) {
  const { notifier, size, mainAxisAlignment = 'center', children } = props
  const checked = useValue(notifier)
  // Also sets the padding of the tap target, half a side: 10 for a `medium` mark of 20.
  const side = sides[size]
  const label = useId()
  return (
    <div
      className={styles.beside}
      style={{ justifyContent: mainAxisAlignment, '--side': `${side}px` } as CSSProperties}
    >
      <ExpandTapWidget
        role="checkbox"
        aria-checked={checked}
        aria-labelledby={label}
        everyTap
        tapPadding={side / 2}
        onTap={() => {
          // Flips what the notifier holds now, not the `checked` of the last drawing.
          notifier.value = !notifier.value
        }}
      >
        <RadioButton selected={checked} size={side} />
      </ExpandTapWidget>
      <div id={label}>{children}</div>
    </div>
  )
}
