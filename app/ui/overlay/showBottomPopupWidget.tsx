import type { ReactNode } from 'react'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { type Anchor, anchorRect } from '#app/ui/overlay/anchorRect.ts'
import { BottomPopup } from '#app/ui/overlay/BottomPopup.tsx'

/** Shows a view under something, or over it where there is no room; waits until it closes. */
export async function showBottomPopupWidget(
  anchor: Anchor,
  view: ReactNode,
  context: ViewContext,
): Promise<void> {
  await context.stack?.push({
    view: <BottomPopup anchor={anchorRect(anchor)}>{view}</BottomPopup>,
    opaque: false,
    transition: 'none',
    duration: 150,
    opener: context,
  }).result
}
