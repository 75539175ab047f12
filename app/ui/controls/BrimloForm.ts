import { createContext, use, useEffect, useRef } from 'react'
import { useLatest } from '#app/arch/useLatest.ts'

/** When a field reports what was chosen: at every change, when its form saves, or when it has gone. */
export type BrimloFormFiledOnChangeType = 'autoSave' | 'saveInForm' | 'saveOnDispose'

interface FormField {
  /** Reports what is chosen now. */
  save(): void
  /** Returns to the default. */
  reset(): void
}

/** Reaches all fields inside `<FormContext value={form}>` at once. */
export class BrimloForm {
  readonly #fields = new Set<FormField>()

  join(field: FormField): () => void {
    this.#fields.add(field)
    return () => {
      this.#fields.delete(field)
    }
  }

  save(): void {
    for (const field of this.#fields) field.save()
  }

  reset(): void {
    for (const field of this.#fields) field.reset()
  }
}

export const FormContext = createContext<BrimloForm | undefined>(undefined)

/** Makes a view a field of the form around it, if there is one. */
export function useFormField(onChangeType: BrimloFormFiledOnChangeType, field: FormField): void {
  const form = use(FormContext)
  const latest = useLatest(field)
  useEffect(
    () => form?.join({ save: () => latest.current.save(), reset: () => latest.current.reset() }),
    [form, latest],
  )

  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => {
    if (onChangeType !== 'saveOnDispose') return
    clearTimeout(leaving.current)
    return () => {
      // One task later, since React may take a view away only to bring it back.
      leaving.current = setTimeout(() => latest.current.save())
    }
  }, [onChangeType, latest])
}
