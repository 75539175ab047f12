// The package's own entry brings five times the code into the start bundle, and Node can't load it.
// biome-ignore lint/style/noRestrictedImports: the package names no other way to this module
import { Hct } from '../../node_modules/@material/material-color-utilities/hct/hct.js'

/** Colours are 32-bit numbers: alpha, red, green and blue from the top byte down. */

/** "#ff0000" and "80FF0000" (alpha first); anything else gives nothing. */
export function parseHexColor(text: string | null | undefined): number | undefined {
  const digits = text?.replaceAll('#', '') ?? ''
  if (!/^(?:[\da-f]{2}){3,4}$/i.test(digits)) return undefined
  return Number.parseInt(digits.length === 6 ? `FF${digits}` : digits, 16)
}

/** Hue, chroma and tone of a colour. */
export function toHct(color: number): Hct {
  return Hct.fromInt(color)
}

export function brightness(color: number): 'dark' | 'light' {
  return toHct(color).tone <= 30 ? 'dark' : 'light'
}

/** Mirrors the tone, so that a colour made for a light theme suits a dark one, and the reverse. */
export function reverseBrightness(color: number, offset = 0): number {
  const hct = toHct(color)
  hct.tone = 100 - hct.tone + offset
  return ((color & 0xff000000) | (hct.toInt() & 0xffffff)) >>> 0
}
