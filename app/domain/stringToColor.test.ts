/*
 * Checks that hexadecimal text becomes one number with the opacity in its top byte, and that
 * unusable text throws.
 */
import { expect, test } from 'vitest'
import { stringToColor } from '#app/domain/stringToColor.ts'

test.each([
  ['#FFF', 0xffffffff],
  ['#64696E', 0xff64696e],
  ['80000000', 0x80000000],
])('%s is a colour', (text, color) => {
  expect(stringToColor(text)).toBe(color)
})

test.each(['', '#', '#GGHHII'])('"%s" is none', (text) => {
  expect(() => stringToColor(text)).toThrow('Not a colour')
})
