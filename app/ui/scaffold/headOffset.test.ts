/*
 * Checks where a title begins in a bar 300 wide after a leading view of 44.
 */
import { expect, test } from 'vitest'
import { headOffset } from '#app/ui/scaffold/headOffset.ts'

// A head of 120 would end at 210, past the buttons at 200; one of 212 centres at exactly 44, which
// still fits.
test.each([
  { head: 100, tail: 100, begins: 100 },
  { head: 120, tail: 100, begins: 44 },
  { head: 220, tail: 0, begins: 44 },
  { head: 212, tail: 0, begins: 44 },
])('a title of $head beside buttons of $tail begins at $begins', ({ head, tail, begins }) => {
  expect(headOffset({ bar: 300, leading: 44, head, tail })).toBe(begins)
})
