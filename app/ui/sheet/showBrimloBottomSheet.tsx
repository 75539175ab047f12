import type { ReactNode } from 'react'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { BottomSheet, type BottomSheetOptions } from '#app/ui/sheet/BottomSheet.tsx'

/**
 * Slides a view up from the bottom of the screen. Answers what the view closes it with, by
 * `useViewContext().close(answer)`; nothing when it's dismissed.
 */
export async function showBrimloBottomSheet<Result = unknown>(
  context: ViewContext,
  view: ReactNode,
  options: BottomSheetOptions,
): Promise<Result | undefined> {
  const sheet = context.stack?.push<Result>({
    view: <BottomSheet {...options}>{view}</BottomSheet>,
    opaque: false,
    transition: 'none',
    duration: 250,
    opener: context,
  })
  return sheet?.result
}
