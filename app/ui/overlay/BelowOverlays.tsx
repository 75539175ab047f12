/*
 * Makes the content inert while at least one open dialog has a `modal` option; other dialogs leave
 * it usable.
 */
import { type ReactNode, useRef } from 'react'
import { useFocusReturn } from '#app/arch/stack/useFocusReturn.ts'
import { useValue } from '#app/arch/useValue.ts'
import { overlays } from '#app/ui/overlay/overlays.ts'

/** Stands around all that an alert keeps out of reach. */
export function BelowOverlays({ children }: { children: ReactNode }) {
  const dialogs = useValue(overlays.dialogs)
  const element = useRef<HTMLDivElement>(null)
  // The flag is true only when no dialog is left, modal or not, which is stricter than the
  // condition for `inert`.
  useFocusReturn(element, dialogs.length === 0)
  return (
    <div
      ref={element}
      inert={dialogs.some(({ options }) => options.modal !== undefined)}
      style={{ display: 'contents' }}
    >
      {children}
    </div>
  )
}
