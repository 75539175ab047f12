import { expect, test } from 'vitest'
import { brightness, parseHexColor, reverseBrightness, toHct } from '#app/arch/colors.ts'

test.each([
  ['#ff0000', 0xffff0000],
  ['80FF0000', 0x80ff0000],
  ['F00', undefined],
  ['GGGGGG', undefined],
  ['-FFFFF', undefined],
  ['', undefined],
  [undefined, undefined],
])('%s is a colour or nothing', (text, color) => {
  expect(parseHexColor(text)).toBe(color)
})

test('a reversed colour has the mirrored tone, the same hue and its own alpha', () => {
  const navy = 0x80101840
  const reversed = reverseBrightness(navy)
  expect(reversed >>> 24).toBe(0x80)
  expect(toHct(reversed).tone).toBeCloseTo(100 - toHct(navy).tone, 0)
  expect(Math.abs(toHct(reversed).hue - toHct(navy).hue)).toBeLessThan(5)
  expect([brightness(navy), brightness(reversed)]).toEqual(['dark', 'light'])
  expect(reverseBrightness(0xff000000, -10)).toBe(0xffe2e2e2)
})
