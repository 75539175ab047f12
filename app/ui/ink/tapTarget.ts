import type { AriaAttributes, AriaRole, HTMLAttributes } from 'react'

export interface TapOptions extends AriaAttributes {
  /**
   * A button by default. Screen readers don't look inside a button, so a row or card that holds
   * other controls is a `link`; members of groups are a `radio`, `tab`, `option` …
   */
  readonly role?: AriaRole
  readonly enabled?: boolean
  /** -1 for those members of a group that the arrow keys reach. */
  readonly tabIndex?: number
  /** Whether each of several quick taps counts, as on keys that type. */
  readonly everyTap?: boolean
}

/** What keeps a tap for itself, whatever lies around it. */
const controls = 'a, button, input, select, textarea, label, [data-tap]'

/**
 * Makes any element a control for finger, mouse, keyboard and screen reader. It may hold others: the
 * innermost gets the tap. A double tap counts once, lest it opens a page twice.
 */
export function tapTarget(
  onTap: () => void,
  { role = 'button', enabled = true, tabIndex = 0, everyTap, ...aria }: TapOptions,
): HTMLAttributes<HTMLElement> & { 'data-tap'?: true } {
  if (!enabled) return { ...aria, role, 'aria-disabled': true }
  return {
    ...aria,
    role,
    tabIndex,
    'data-tap': true,
    onClick({ target, currentTarget, detail }) {
      if (detail > 1 && !everyTap) return
      if ((target as Element).closest(controls) === currentTarget) onTap()
    },
    onKeyDown(event) {
      if (event.target !== event.currentTarget || !['Enter', ' '].includes(event.key)) return
      event.preventDefault()
      if (!event.repeat) event.currentTarget.click()
    },
  }
}
