/*
 * Pins down how server-described views are read, measured and walked, and how values are put into
 * their templates. Most tests feed plain JSON to readView and look at the resulting class, fields
 * or error; the others call the size, gradient and template helpers directly. The log is started
 * afresh before each test, so what it holds comes from that test alone.
 */
import { beforeEach, expect, test } from 'vitest'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import type { LogEntry } from '#app/arch/logger.ts'
import type { JsonMap } from '#app/arch/records/readJson.ts'
import { validGradientLocations } from '#app/domain/uiDsl/backgrounds.ts'
import { resolveInset, resolveSize } from '#app/domain/uiDsl/dimensions.ts'
import {
  DslImage,
  DslText,
  DslView,
  type PlatformPlaytimeBar,
} from '#app/domain/uiDsl/leafViews.ts'
import { DslLayout, readView } from '#app/domain/uiDsl/readView.ts'
import { replaceUiDslItemsJsonBindings } from '#app/domain/uiDsl/replaceUiDslItemsJsonBindings.ts'
import { getImageList, getLottieViews, visibleViews } from '#app/domain/uiDsl/walkViews.ts'

let entries: LogEntry[]
beforeEach(() => {
  entries = initTestLogger()
})

test('sizes are numbers, texts of numbers or expressions over the screen', () => {
  // With no type given this is a plain view. The expression wins over the number 120, and the text
  // "50" becomes the number 50.
  const { width, height } = readView({ width: 120, width_expression: 'w 2 /', height: '50' })
  expect([width, height]).toEqual(['w 2 /', 50])
  const screen = { width: 400, height: 800 }
  // On a 400 by 800 screen "h 100 -" is 800 - 100 = 700. The incomplete "w +", the unsupported "%"
  // and the blank text each give 0 instead of an error.
  const sizes = { 'w 2 /': 200, 'h 100 -': 700, w: 400, 'w +': 0, 'w 2 %': 0, ' ': 0 }
  for (const [size, pixels] of Object.entries(sizes)) {
    expect(resolveSize(size, screen), size).toBe(pixels)
  }
  expect([-1, -2, 7].map((size) => resolveSize(size, screen))).toEqual([undefined, Infinity, 7])
  // An inset takes -1 as a pixel count, where resolveSize takes it as a request to follow the
  // content.
  expect([-1, undefined].map((size) => resolveInset(size, screen))).toEqual([-1, 0])
})

test('gradient stops are kept only when they fit the colours', () => {
  const valid = (stops: number[] | undefined, colors: number) =>
    validGradientLocations(stops, colors) !== undefined
  // Equal neighbours are allowed, so two stops at 0.3 pass.
  expect([valid([0, 0.5, 1], 3), valid([0.3, 0.3], 2)]).toEqual([true, true])
  expect([
    valid([0, 1], 3),
    valid([0.5, 0.2], 2),
    valid([0, 1.5], 2),
    valid([-1, 0], 2),
    valid([0, Number.NaN], 2),
    valid(undefined, 2),
    valid([0], 1),
  ]).not.toContain(true)
})

test('a node’s type says what it becomes', () => {
  const kind = (json: JsonMap) => readView(json).constructor
  expect(kind({ type: 'view', children: [] })).toBe(DslLayout)
  expect(kind({ type: 'view', children: null })).toBe(DslView)
  expect(kind({ type: 'linear' })).toBe(DslLayout)
  // Children matter only for the type "view"; a text that has some stays a text. Its `text` of 1
  // is accepted too, as numbers are turned into text.
  expect(kind({ type: 'text', text: 1, children: [{}] })).toBe(DslText)
  expect(entries).toEqual([])
  // Type names are case-sensitive, and "constructor" checks that names inherited from
  // Object.prototype are not taken for types.
  for (const type of [null, 'Linear', 'constructor']) {
    expect(kind({ type })).toBe(DslView)
    expect(entries.at(-1)?.message).toBe(`UIDSL 未知类型 "${type}"，降级为 view`)
  }
})

