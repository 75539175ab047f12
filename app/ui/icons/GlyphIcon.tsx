import type { IconNode } from 'lucide'
import { createElement } from 'react'
import styles from '#app/ui/icons/GlyphIcon.module.css'

/**
 * An icon of the tables in `icons.ts`, in the colour and size (`--iconSize`) of what surrounds it
 * unless told otherwise. It is drawn half a pixel lower, where the middle of text seems to be.
 */
export function GlyphIcon(props: { icon: IconNode; size?: number; color?: string }) {
  const { icon, size, color } = props
  return (
    <svg
      className={styles.glyph}
      style={{ width: size, height: size, color }}
      viewBox="0 0 24 24"
      aria-hidden="true"
    >
      {icon.map(([tag, { 'stroke-width': strokeWidth, ...attributes }], index) =>
        createElement(tag, { key: index, strokeWidth, ...attributes }),
      )}
    </svg>
  )
}
