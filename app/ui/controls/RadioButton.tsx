/*
 * Draws a round mark in one of two looks, with a check on its ground or as a bordered, empty
 * circle. A colour left out sets no inline style.
 */
import type { CSSProperties } from 'react'
import styles from '#app/ui/controls/RadioButton.module.css'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { icons } from '#app/ui/icons/icons.ts'

/** The round mark beside a choice. It only shows: whoever draws it takes the taps. */
export function RadioButton(props: {
  selected: boolean
  size?: number
  checkColor?: string
  selectedColor?: string
  borderColor?: string
  fillColor?: string
}) {
  const { selected, size = 16, checkColor, selectedColor, borderColor, fillColor } = props
  // The border grows with the mark: 1 pixel at 16, 1.25 at 20. The check takes three quarters of
  // the side, 12 of 16.
  const look: CSSProperties = selected
    ? { color: checkColor, background: selectedColor }
    : { borderColor, borderWidth: size / 16, background: fillColor }
  return (
    <span
      className={styles.mark}
      style={{ width: size, height: size, ...look }}
      data-selected={selected || undefined}
    >
      {selected && <GlyphIcon icon={icons.check} size={size * 0.75} />}
    </span>
  )
}
