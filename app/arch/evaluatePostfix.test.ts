import { expect, test } from 'vitest'
import { evaluatePostfix } from '#app/arch/evaluatePostfix.ts'

test.each([
  ['w 2 /', 195],
  ['h  w -', 454],
  [' w 375 / 100 * floor ', 104],
  ['7 2 / ceil', 4],
  ['-7 2 %', -1],
  ['2 3', 3],
  ['1 0 /', Number.POSITIVE_INFINITY],
  ['', undefined],
  ['1 +', undefined],
  ['ceil', undefined],
  ['w 2 ^', undefined],
  ['w constructor', undefined],
])('"%s" is %s', (expression, value) => {
  expect(evaluatePostfix(expression, { width: 390, height: 844 })).toBe(value)
})
