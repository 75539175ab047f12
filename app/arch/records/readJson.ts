/** Any value of a JSON text. */
export type Json = null | boolean | number | string | readonly Json[] | JsonMap
export type JsonMap = { readonly [key: string]: Json }

/** A text or value that can't be read as what it should be. Never quotes it: it may hold secrets. */
export class FormatException extends Error {
  override readonly name = 'FormatException'
}

const textOrNumber = /"[^"\\]*(?:\\.[^"\\]*)*"|-?\d+(?:\.\d+)?(?:[eE][-+]?\d+)?/g
const wholeNumber = /^-?\d+$/

/**
 * The one reader of JSON texts. Whole numbers beyond 2^53 (ids!) come as texts, digit by digit;
 * only a text that may hold one pays for the closer look.
 */
export function readJson(text: string): Json {
  const exact = hasLongDigits(text) ? text.replace(textOrNumber, quoteLongNumber) : text
  try {
    return JSON.parse(exact)
  } catch {
    throw new FormatException(`Not a JSON text (${text.length} characters)`)
  }
}

/** Whether 16 digits stand in a row. Looks only at every 16th character, one of which is in the row. */
function hasLongDigits(text: string): boolean {
  for (let at = 15; at < text.length; at += 16) {
    if (!isDigit(text, at)) continue
    let start = at
    while (isDigit(text, start - 1)) start--
    let end = at + 1
    while (isDigit(text, end)) end++
    if (end - start >= 16) return true
  }
  return false
}

function isDigit(text: string, at: number): boolean {
  const code = text.charCodeAt(at)
  return code >= 48 && code <= 57
}

function quoteLongNumber(token: string): string {
  const isLong = wholeNumber.test(token) && !Number.isSafeInteger(Number(token))
  return isLong ? `"${token}"` : token
}

export function isJsonMap(value: unknown): value is JsonMap {
  return typeof value === 'object' && value !== null && !Array.isArray(value)
}
