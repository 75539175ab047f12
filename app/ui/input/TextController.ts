import { type ValueListenable, ValueNotifier } from '#app/arch/ValueNotifier.ts'
import { fitTyped } from '#app/ui/input/fitTyped.ts'

/** What a person types into. */
export type TextElement = HTMLInputElement | HTMLTextAreaElement

export interface TypingOptions {
  /** How many characters fit, counted as people do. */
  maxLength?: number
  /** Hears what is typed, but not what code writes. */
  onChanged?: (text: string) => void
}

/**
 * Owns the text of a field, whether the field is on the screen or not. Chinese words count once they
 * are composed: until then nobody hears of the letters, and what code writes waits.
 */
export class TextController implements ValueListenable<string> {
  readonly #text: ValueNotifier<string>
  readonly listen: ValueListenable<string>['listen']
  #element: TextElement | undefined
  #takeTyped = () => {}
  #composing = false
  readonly #waiting: (() => void)[] = []

  constructor(text = '') {
    this.#text = new ValueNotifier(text)
    this.listen = this.#text.listen
  }

  get text(): string {
    return this.#text.value
  }

  set text(text: string) {
    this.#write(() => {
      if (this.#element) this.#element.value = text
      this.#text.value = text
    })
  }

  /** The text, as `useValue` wants it. */
  get value(): string {
    return this.text
  }

  clear(): void {
    this.text = ''
  }

  /** Types in place of what is marked, for the keys of an input panel. */
  insert(text: string): void {
    this.#write(() => {
      const element = this.#element
      element?.setRangeText(text, element.selectionStart ?? 0, element.selectionEnd ?? 0, 'end')
      this.#takeTyped()
    })
  }

  focus(): void {
    this.#element?.focus({ preventScroll: true })
  }

  /** Shows the text in an element, until the returned function is called. */
  attach(element: TextElement, options: () => TypingOptions): () => void {
    const takeTyped = () => {
      if (this.#composing) return
      const { maxLength, onChanged } = options()
      if (maxLength !== undefined) limit(element, this.text, maxLength)
      if (element.value === this.text) return
      this.#text.value = element.value
      onChanged?.(element.value)
    }
    const begin = () => {
      this.#composing = true
    }
    const end = () => {
      this.#composing = false
      for (const write of this.#waiting.splice(0)) write()
      takeTyped()
    }
    element.value = this.text
    element.addEventListener('input', takeTyped)
    element.addEventListener('compositionstart', begin)
    element.addEventListener('compositionend', end)
    this.#element = element
    this.#takeTyped = takeTyped
    return () => {
      element.removeEventListener('input', takeTyped)
      element.removeEventListener('compositionstart', begin)
      element.removeEventListener('compositionend', end)
      if (this.#composing) end()
      this.#element = undefined
    }
  }

  #write(write: () => void): void {
    if (this.#composing) this.#waiting.push(write)
    else write()
  }
}

function limit(element: TextElement, before: string, maxLength: number): void {
  const { value, selectionEnd } = element
  const [head, tail] = fitTyped(value, selectionEnd ?? value.length, before, maxLength)
  if (head.length + tail.length === value.length) return
  element.value = head + tail
  element.setSelectionRange(head.length, head.length)
}
