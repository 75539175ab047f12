/*
 * Divides one set of options between the bottom sheet and the `BottomDialog` drawn inside it, then
 * opens both as a single sheet and passes on its answer.
 */
import type { ReactNode } from 'react'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { BottomDialog, type BottomDialogProps, hasButtons } from '#app/ui/sheet/BottomDialog.tsx'
import type { BottomSheetOptions } from '#app/ui/sheet/BottomSheet.tsx'
import { showBrimloBottomSheet } from '#app/ui/sheet/showBrimloBottomSheet.tsx'

/**
 * The two options left out of the sheet's keep the defaults of `BottomSheet`.
 */
export type BottomDialogOptions = Omit<BottomDialogProps, 'children'> &
  Omit<BottomSheetOptions, 'viewInsetsSafeArea' | 'animationCurve'>

/** A bottom sheet with a title above its view, and buttons below. */
export function showBrimloBottomDialog<Result = unknown>(
  context: ViewContext,
  view: ReactNode,
  options: BottomDialogOptions,
): Promise<Result | undefined> {
  const { label, backgroundColor = 'var(--colorBgPage)', maxHeight, ...others } = options
  // What remains in `dialog` goes to `BottomDialog` and also tells `hasButtons` whether the sheet
  // must keep the safe area itself.
  const { enableDrag, isDismissible, bottomSafeArea = true, ...dialog } = others
  return showBrimloBottomSheet(context, <BottomDialog {...dialog}>{view}</BottomDialog>, {
    label,
    backgroundColor,
    maxHeight,
    enableDrag,
    isDismissible,
    // Buttons keep clear of the phone's gestures by themselves.
    bottomSafeArea: bottomSafeArea && !hasButtons(dialog),
  })
}
