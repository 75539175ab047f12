import type { OverlayAnchor } from '#app/ui/overlay/Overlay.ts'

/** Puts a view beside its anchor, as far as it fits on the screen. */
export function hang(view: HTMLElement, { rect, side }: OverlayAnchor): void {
  const place = view.parentElement as HTMLElement
  const screen = place.getBoundingClientRect()
  const left = side === 'above' ? rect.left + (rect.width - view.offsetWidth) / 2 : rect.left
  const room = screen.width - view.offsetWidth
  view.style.left = `${Math.max(0, Math.min(left - screen.left, room))}px`
  if (side === 'above') view.style.bottom = `${screen.bottom - rect.top}px`
  else view.style.top = `${rect.bottom - screen.top}px`
  place.style.setProperty('--anchorBottom', `${rect.bottom - screen.top}px`)
}
