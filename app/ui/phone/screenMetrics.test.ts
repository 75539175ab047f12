/*
 * Checks the room at the bottom of the screen, with `plain` ignoring the keyboard and `typing`
 * allowing for it.
 */
import { expect, test } from 'vitest'
import { superPaddingBottom, superViewPaddingBottom } from '#app/ui/phone/screenMetrics.ts'

const none = { top: 0, right: 0, bottom: 0, left: 0 }

// Without a left gesture inset the extra space is 10, so 34 + 10 = 44; with one it is |20 - 34| =
// 14, so 48. A keyboard of 20 leaves 44 - 20 = 24, plus 10 is 34; one of 300 leaves just the extra
// space plus 10.
test.each([
  { phone: 'keys', padding: 34, left: 0, gesture: 0, keyboard: 0, plain: 44, typing: 44 },
  { phone: 'keys', padding: 34, left: 0, gesture: 0, keyboard: 300, plain: 44, typing: 20 },
  { phone: 'keys', padding: 34, left: 0, gesture: 0, keyboard: 20, plain: 44, typing: 34 },
  { phone: 'gestures', padding: 34, left: 30, gesture: 20, keyboard: 0, plain: 48, typing: 48 },
  { phone: 'gestures', padding: 34, left: 30, gesture: 20, keyboard: 300, plain: 48, typing: 24 },
  { phone: 'gestures', padding: 16, left: 30, gesture: 16, keyboard: 0, plain: 16, typing: 16 },
])('a phone with $phone and a keyboard of $keyboard', (phone) => {
  const metrics = {
    padding: none,
    viewPadding: { ...none, bottom: phone.padding },
    viewInsets: { ...none, bottom: phone.keyboard },
    gestureInsets: { ...none, left: phone.left, bottom: phone.gesture },
    orientation: 'portraitUp' as const,
  }
  expect(superViewPaddingBottom(metrics)).toBe(phone.plain)
  expect(superPaddingBottom(metrics)).toBe(phone.typing)
})
