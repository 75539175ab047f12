import type { CSSProperties, ReactNode } from 'react'
import styles from '#app/ui/buttons/BrimloButton.module.css'
import type { BrimloButtonSize, BrimloButtonVariant } from '#app/ui/buttons/buttonPresets.ts'
import { FlowLight } from '#app/ui/buttons/FlowLight.tsx'
import { BrimloInkWell } from '#app/ui/ink/BrimloInkWell.tsx'
import { useThrottle } from '#app/ui/ink/useThrottle.ts'
import { useTheme } from '#app/ui/theme/BrimloTheme.tsx'

/** The kit's text button. It fills the width it is given, except in the size `content`. */
export function BrimloButton(props: {
  variant: BrimloButtonVariant
  size: BrimloButtonSize
  children: ReactNode
  onPressed?: () => void
  leading?: ReactNode
  trailing?: ReactNode
  padding?: CSSProperties['padding']
  backgroundColor?: string
  /** The fill of the variant `gradient`: any CSS background. */
  gradient?: string
  radius?: number
  disabled?: boolean
  /** How long taps are dropped after one that counted, in milliseconds. */
  throttleDuration?: number
  /** A rainbow that glows along the lower edge. */
  flowLight?: boolean
  'aria-label'?: string
}) {
  const { variant, size, children, onPressed, leading, trailing, padding, radius } = props
  const { backgroundColor, gradient, disabled = false, throttleDuration = 0, flowLight } = props
  const own = useTheme(({ buttonTheme }) => ({
    radius: buttonTheme.borderRadius?.(variant, size, disabled),
    background: buttonTheme.backgroundColor?.(variant, size, disabled),
  }))
  const throttle = useThrottle(throttleDuration)
  const fill = (variant === 'gradient' && gradient) || backgroundColor || own.background
  const names = [styles.button, styles[variant], styles[size], backgroundColor && styles.custom]
  return (
    <BrimloInkWell
      className={names.filter(Boolean).join(' ')}
      style={{ background: fill, borderRadius: radius ?? own.radius, padding }}
      enabled={!disabled}
      onTap={() => onPressed && throttle(onPressed)}
      aria-label={props['aria-label']}
    >
      {leading}
      <span className={styles.label}>{children}</span>
      {trailing}
      {flowLight && !disabled && <FlowLight />}
    </BrimloInkWell>
  )
}
