import type { CSSProperties } from 'react'
import { notBlankStr } from '#app/arch/texts.ts'
import { BrimloButton } from '#app/ui/buttons/BrimloButton.tsx'
import styles from '#app/ui/overlay/AlertButtons.module.css'
import type { CloseAlert } from '#app/ui/overlay/BrimloAlertBody.tsx'
import { useTheme } from '#app/ui/theme/BrimloTheme.tsx'

export type BrimloAlertActionRole = 'primary' | 'destructive'

export interface AlertButtonsProps {
  /** A button is there when it has a text or an action. */
  cancelText?: string | undefined
  confirmText?: string | undefined
  cancelTextStyle?: CSSProperties
  /** Takes over from the button, which else closes the alert; it's given the way to close it. */
  onCancel?: ((close: CloseAlert) => void) | undefined
  onConfirm?: ((close: CloseAlert) => void) | undefined
  confirmActionRole?: BrimloAlertActionRole
  onClose: CloseAlert
  padding?: string
}

/** The lower end of an alert: the confirm button, and the cancel button at its right. */
export function AlertButtons(props: AlertButtonsProps) {
  const { cancelText, confirmText, onCancel, onConfirm, onClose, cancelTextStyle } = props
  const theme = useTheme(({ alertTheme }) => alertTheme)
  const weak = {
    variant: 'weak',
    backgroundColor: theme.cancelButtonBackgroundColor ?? 'var(--gameRecordColorBlack10a)',
  } as const
  const isDestructive = props.confirmActionRole === 'destructive'
  const strong = theme.confirmButtonVariant ?? 'gradient'
  const confirmLook = isDestructive
    ? weak
    : {
        variant: strong,
        gradient: 'var(--gradientDeepBlack)',
        flowLight: strong === 'gradient',
      }
  const press = (action = (close: CloseAlert) => close()) => action(onClose)
  const showCancel = onCancel || notBlankStr(cancelText)
  const showConfirm = onConfirm || notBlankStr(confirmText)
  if (!showCancel && !showConfirm) return null
  return (
    <div className={styles.buttons} style={{ padding: props.padding }}>
      {showConfirm && (
        <BrimloButton {...confirmLook} size="s42" onPressed={() => press(onConfirm)}>
          <span style={isDestructive ? { color: 'var(--colorStatusDanger)' } : undefined}>
            {confirmText ?? '确认'}
          </span>
        </BrimloButton>
      )}
      {showCancel && (
        <BrimloButton {...weak} size="s42" onPressed={() => press(onCancel)}>
          <span style={cancelTextStyle}>{cancelText ?? '取消'}</span>
        </BrimloButton>
      )}
    </div>
  )
}
