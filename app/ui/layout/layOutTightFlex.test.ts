/*
 * Checks the layout arithmetic without a browser: children are plain objects whose `measure`
 * clamps a natural size to the limits it's given. The table covers rows, where most cases start
 * from a maximum width of 100 and default options and override only what they are about. The last
 * test covers columns, which the code lays out as rows with the axes swapped, and so also the
 * cross axis.
 */
import { expect, test } from 'vitest'
import {
  type Limits,
  layOutTightFlex,
  type TightFlexChild,
  type TightFlexOptions,
} from '#app/ui/layout/layOutTightFlex.ts'

/** A child of a natural size, as far as its limits allow. */
function child(width: number, more: Partial<TightFlexChild> = {}, height = 10): TightFlexChild {
  // The minimum wins over the maximum, as in the layout itself. A tight share is passed on as
  // both, which forces the child to exactly that width.
  const within = (value: number, min: number, max: number) => Math.max(min, Math.min(value, max))
  return {
    measure: (limits) => ({
      width: within(width, limits.minWidth, limits.maxWidth),
      height: within(height, limits.minHeight, limits.maxHeight),
    }),
    ...more,
  }
}

/**
 * The child's natural width still counts: a loose share uses it up to the share, and `truncate`
 * compares it with the room left.
 */
const share = (flex: number, fit: 'tight' | 'loose') => ({ flexible: { flex, fit } })
const free = Number.POSITIVE_INFINITY
/**
 * Children without a share are measured with endless width, so they report their natural width
 * instead of one already cut to the room.
 */
const rigid = { unconstrainedChildren: true }

// Two passes make these numbers. The first counts the children: with 40, 40, 40, 10 in 100, the
// third overruns the remaining 20 but is still taken without `truncate`, and the fourth finds no
// room. The second pass measures the three again, now within the room left to each, so the third
// gets 20. Shares come after the rigid children: 100 - 40 leaves 60, which weights 1 and 2 split
// into 20 and 40.
test.each<{
  name: string
  options?: Partial<TightFlexOptions>
  limits?: Partial<Limits>
  children: readonly TightFlexChild[]
  width: number
  /** Left edge and width of each child that stays. */
  places: readonly (readonly [number, number])[]
}>([
  {
    name: 'drops the child that does not fit',
    options: { ...rigid, truncate: true },
    children: [child(40), child(40), child(40), child(10)],
    width: 80,
    places: [
      [0, 40],
      [40, 40],
    ],
  },
  {
    name: 'squeezes the last child into the rest, and has no room for more',
    children: [child(40), child(40), child(40), child(10)],
    width: 100,
    places: [
      [0, 40],
      [40, 40],
      [80, 20],
    ],
  },
  {
    name: 'lets an unconstrained child stand out',
    options: rigid,
    children: [child(40), child(40), child(40)],
    width: 100,
    places: [
      [0, 40],
      [40, 40],
      [80, 40],
    ],
  },
  {
    name: 'keeps a first child that is too long, squeezed',
    options: { ...rigid, truncate: true, keepFirst: true },
    children: [child(150), child(10)],
    width: 100,
    places: [[0, 100]],
  },
  {
    name: 'shows nothing when the first child does not fit',
    options: { ...rigid, truncate: true },
    children: [child(150), child(10)],
    width: 0,
    places: [],
  },
  {
    name: 'shares the rest by weight',
    children: [child(40), child(5, share(1, 'tight')), child(5, share(2, 'tight'))],
    width: 100,
    places: [
      [0, 40],
      [40, 20],
      [60, 40],
    ],
  },
  {
    name: 'lets a loose child take less than its share',
    children: [child(40), child(25, share(1, 'loose'))],
    width: 65,
    places: [
      [0, 40],
      [40, 25],
    ],
  },
  {
    name: 'drops a flexible child rather than squeeze it',
    options: { truncate: true },
    children: [child(40), child(70, share(1, 'loose'))],
    width: 40,
    places: [[0, 40]],
  },
  {
    name: 'centres the content of a box that must be longer',
    options: { mainAxisAlignment: 'center' },
    limits: { minWidth: 100 },
    children: [child(60)],
    width: 100,
    places: [[20, 60]],
  },
  {
    name: 'has nothing to share out in endless room',
    limits: { maxWidth: free },
    children: [child(40), child(25, share(1, 'tight'))],
    width: 65,
    places: [
      [0, 40],
      [40, 25],
    ],
  },
])('a row $name', ({ options, limits, children, width, places }) => {
  const row = layOutTightFlex(
    {
      direction: 'horizontal',
      mainAxisAlignment: 'start',
      crossAxisAlignment: 'start',
      truncate: false,
      unconstrainedChildren: false,
      keepFirst: false,
      ...options,
    },
    { minWidth: 0, maxWidth: 100, minHeight: 0, maxHeight: free, ...limits },
    children,
  )
  // The row's own width is the content's, clamped to the limits, so it's 0 when nothing stays and
  // 100 when `minWidth` asks for more than the 60 of content.
  expect(row.width).toBe(width)
  expect(row.places.map((place) => [place.left, place.width])).toEqual(places)
})

// Both children are 10 high, so 20 of the 40 are free and 'end' starts the first at top 20.
// Across, the first lies at 50 - 20 = 30, while the second's own alignment beats the column's: (50
// - 30) / 2 = 10.
test('a column aligns each child across it, or as the child wants', () => {
  const options = {
    direction: 'vertical',
    mainAxisAlignment: 'end',
    truncate: false,
    unconstrainedChildren: false,
    keepFirst: false,
  } as const
  const limits = { minWidth: 50, maxWidth: 50, minHeight: 40, maxHeight: 40 }
  const children = [child(20), child(30, { alignment: 'center' })]
  expect(layOutTightFlex({ ...options, crossAxisAlignment: 'end' }, limits, children)).toEqual({
    width: 50,
    height: 40,
    places: [
      { left: 30, top: 20, width: 20, height: 10 },
      { left: 10, top: 30, width: 30, height: 10 },
    ],
  })
  // Stretching sets the minimum across to the full 50, so even the child with its own alignment
  // gets that width.
  const stretched = layOutTightFlex({ ...options, crossAxisAlignment: 'stretch' }, limits, children)
  expect(stretched.places.map(({ width }) => width)).toEqual([50, 50])
})
