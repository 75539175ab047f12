/*
 * Pins down the text helpers with small tables of inputs and results, edge cases included.
 */
import { expect, test } from 'vitest'
import {
  blankStr,
  camelToSnake,
  extractToThreeParts,
  mustNotBlank,
  sanitizeBidi,
} from '#app/arch/texts.ts'

test('blank texts', () => {
  expect([null, undefined, '', ' \n\u3000', ' a '].map(blankStr)).toEqual([
    true,
    true,
    true,
    true,
    false,
  ])
  expect([' ', ' a '].map(mustNotBlank)).toEqual([undefined, ' a '])
})

test('characters that turn the writing direction are removed, and no others', () => {
  expect(sanitizeBidi('\u202Aa\u202E\u2066b\u2069\u200D👩‍👧')).toBe('ab\u200D👩‍👧')
})

// The pattern isn't anchored at its end: "¥1.2.3" gives "1.2", then "." up to the next digit, and
// the last 3 is dropped. Without a digit all three parts are empty.
test.each([
  ['约 12.5 小时', ['约', '12.5', '小时']],
  ['7', ['', '7', '']],
  ['¥1.2.3', ['¥', '1.2', '.']],
  ['无', ['', '', '']],
])('%s in three parts', (text, parts) => {
  expect(extractToThreeParts(text)).toEqual(parts)
})

test.each([
  ['userHomeV2', 'user_home_v2'],
  ['XMLReader', 'xml_reader'],
  ['useHTTPProxy', 'use_http_proxy'],
  ['already_snake', 'already_snake'],
])('%s in snake case', (camel, snake) => {
  expect(camelToSnake(camel)).toBe(snake)
})
