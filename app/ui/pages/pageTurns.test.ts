/*
 * Checks the page arithmetic as plain functions, without a view.
 */
import { expect, test } from 'vitest'
import { pageAfterDrag, pagesInSight } from '#app/ui/pages/pageTurns.ts'

// At a width of 0.6 the reach is (1 / 0.6 + 1) / 2 = 1.33 pages, so both neighbours of page 1 are
// seen.
test.each([
  [1, 1, [], [1]],
  [1.01, 1, [], [1, 2]],
  [1, 0.6, [], [0, 1, 2]],
  [1.5, 0.4, [], [0, 1, 2, 3]],
  [0.5, 1, [0, 3], [0]],
  [1.5, 1, [0, 3], []],
  [2.5, 1, [0, 3], [3]],
])('at %d, with pages %d of the view wide, on the way %j, pages %j are seen', (...row) => {
  const [position, fraction, way, pages] = row
  expect(pagesInSight(position, fraction, way)).toEqual(pages)
})

test.each([
  [1.4, 0, 1],
  [1.6, 0, 2],
  [1.1, -1, 2],
  [1.9, 1, 1],
  [2, 1, 1],
])('a drag let go at %d with velocity %d ends on page %d', (position, velocity, page) => {
  expect(pageAfterDrag(position, velocity)).toBe(page)
})