test('reads what is there and says what is missing by the rules of each value', () => {
  const layout = readView({
    type: 'linear',
    orientation: true,
    gravity: 'x',
    layout_gravity: 4.7,
    visibility: 'no',
    alpha: 'x',
    click_action_list: [{ protocol_type: 'reload' }],
    children: [
      { type: 'text', text: { a: 1 }, ellipsize: '0' },
      { type: 'text', text: 'b' },
    ],
  })
  // Values of the wrong kind are converted or replaced where the row permits it: true counts as 1
  // and so means vertical, the gravity "x" falls back to topLeft, and an object given as text
  // becomes its JSON.
  expect(layout).toMatchObject({
    orientation: 'vertical',
    gravity: 'topLeft',
    layoutGravity: 'middleCenter',
    visibility: false,
    alpha: 0,
    clickActionList: ['{"protocol_type":"reload"}'],
    children: [
      { text: '{"a":1}', ellipsize: 'none', italic: false },
      { text: 'b', ellipsize: 'end' },
    ],
  })
  const [first, second] = (layout as DslLayout).children
  // Neither child was given an id, yet the two must be distinguishable.
  expect(first?.viewId).not.toBe(second?.viewId)
  // Compares JSON with JSON, because the views themselves would differ in what they generate: what
  // a view writes must read back to the same output.
  expect(readView(layout.toJson()).toJson()).toEqual(layout.toJson())
})

// A fallback covers values that cannot be read as a number, such as the gravity "x" above. A
// readable number outside the choices, such as the orientation 2, still throws.
test.each<JsonMap>([
  { type: 7 },
  { type: 'linear', orientation: 2 },
  { type: 'linear', children: {} },
  { type: 'linear', children: [1] },
  { type: 'text' },
  { type: 'text', text: 'a', ellipsize: 9 },
  { layout_gravity: 9 },
  { click_action_list: [null] },
  { background: 'red' },
  { background: { background_gradient: { locations: [0, null] } } },
])('%j fails the whole view', (json) => {
  // Each case sits inside a layout, which shows that an error in a child reaches the root.
  expect(() => readView({ type: 'linear', children: [json] })).toThrow(
    expect.objectContaining({ name: 'FormatException' }),
  )
})

test('play times are read from JSON however often it was quoted', () => {
  const items = [
    { platform_key: 'steam', played_time: -5, color: '#A1b2c3' },
    { platform_key: 'xbox', played_time: '5', color: '#A1b2c3' },
    { platform_key: 'ps', played_time: 5, color: '#abc' },
  ]
  const text = JSON.stringify(items)
  // The same entries come as an array, as JSON text and as text with its quotes escaped once more.
  // Only the first survives, with -5 raised to 0; the others have a text for a time and a
  // three-digit colour.
  for (const items_json of [items, text, text.replaceAll('"', '\\"')]) {
    const bar = readView({ type: 'platform_playtime_bar', items_json }) as PlatformPlaytimeBar
    expect(bar.items).toEqual([{ platformKey: 'steam', playedTime: 0, color: '#A1b2c3' }])
  }
  // Text that cannot be parsed, an empty array and a missing value each leave the bar without
  // entries, which hides it.
  const bars = ['{', '[]', null].map((items_json) =>
    readView({ type: 'platform_playtime_bar', items_json }),
  )
  expect(bars.map((bar) => bar.isVisible)).toEqual([false, false, false])
})

test('walks what can be seen', () => {
  const view = readView({
    type: 'linear',
    children: [
      { type: 'image', image_url: 'a', new_image_url: 'b' },
      { type: 'image', image_url: 'hidden', new_image_url: '' },
      { type: 'linear', visibility: false, children: [{ type: 'image', image_url: 'inside' }] },
      { type: 'image' },
      { type: 'lottie', url: ' ', image_assets: [{ asset_name: 'x', image_url: 'c' }] },
      { type: 'lottie', url: 'd' },
    ],
  })
  // The two are the image with both addresses and the one with none. The empty `new_image_url`
  // hides the second image, and the hidden layout keeps its child from being visited.
  expect([...visibleViews(view)].filter((node) => node instanceof DslImage)).toHaveLength(2)
  // Addresses of images come before those of Lottie assets, whatever their order in the tree. "c"
  // is listed although its animation has a blank `url` and is missing from the next result.
  expect(getImageList(view)).toEqual(['a', 'b', 'c'])
  expect(getLottieViews(view).map(({ url }) => url)).toEqual(['d'])
})

test('whole values go into a template as escaped text, parameters into the rest', () => {
  const template = '{"a":"NAME","items_json": "items","b":{"items_json":"other"}}'
  // The second replacement would turn the bound "items" into "ITEMS" if it ever saw it, so the
  // result proves that a bound name is kept away from the parameters. "other" has no binding and
  // stays as it was.
  const fill = (text: string) => text.replaceAll('NAME', 'Mo').replaceAll('items"', 'ITEMS"')
  expect(replaceUiDslItemsJsonBindings(template, { items: '[{"x":1}]' }, fill)).toBe(
    '{"a":"Mo","items_json": "[{\\"x\\":1}]","b":{"items_json":"other"}}',
  )
  expect(replaceUiDslItemsJsonBindings(template, { items: 1, '': 2 }, fill)).toBe(fill(template))
})
