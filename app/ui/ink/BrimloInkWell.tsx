import { type CSSProperties, type ReactNode, useRef } from 'react'
import styles from '#app/ui/ink/BrimloInkWell.module.css'
import { type TapOptions, tapTarget } from '#app/ui/ink/tapTarget.ts'
import { type LongPress, usePress } from '#app/ui/ink/usePress.ts'

/**
 * The kit's tap area: a flat mask lies over it while a finger rests on it, unless one inside shows
 * its own. Without callbacks it is no control and only shows the mask.
 */
export function BrimloInkWell(
  props: TapOptions &
    LongPress & {
      children?: ReactNode
      onTap?: () => void
      /** Also clips what it holds. */
      borderRadius?: number
      variant?: 'primary05' | 'black05'
      className?: string
      style?: CSSProperties
    },
) {
  const { children, onTap, onLongPress, onLongPressUp, ...others } = props
  const { borderRadius, variant, className = '', style, ...options } = others
  const element = useRef<HTMLDivElement>(null)
  const pressed = usePress(element, { onLongPress, onLongPressUp })
  return (
    <div
      ref={element}
      {...(onTap && tapTarget(onTap, options))}
      className={`${styles.ink} ${className}`}
      style={borderRadius === undefined ? style : { borderRadius, overflow: 'clip', ...style }}
      data-mask={variant}
      data-pressed={(pressed && options.enabled !== false) || undefined}
    >
      {children}
    </div>
  )
}
