import { type ComponentProps, type RefObject, useRef } from 'react'
import { useEntry } from '#app/arch/stack/EntryContext.ts'
import { useFocusReturn } from '#app/arch/stack/useFocusReturn.ts'
import { useValue } from '#app/arch/useValue.ts'

/** The part of a sheet or dialog where the keyboard and the screen reader begin. */
export function ModalDialog(
  props: ComponentProps<'div'> & { label: string; ref?: RefObject<HTMLDivElement | null> },
) {
  const { label, ref, ...attributes } = props
  const own = useRef<HTMLDivElement>(null)
  const element = ref ?? own
  useFocusReturn(element, useValue(useEntry().active))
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
