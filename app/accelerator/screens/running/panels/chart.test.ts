/*
 * Checks the arithmetic behind the statistics chart without a canvas. The first table holds the
 * rounding of the axis, the second the points that a ChartLine hands to its drawing target for
 * one, two and three values and for a scrolled window.
 */
import { expect, test } from 'vitest'
import { ChartLine, Plot } from '#app/accelerator/screens/running/panels/ChartLine.ts'
import { calculateAxisRange } from '#app/accelerator/screens/running/panels/calculateAxisRange.ts'

// 83 wants 99.6, whose whole part has two digits, so 9.96 tens round up to 10 and give 100. 85
// wants 102, already three digits, so 1.02 hundreds round up to 1.5 and give 150.
test.each([
  [-1, 10],
  [0, 10],
  [0.5, 5],
  [9, 15],
  [50, 60],
  [83, 100],
  [85, 150],
  [120, 150],
  [700, 1000],
  [850, 1500],
])('an axis for %d ends at %d', (highest, end) => {
  expect(calculateAxisRange(highest)).toBe(end)
})

/** In a plot from 40 to 140 across, whose axis goes up from 115 to 25. */
function trace(values: readonly number[], scrolled?: number) {
  const plot = new Plot()
  plot.resize(180, 140)
  const line = new ChartLine(plot)
  line.values = values
  line.scrolled = scrolled
  // The target below has no moveTo, so the starting point is put in by hand.
  const drawn: number[][] = [[line.x(0), line.y(0)]]
  // Serves both drawing calls: a row of two numbers is a straight join, a row of six a curve with
  // its two control points before its end.
  const draw = (...numbers: number[]) => {
    drawn.push(numbers.map((number) => Math.round(number * 100) / 100))
  }
  line.trace({ lineTo: draw, bezierCurveTo: draw })
  return drawn
}

test.each<[string, readonly number[], number | undefined, number[][]]>([
  ['one value draws no line', [50], undefined, [[40, 70]]],
  [
    'two are joined straight, within the axis',
    [-10, 150],
    undefined,
    [
      [40, 115],
      [140, 25],
    ],
  ],
  [
    'three make a curve',
    [0, 100, 50],
    undefined,
    [
      [40, 115],
      [50, 97, 70, 34, 90, 25],
      [110, 16, 130, 61, 140, 70],
    ],
  ],
  [
    'a full window moves left, and its newest value fills the room',
    [0, 100, 50],
    0.5,
    [
      [15, 115],
      [25, 97, 45, 34, 65, 25],
      [85, 16, 95, 61, 115, 70],
      [135, 79, 155, 70, 165, 70],
    ],
  ],
])('%s', (_, values, scrolled, expected) => {
  expect(trace(values, scrolled)).toEqual(expected)
})
