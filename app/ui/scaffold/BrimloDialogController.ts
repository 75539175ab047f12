import type { ReactNode } from 'react'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import type { AlertButtonsProps } from '#app/ui/overlay/AlertButtons.tsx'
import { BrimloAlert } from '#app/ui/overlay/BrimloAlert.tsx'
import { scaffoldScope } from '#app/ui/scaffold/BrimloScaffoldState.tsx'

/** What a button of a dialog does: `(close) => close(true)`. */
export type DialogAction = AlertButtonsProps['onConfirm']

/** Asks a person something on the way. */
export interface BrimloDialogController {
  /** Answers what the dialog closes with; nothing when it's dismissed. */
  showDialog<Result = unknown>(
    content: ReactNode,
    onCancel: DialogAction,
    onConfirm: DialogAction,
    title: string | undefined,
    texts?: { cancelText?: string; confirmText?: string },
  ): Promise<Result | undefined>
  /** Closes the newest dialog; a page without one closes itself. */
  closeDialog(result?: unknown): void
}

export const BrimloDialogController = {
  /** The page around a place, so that its dialogs stay with it; else alerts above all pages. */
  of(context: ViewContext): BrimloDialogController {
    return context.read(scaffoldScope) ?? BrimloAlert
  },
}
