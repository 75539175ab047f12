/*
 * Wraps its children in a tappable area and, on a tap, hands their element to
 * `showBottomPopupWidget` as the anchor, along with the view context it was rendered in.
 */
import { type ReactNode, useRef } from 'react'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { ExpandTapWidget } from '#app/ui/ink/ExpandTapWidget.tsx'
import { showBottomPopupWidget } from '#app/ui/overlay/showBottomPopupWidget.tsx'

/** Shows `popup` beside itself when it's tapped. */
export function BottomPopupButton(props: {
  popup: ReactNode
  children: ReactNode
  'aria-label'?: string
}) {
  const context = useViewContext()
  const face = useRef<HTMLSpanElement>(null)
  const open = () => {
    // The anchor is the inner span rather than the tap widget around it. The result of showing the
    // popup isn't waited for.
    if (face.current) void showBottomPopupWidget(face.current, props.popup, context)
  }
  return (
    <ExpandTapWidget
      tapPadding={4}
      onTap={open}
      aria-haspopup="dialog"
      aria-label={props['aria-label']}
    >
      <span ref={face} style={{ display: 'block' }}>
        {props.children}
      </span>
    </ExpandTapWidget>
  )
}
