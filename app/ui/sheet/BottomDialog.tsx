import type { CSSProperties, ReactNode } from 'react'
import { mustNotBlank, notBlankStr } from '#app/arch/texts.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { BrimloButton } from '#app/ui/buttons/BrimloButton.tsx'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { icons } from '#app/ui/icons/icons.ts'
import { tapTarget } from '#app/ui/ink/tapTarget.ts'
import styles from '#app/ui/sheet/BottomDialog.module.css'

/** A button is there when it has a text or an action. */
interface BottomDialogButtons {
  /** "取消" by default. */
  cancelText?: string
  /** "确定" by default. */
  confirmText?: string
  cancelTextStyle?: CSSProperties
  confirmTextStyle?: CSSProperties
  cancelBackgroundColor?: string
  confirmBackgroundColor?: string
  /** Takes over from the button, which else closes the sheet: `(sheet) => sheet.close('reset')`. */
  onCancelled?: (sheet: ViewContext) => void
  onConfirmed?: (sheet: ViewContext) => void
}

export interface BottomDialogProps extends BottomDialogButtons {
  title?: ReactNode
  /** Behind the buttons. */
  bottomBackgroundColor?: string
  /** Whether a line divides the buttons from the view; it does by default. */
  showBottomButtonTopBorder?: boolean
  showCloseIcon?: boolean
  /** Whether a round icon stands out of the top of the view. */
  isIconDialog?: boolean
  children: ReactNode
}

export function hasButtons(buttons: BottomDialogButtons): boolean {
  return hasCancel(buttons) || hasConfirm(buttons)
}

const hasCancel = ({ onCancelled, cancelText }: BottomDialogButtons) =>
  !!onCancelled || notBlankStr(cancelText)

const hasConfirm = ({ onConfirmed, confirmText }: BottomDialogButtons) =>
  !!onConfirmed || notBlankStr(confirmText)

/** What `showBrimloBottomDialog` fills its sheet with. */
export function BottomDialog(props: BottomDialogProps) {
  const { title, children, showCloseIcon } = props
  const sheet = useViewContext()
  return (
    <div className={styles.dialog} data-icon={props.isIconDialog || undefined}>
      {title && <div className={styles.title}>{title}</div>}
      <div className={styles.view}>{children}</div>
      {hasButtons(props) && <Buttons {...props} />}
      {showCloseIcon && (
        <div {...tapTarget(() => sheet.close(), { 'aria-label': '关闭' })} className={styles.close}>
          <GlyphIcon icon={icons.close} size={18} />
        </div>
      )}
    </div>
  )
}

function Buttons(props: BottomDialogProps) {
  const { cancelText, onCancelled, cancelTextStyle, cancelBackgroundColor } = props
  const { confirmText, onConfirmed, confirmTextStyle, confirmBackgroundColor } = props
  const { bottomBackgroundColor, showBottomButtonTopBorder = true } = props
  // The gradient turns light in dark themes, also where an application keeps white labels.
  const onGradient = confirmBackgroundColor ? undefined : 'var(--colorTextInverse)'
  const sheet = useViewContext()
  const press = (action = (context: ViewContext) => context.close()) => action(sheet)
  return (
    <div
      className={styles.buttons}
      style={{ background: bottomBackgroundColor }}
      data-border={showBottomButtonTopBorder || undefined}
    >
      {hasCancel(props) && (
        <BrimloButton
          variant="weak"
          size="s44"
          backgroundColor={cancelBackgroundColor ?? 'var(--colorBgControlSecondary)'}
          onPressed={() => press(onCancelled)}
        >
          <span style={cancelTextStyle}>{mustNotBlank(cancelText) ?? '取消'}</span>
        </BrimloButton>
      )}
      {hasConfirm(props) && (
        <BrimloButton
          variant="gradient"
          size="s44"
          backgroundColor={confirmBackgroundColor}
          gradient={confirmBackgroundColor ?? 'var(--gradientDeepBlack)'}
          flowLight={!confirmBackgroundColor}
          onPressed={() => press(onConfirmed)}
        >
          <span style={{ color: onGradient, ...confirmTextStyle }}>
            {mustNotBlank(confirmText) ?? '确定'}
          </span>
        </BrimloButton>
      )}
    </div>
  )
}
