import { expect, test } from 'vitest'
import {
  placeholderString,
  readText,
  tryBoolean,
  tryInt,
  tryNum,
  tryString,
} from '#app/arch/converters.ts'

test.each([
  // value, tryNum, tryInt, tryString, tryBoolean
  [null, undefined, undefined, undefined, undefined],
  [true, undefined, undefined, undefined, true],
  [false, undefined, undefined, undefined, false],
  [12, 12, 12, '12', true],
  [0, 0, 0, '0', false],
  [2.9, 2.9, 2, '2.9', true],
  [-2.9, -2.9, -2, '-2.9', false],
  [-0.9, -0.9, 0, '-0.9', false],
  ['1.0', 1, 1, '1.0', true],
  [' 12 ', 12, 12, ' 12 ', true],
  ['1e3', 1000, 1000, '1e3', true],
  ['.5', 0.5, 0, '.5', false],
  ['0x1F', 31, 31, '0x1F', true],
  ['-0x1F', -31, -31, '-0x1F', false],
  ['0b11', undefined, undefined, '0b11', false],
  ['12px', undefined, undefined, '12px', false],
  ['', undefined, undefined, '', false],
  [' ', undefined, undefined, ' ', false],
  ['NaN', Number.NaN, undefined, 'NaN', false],
  ['-Infinity', Number.NEGATIVE_INFINITY, undefined, '-Infinity', false],
  [Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY, undefined, 'Infinity', false],
  ['YES', undefined, undefined, 'YES', true],
  ['True', undefined, undefined, 'True', true],
  [' true', undefined, undefined, ' true', false],
  ['no', undefined, undefined, 'no', false],
  [[1], undefined, undefined, undefined, false],
  [{ a: 1 }, undefined, undefined, undefined, false],
])('%j is read tolerantly', (value, num, int, text, flag) => {
  expect(tryNum(value)).toBe(num)
  expect(tryInt(value)).toBe(int)
  expect(tryString(value)).toBe(text)
  expect(tryBoolean(value)).toBe(flag)
})

test('an id beyond 2^53 stays exact or gives nothing', () => {
  const id = '9007199254740993'
  expect(tryString(id)).toBe(id)
  expect(tryInt(id)).toBeUndefined()
  expect(tryInt('9007199254740991')).toBe(9007199254740991)
  expect(tryBoolean(id)).toBe(true)
})

test('every present value has a text', () => {
  expect([12, true, [1, 2], { a: null }].map(readText)).toEqual([
    '12',
    'true',
    '[1,2]',
    '{"a":null}',
  ])
})

test('a long text that is nearly a number is refused at once', () => {
  const started = performance.now()
  expect(tryNum(`${'1'.repeat(200_000)}x`)).toBeUndefined()
  expect(performance.now() - started).toBeLessThan(200)
})

test('a blank text shows as "-"', () => {
  expect([undefined, ' ', 'x '].map(placeholderString)).toEqual(['-', '-', 'x '])
})
