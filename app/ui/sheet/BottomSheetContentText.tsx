import type { CSSProperties } from 'react'

/** A text whose passages between "**" or "__" stand out by their colour. */
export function BottomSheetContentText({ text, style }: { text: string; style?: CSSProperties }) {
  // Each passage follows its marks, and plain text follows the passage.
  const parts = text.split(/(\*\*|__)(.*?)\1/)
  return (
    <span style={style}>
      {parts.map((part, index) => {
        if (index % 3 === 1) return null
        const color = index % 3 === 2 ? 'var(--colorTextPrimary)' : undefined
        return (
          <span
            // biome-ignore lint/suspicious/noArrayIndexKey: a passage has no other name
            key={index}
            style={{ color }}
          >
            {part}
          </span>
        )
      })}
    </span>
  )
}
