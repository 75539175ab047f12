/*
 * Checks the pure arithmetic behind the tab bars with plain numbers, so no layout or browser is
 * involved.
 */
import { expect, test } from 'vitest'
import { centringOffset, indicatorRect, showsDivider, tabRects } from '#app/ui/tabs/tabGeometry.ts'

test('the indicator slides and stretches from tab to tab, and leaves out the extras', () => {
  const tabs = tabRects([80, 80, 120], false)
  expect(indicatorRect(tabs, 1)).toEqual({ left: 80, width: 80 })
  // A quarter of the way from tab 1 to tab 2: 80 + 80 × 0.25 = 100 and 80 + 40 × 0.25 = 90.
  expect(indicatorRect(tabs, 1.25)).toEqual({ left: 100, width: 90 })
  const withExtras = tabRects([50, 20, 60, 20], true)
  expect(indicatorRect(withExtras, 1)).toEqual({ left: 70, width: 60 })
  expect(indicatorRect([], 0)).toBeUndefined()
  expect(indicatorRect(tabs, 3)).toBeUndefined()
})

// Mid-strip, 300 + 80 − 150 = 230; near the end 830 is cut to 1000 − 300 = 700.
test.each([
  ['near the start', 0, 0],
  ['in the middle', 300, 230],
  ['near the end', 900, 700],
  ['of a strip that fits', 50, 0, 200],
])('a tab %s is centred as far as the strip allows', (_, left, offset, content = 1000) => {
  expect(centringOffset({ left, width: 160 }, 300, content)).toBe(offset)
})

test.each([
  [0, [2, 3]],
  [2, [1]],
  [2.6, [1, 2]],
])('with segment %d selected, dividers stand before %j', (position, divided) => {
  expect([0, 1, 2, 3].filter((index) => showsDivider(index, position))).toEqual(divided)
})
