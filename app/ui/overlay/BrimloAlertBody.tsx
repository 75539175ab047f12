/*
 * Draws the card of an alert from top to bottom; opening and closing lie elsewhere. The close icon
 * calls the `onClose` of the props, and the same function goes down to the buttons. An optional
 * input works on the caller's controller, or else on one of its own, and asks for the focus a
 * while after it has appeared.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { notBlankStr } from '#app/arch/texts.ts'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { icons } from '#app/ui/icons/icons.ts'
import { ExpandTapWidget } from '#app/ui/ink/ExpandTapWidget.tsx'
import { BrimloTextField } from '#app/ui/input/BrimloTextField.tsx'
import { TextController } from '#app/ui/input/TextController.ts'
import { AlertButtons, type AlertButtonsProps } from '#app/ui/overlay/AlertButtons.tsx'
import { AlertCard } from '#app/ui/overlay/AlertCard.tsx'
import styles from '#app/ui/overlay/BrimloAlertBody.module.css'

/** Closes an alert, with an answer for whoever opened it. */
export type CloseAlert = (result?: unknown) => void

export interface BrimloAlertBodyProps extends Omit<AlertButtonsProps, 'padding'> {
  title?: string | undefined
  contentWidget?: ReactNode
  showInput?: boolean
  placeholder?: string
  /**
   * Needed by a caller who wants the typed text: without it the input uses a controller that
   * nobody outside can reach.
   */
  textEditingController?: TextController
  showCloseIcon?: boolean
  /** Stands in place of the buttons. */
  actionWidget?: ReactNode
}

/** The card of an alert: title, content, input and buttons. */
export function BrimloAlertBody(props: BrimloAlertBodyProps) {
  const { title, contentWidget, showInput, placeholder, textEditingController } = props
  // Two names are taken out here, so `buttons` also carries the title and the input props on to
  // `AlertButtons`.
  const { showCloseIcon, actionWidget, ...buttons } = props
  return (
    <AlertCard padding="28px 20px 0">
      {notBlankStr(title) && <h2 className={styles.title}>{title}</h2>}
      <div className={styles.gap} />
      {contentWidget && <div className={styles.content}>{contentWidget}</div>}
      {showInput && <AlertInput hint={placeholder} controller={textEditingController} />}
      {actionWidget ?? <AlertButtons {...buttons} />}
      {showCloseIcon && (
        <div className={styles.close}>
          <ExpandTapWidget tapPadding={8} aria-label="关闭" onTap={() => buttons.onClose()}>
            <GlyphIcon icon={icons.close} size={18} />
          </ExpandTapWidget>
        </div>
      )}
    </AlertCard>
  )
}

/** The keyboard comes once the card stands. */
const focusAfter = 1000

function AlertInput(props: { hint?: string | undefined; controller?: TextController | undefined }) {
  const { hint = '', controller } = props
  // Made once and kept over later renders, also when the caller gives a controller, since a hook
  // can't be called conditionally.
  const [own] = useState(() => new TextController())
  const text = controller ?? own
  useEffect(() => {
    const timer = setTimeout(() => text.focus(), focusAfter)
    // An alert that closes within the second must not focus a field that has gone.
    return () => clearTimeout(timer)
  }, [text])
  return (
    <div className={styles.input}>
      <BrimloTextField hint={hint} aria-label={hint || '输入'} controller={text} maxLines={1} />
    </div>
  )
}
