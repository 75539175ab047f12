/*
 * Checks how counts and coin amounts are written out as text.
 */
import { expect, test } from 'vitest'
import { labelNumber, vellToYuan } from '#app/arch/numbers.ts'

test.each([
  [undefined, '0'],
  [9999, '9999'],
  [10_000, '1.0万'],
  [12_345, '1.2万'],
  [-20_000, '-20000'],
])('%s is labelled %s', (count, label) => {
  expect(labelNumber(count)).toBe(label)
})

// 1005 coins are 1.005 yuan, and the half has to be rounded up.
test.each([
  [0, '0.00'],
  [1005, '1.01'],
  [1_234_567, '1,234.57'],
])('%d coins are %s yuan', (coins, yuan) => {
  expect(vellToYuan(coins)).toBe(yuan)
})
