import { type ComponentProps, type RefObject, useLayoutEffect, useRef } from 'react'

/** Has the keyboard and the screen reader begin in a sheet or dialog, and keeps them there. */
export function ModalDialog(
  props: ComponentProps<'div'> & { label: string; ref?: RefObject<HTMLDivElement | null> },
) {
  const { label, ref, ...attributes } = props
  const own = useRef<HTMLDivElement>(null)
  const element = ref ?? own
  useLayoutEffect(() => element.current?.focus({ preventScroll: true }), [element])
  return (
    <div
      {...attributes}
      ref={element}
      role="dialog"
      aria-modal="true"
      aria-label={label}
      tabIndex={-1}
    />
  )
}
