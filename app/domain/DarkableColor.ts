import { reverseBrightness } from '#app/arch/colors.ts'
import { cssColor } from '#app/arch/cssColor.ts'
import { custom } from '#app/arch/records/fields.ts'
import { FormatException } from '#app/arch/records/readJson.ts'

/**
 * A colour of the server for light themes and one for dark ones. Without a dark colour it is the
 * light one with its tone mirrored, made when it is first asked for.
 */
export class DarkableColor {
  readonly light: number
  #dark: number | undefined

  constructor(light: number, dark?: number) {
    this.light = light
    this.#dark = dark
  }

  /** Reads "#light#dark", "#light" or "light"; an empty text is no colour. */
  static fromJson(text: string): DarkableColor | undefined {
    if (text === '') return undefined
    const [first = '', light = first, dark, ...rest] = text.split('#')
    if (rest.length > 0) throw new FormatException(`Unknown color format: ${text}`)
    return new DarkableColor(readDigits(light), dark === undefined ? dark : readDigits(dark))
  }

  get dark(): number {
    this.#dark ??= reverseBrightness(this.light)
    return this.#dark
  }

  /** The pair for CSS, which picks by the theme itself: no view redraws when the theme changes. */
  get css(): string {
    return `light-dark(${cssColor(this.light)}, ${cssColor(this.dark)})`
  }

  /** For what CSS doesn't draw. */
  followBrightness(brightness: 'light' | 'dark'): number {
    return this[brightness]
  }

  toJson(): string {
    const digits = (color: number) => color.toString(16).padStart(8, '0')
    return `#${digits(this.light)}#${digits(this.dark)}`
  }

  equals(other: unknown): boolean {
    return other instanceof DarkableColor && other.light === this.light && other.dark === this.dark
  }

  toString(): string {
    return this.toJson()
  }
}

/** Answers name the same few colours over and over. */
const known = new Map<string, DarkableColor | undefined>()

const kind = {
  read(value: unknown): DarkableColor | undefined {
    if (typeof value !== 'string') throw new FormatException('A colour is not a text')
    if (!known.has(value)) {
      if (known.size > 1000) known.clear()
      known.set(value, DarkableColor.fromJson(value))
    }
    return known.get(value)
  },
  write: (color: DarkableColor) => color.toJson(),
  fallback: undefined,
}

/**
 * A colour pair in the table of a record: `darkableColor('text_color')`. Servers expect an absent
 * one as an empty text.
 */
export const darkableColor = Object.assign(
  (keys: string | readonly string[]) => custom<DarkableColor>(keys, kind).writeEmpty(),
  kind,
)

/** A colour made for light themes as CSS, with its counterpart for dark ones. */
export function makeColorFollowBrightness(color: number): string {
  return new DarkableColor(color).css
}

/** Up to six digits are an opaque colour, three of them in short; what is unreadable is black. */
function readDigits(text: string): number {
  const digits = text.length === 3 ? text.replace(/./g, '$&$&') : text
  if (!/^[\da-f]+$/i.test(digits)) return 0xff000000
  return Number.parseInt(digits.length > 6 ? digits.slice(-8) : `ff${digits.padStart(6, '0')}`, 16)
}
