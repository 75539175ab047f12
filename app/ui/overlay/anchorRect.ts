/** What a popup stands beside: an element, or a point of the window. */
export type Anchor = Element | { readonly x: number; readonly y: number }

export function anchorRect(anchor: Anchor): DOMRect {
  return anchor instanceof Element ? anchor.getBoundingClientRect() : DOMRect.fromRect(anchor)
}
