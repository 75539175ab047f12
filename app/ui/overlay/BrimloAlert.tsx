import type { ReactNode } from 'react'
import { mustNotBlank } from '#app/arch/texts.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import type { AlertButtonsProps } from '#app/ui/overlay/AlertButtons.tsx'
import { AvatarAlertBody } from '#app/ui/overlay/AvatarAlertBody.tsx'
import { type Anchor, anchorRect } from '#app/ui/overlay/anchorRect.ts'
import {
  BrimloAlertBody,
  type BrimloAlertBodyProps,
  type CloseAlert,
} from '#app/ui/overlay/BrimloAlertBody.tsx'
import type { OverlayAnchor, OverlayMask, OverlayMotion } from '#app/ui/overlay/Overlay.ts'
import { overlays } from '#app/ui/overlay/overlays.ts'

interface DialogOptions {
  /** The place it is opened from; the top page unless given. */
  context?: ViewContext | undefined
  /** Whether a tap beside the card closes it; it does unless told otherwise. */
  clickMaskDismiss?: boolean
  /** Whether the way back closes it; it does unless told otherwise. */
  backDismiss?: boolean
  /** Whether it hides and ends with the page it was opened from; it does unless told otherwise. */
  bindPage?: boolean
  /** Finds it again, to close it. */
  tag?: string
}

interface AlertOptions extends DialogOptions, Omit<BrimloAlertBodyProps, 'title' | 'onClose'> {
  /** Joins the alert of the same tag that can be seen: both callers get its answer. */
  keepSingle?: boolean
}

interface AvatarAlertOptions extends DialogOptions {
  title?: string
  confirmText?: string
  padding?: string
}

interface AttachOptions {
  context?: ViewContext | undefined
  anchor: Anchor
  side?: OverlayAnchor['side']
  mask?: OverlayMask
  motion?: OverlayMotion
  duration?: number
}

/** Alerts and popups above all pages. Each answers what it is closed with, once. */
export const BrimloAlert = {
  show<Result = unknown>(
    title: string | undefined,
    options: AlertOptions = {},
  ): Promise<Result | undefined> {
    const { context, clickMaskDismiss, backDismiss, bindPage, tag, keepSingle, ...body } = options
    const same = keepSingle && tag ? overlays.find(tag) : undefined
    if (same?.shown.value) return same.result as Promise<Result | undefined>
    return openDialog(title, options, (close) => (
      <BrimloAlertBody {...body} title={title} onClose={close} />
    ))
  },

  /** A card with a round avatar on its upper edge, and a button only where it's given a text. */
  showWithAvatar<Result = unknown>(
    avatar: ReactNode,
    content: ReactNode,
    options: AvatarAlertOptions = {},
  ): Promise<Result | undefined> {
    const { title, confirmText, padding } = options
    return openDialog(title, options, (close) => (
      <AvatarAlertBody {...{ avatar, title, confirmText, padding }} onClose={close}>
        {content}
      </AvatarAlertBody>
    ))
  },

  /** Shows a view of its own beside something. */
  showAttach<Result = unknown>(
    view: ReactNode,
    options: AttachOptions,
  ): Promise<Result | undefined> {
    const { context, anchor, side = 'below', ...others } = options
    const looks = { mask: 'dim', motion: 'unfold', duration: 200, ...others } as const
    const place = { rect: anchorRect(anchor), side }
    return overlays.open<Result>(
      { ...looks, view, layer: 'dialog', anchor: place, bindPage: true },
      context,
    ).result
  },

  showDialog<Result = unknown>(
    contentWidget: ReactNode,
    onCancel: AlertButtonsProps['onCancel'],
    onConfirm: AlertButtonsProps['onConfirm'],
    title: string | undefined,
    texts: Pick<AlertButtonsProps, 'cancelText' | 'confirmText'> = {},
  ): Promise<Result | undefined> {
    return BrimloAlert.show(title, { ...texts, contentWidget, onCancel, onConfirm })
  },

  /**
   * Closes the alert of a tag; without one the loading indicator, else the newest alert or popup.
   * Waits until it has gone.
   */
  async close({ result, tag }: { result?: unknown; tag?: string } = {}): Promise<void> {
    await (tag ? overlays.find(tag)?.close(result) : overlays.dismiss(result))
  },

  closeDialog(result?: unknown): void {
    void BrimloAlert.close({ result })
  },
}

function openDialog<Result>(
  title: string | undefined,
  options: DialogOptions,
  body: (close: CloseAlert) => ReactNode,
): Promise<Result | undefined> {
  const { context, clickMaskDismiss = true, backDismiss = true, bindPage = true, tag } = options
  const overlay = overlays.open<Result>(
    {
      view: body((result) => overlay.close(result as Result)),
      layer: 'dialog',
      motion: 'lift',
      duration: 200,
      modal: mustNotBlank(title) ?? '提示',
      mask: 'dim',
      staysOnTap: !clickMaskDismiss,
      staysOnBack: !backDismiss,
      bindPage,
      tag,
    },
    context,
  )
  return overlay.result
}
