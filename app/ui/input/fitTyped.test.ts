/*
 * Checks which part of a typed text stays when it exceeds the limit.
 */
import { expect, test } from 'vitest'
import { fitTyped } from '#app/ui/input/fitTyped.ts'

const family = '👨‍👩‍👧'

// The bar marks the cursor. In `aXYb|cd` six characters exceed 4 by two, so the two before the
// cursor go, leaving `aX|cd`.
test.each([
  ['what fits', 'abc|', 'ab', 3, 'abc|'],
  ['the end of a pasted text', 'abcde|', 'a', 3, 'abc|'],
  ['what doesn’t fit in the middle', 'aXYb|cd', 'acd', 4, 'aX|cd'],
  ['people’s characters', `${family}${family}ab|`, family, 3, `${family}${family}a|`],
  ['no letter of a text that was too long', 'abcdeX|', 'abcde', 3, 'abcde|'],
  ['a text that was too long and shrinks', 'abcd|', 'abcde', 3, 'abcd|'],
])('keeps %s', (_, typed, before, maxLength, kept) => {
  const cursor = typed.indexOf('|')
  expect(fitTyped(typed.replace('|', ''), cursor, before, maxLength).join('|')).toBe(kept)
})
