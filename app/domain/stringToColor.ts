import { FormatException } from '#app/arch/records/readJson.ts'

/** Reads "#abc", "#aabbcc" and, with the opacity first, "#80aabbcc"; the "#" may be missing. */
export function stringToColor(text: string): number {
  const long = text.length === 4 ? text.slice(1).replace(/./g, '$&$&') : text
  const digits = long.replace('#', '')
  if (!/^[\da-f]{1,8}$/i.test(digits)) throw new FormatException('Not a colour')
  return Number.parseInt(digits.length === 6 ? `ff${digits}` : digits, 16)
}
