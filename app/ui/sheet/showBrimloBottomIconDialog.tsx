/*
 * Builds a card with an icon above it and hands it to the bottom dialog as its view. The sheet
 * itself is transparent, so the ground that is seen belongs to the card and the buttons.
 */
import type { ReactNode } from 'react'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { BrimloImage } from '#app/ui/images/BrimloImage.tsx'
import { hasButtons } from '#app/ui/sheet/BottomDialog.tsx'
import {
  type BottomDialogOptions,
  showBrimloBottomDialog,
} from '#app/ui/sheet/showBrimloBottomDialog.tsx'
import styles from '#app/ui/sheet/showBrimloBottomIconDialog.module.css'

/**
 * The options left out are set below, so callers can't pass them.
 */
type IconDialogOptions = Omit<
  BottomDialogOptions,
  'bottomBackgroundColor' | 'showBottomButtonTopBorder' | 'bottomSafeArea' | 'isIconDialog'
> & {
  icon?: ReactNode
  /** The server's text for a picture, where there is no `icon`. */
  iconUrl?: string
  iconPadding?: string
  /** Room around the title and the view. */
  contentPadding?: string
}

/** A bottom dialog with a round icon on the upper edge of its card. */
export function showBrimloBottomIconDialog<Result = unknown>(
  context: ViewContext,
  view: ReactNode,
  options: IconDialogOptions,
): Promise<Result | undefined> {
  // `title` and `backgroundColor` are taken out because the card draws them; left in `dialog`, the
  // title would be handed on as well.
  const { icon, iconUrl, iconPadding, contentPadding, title, backgroundColor, ...dialog } = options
  const fill = { width: '100%', height: '100%' }
  // `icon` wins over `iconUrl`; without either no circle is drawn.
  const picture = icon ?? (iconUrl && <BrimloImage src={iconUrl} fit="cover" style={fill} />)
  const card = (
    <>
      {picture && (
        <div className={styles.icon} style={{ padding: iconPadding }}>
          <div className={styles.picture}>{picture}</div>
        </div>
      )}
      <div
        className={styles.card}
        style={{ background: backgroundColor }}
        data-lowest={!hasButtons(dialog) || undefined}
      >
        <div className={styles.content} style={{ padding: contentPadding }}>
          {title && <div className={styles.title}>{title}</div>}
          {view}
        </div>
      </div>
    </>
  )
  // What stands before the spread can be replaced by the caller, even by an explicit undefined;
  // what stands after it can't.
  return showBrimloBottomDialog(context, card, {
    maxHeight: '85cqh',
    ...dialog,
    backgroundColor: 'transparent',
    bottomBackgroundColor: 'var(--colorBgSurface)',
    bottomSafeArea: false,
    isIconDialog: true,
  })
}
