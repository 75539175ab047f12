import type { ReactNode } from 'react'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { makeColorFollowBrightness } from '#app/domain/DarkableColor.ts'
import { BrimloAlert } from '#app/ui/overlay/BrimloAlert.tsx'

const pointerColor = makeColorFollowBrightness(0xf2232323)

/**
 * Shows a dark bubble under an element, their left edges in line. A small triangle, 26 pixels from
 * there, points up at the element.
 */
export function showPopupWindow<Result = unknown>(
  bubble: ReactNode,
  anchor: Element,
  context: ViewContext,
): Promise<Result | undefined> {
  const view = (
    <div>
      <svg width="13" height="6" style={{ display: 'block', marginLeft: 26 }} aria-hidden="true">
        <path d="M0 6 6.5 0A1 1 0 0 1 7.5 0L13 6Z" style={{ fill: pointerColor }} />
      </svg>
      {bubble}
    </div>
  )
  return BrimloAlert.showAttach(view, {
    context,
    anchor,
    mask: 'clear',
    motion: 'fade',
    duration: 100,
  })
}
