/*
 * Checks that part seconds are cut off, not rounded, and that hours run on past 24.
 */
import { expect, test } from 'vitest'
import { formatElapsed } from '#app/accelerator/screens/running/panels/ElapsedTime.tsx'

test.each([
  [0, '00:00:00'],
  [3_725_999, '01:02:05'],
  [93_600_000, '26:00:00'],
  [360_000_000, '100:00:00'],
])('%d milliseconds are %s', (milliseconds, text) => {
  expect(formatElapsed(milliseconds)).toBe(text)
})
