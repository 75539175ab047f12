/*
 * Checks how colour pairs are read from the server's texts, written back, compared and handed to
 * CSS, alone and as fields of a record.
 */
import { expect, test } from 'vitest'
import { reverseBrightness } from '#app/arch/colors.ts'
import { record } from '#app/arch/records/record.ts'
import {
  DarkableColor,
  darkableColor,
  makeColorFollowBrightness,
} from '#app/domain/DarkableColor.ts'

// Text before the first "#" is ignored when one is there. "9015" is padded to "009015" and made
// opaque, and unreadable digits give black. "#14191e##" splits into four pieces, one too many, and
// throws.
test.each([
  ['#fff', 0xffffffff],
  ['#f0a', 0xffff00aa],
  ['FF004B96', 0xff004b96],
  ['x#FF004B96', 0xff004b96],
  ['#9015', 0xff009015],
  ['#zz', 0xff000000],
  ['#80000000#FF66B3FF', 0x80000000, 0xff66b3ff],
  ['#14191e##', undefined],
])('reads %s', (text, light, dark = reverseBrightness(light ?? 0)) => {
  if (light === undefined) {
    expect(() => DarkableColor.fromJson(text)).toThrow(`Unknown color format: ${text}`)
  } else {
    expect(DarkableColor.fromJson(text)).toMatchObject({ light, dark })
  }
})

// Leading zeros must be written: 0x00525854 as "525854" would be read back as the opaque
// 0xff525854.
test.each([0x00525854, 0x05525854, 0x80000000, 0xff14191e])('%i outlives its text', (light) => {
  const written = new DarkableColor(light).toJson()
  expect(written).toMatch(/^#[\da-f]{8}#[\da-f]{8}$/)
  expect(DarkableColor.fromJson(written)?.light).toBe(light)
})

test('a dark colour that equals the light one is kept', () => {
  const same = new DarkableColor(0xff14191e, 0xff14191e)
  expect(same.followBrightness('dark')).toBe(0xff14191e)
  // The second has no dark colour of its own, so its mirrored one is compared and differs.
  expect(same.equals(new DarkableColor(0xff14191e))).toBe(false)
})

test('CSS picks by the theme', () => {
  // Numbers hold the alpha first, CSS last: 0x80ff0000 becomes #ff000080.
  expect(new DarkableColor(0x80ff0000, 0xff00ff00).css).toBe('light-dark(#ff000080, #00ff00ff)')
  expect(makeColorFollowBrightness(0xff000000)).toBe('light-dark(#000000ff, #ffffffff)')
})

test('records read and write colours in one row', () => {
  class Tag extends record({
    ground: darkableColor('bg_color'),
    ink: darkableColor('text_color'),
  }) {}
  const tag = Tag.fromJson({ bg_color: '#fff#000', text_color: '' })
  expect(tag.ink).toBeUndefined()
  expect(tag.toJson()).toEqual({ bg_color: '#ffffffff#ff000000', text_color: '' })
  expect(tag.equals(Tag.fromJson(tag.toJson()))).toBe(true)
  expect(() => Tag.fromJson({ bg_color: 1 })).toThrow('A colour is not a text')
})
