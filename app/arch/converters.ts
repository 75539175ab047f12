import { notBlankStr } from '#app/arch/texts.ts'

/**
 * Servers send the same field as a number, a numeric text, a flag or "yes". These readers take them
 * all. `try…` gives nothing where there is nothing to read; `read…` always gives a value, and is
 * meant for one that is present.
 */

export function tryNum(value: unknown): number | undefined {
  if (typeof value === 'number') return value
  return typeof value === 'string' ? parseNumber(value) : undefined
}

/** The same: there is only one kind of number. */
export const tryDouble = tryNum

/**
 * A whole number, cut towards zero. A text beyond 2^53 (ids!) gives nothing, because a number can't
 * hold it exactly: read it as text.
 */
export function tryInt(value: unknown): number | undefined {
  if (typeof value === 'number') return Number.isFinite(value) ? cut(value) : undefined
  if (typeof value !== 'string') return undefined
  const whole = cut(parseNumber(value) ?? Number.NaN)
  return Number.isSafeInteger(whole) ? whole : undefined
}

export function tryString(value: unknown): string | undefined {
  if (typeof value === 'string') return value
  return typeof value === 'number' ? String(value) : undefined
}

export function tryBoolean(value: unknown): boolean | undefined {
  return value == null ? undefined : readBool(value)
}

/** "-" in place of a blank text. */
export function placeholderString(value: string | null | undefined): string {
  return notBlankStr(value) ? value : '-'
}

/** Lists and maps become their JSON text. */
export function readText(value: unknown): string {
  if (typeof value === 'string') return value
  return typeof value === 'object' ? JSON.stringify(value) : String(value)
}

export function readBool(value: unknown): boolean {
  if (typeof value === 'boolean') return value
  if (typeof value === 'string' && /^(?:true|yes)$/i.test(value)) return true
  const number = tryNum(value)
  return number !== undefined && number >= 1 && Number.isFinite(number)
}

/** Adding 0 turns -0 into 0, which would differ from it as a provider's argument. */
function cut(value: number): number {
  return Math.trunc(value) + 0
}

const decimal = /^\s*[+-]?(?:\d+(?:\.\d*)?|\.\d+)(?:e[+-]?\d+)?\s*$/i
const special = /^\s*([+-]?)(0x[\da-fA-F]+|Infinity|NaN)\s*$/

function parseNumber(text: string): number | undefined {
  if (decimal.test(text)) return Number(text)
  const [, sign, digits] = special.exec(text) ?? []
  if (digits === undefined) return undefined
  return sign === '-' ? -Number(digits) : Number(digits)
}
