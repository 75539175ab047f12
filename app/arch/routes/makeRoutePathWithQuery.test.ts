/*
 * Pins the edge cases of the query text: an empty map adds nothing, a map with only null or
 * undefined still adds '?', and half an emoji becomes U+FFFD, encoded as %EF%BF%BD.
 */
import { expect, test } from 'vitest'
import { makeRoutePathWithQuery } from '#app/arch/routes/makeRoutePathWithQuery.ts'

test.each([
  ['/a', undefined, '/a'],
  ['/a', {}, '/a'],
  ['/a', { x: 1, y: undefined, z: [1, 2] }, '/a?x=1&z=%5B1%2C2%5D'],
  ['/a', { x: null, y: undefined }, '/a?'],
  [
    '/a',
    { 'k&k': 'a b&c', on: false, map: { n: '星' } },
    '/a?k&k=a%20b%26c&on=false&map=%7B%22n%22%3A%22%E6%98%9F%22%7D',
  ],
  ['/a?x=1', { y: 2 }, '/a?x=1&y=2'],
  ['/a', { name: '😀\ud83d' }, '/a?name=%F0%9F%98%80%EF%BF%BD'],
])('%s with %o is %s', (path, query, expected) => {
  expect(makeRoutePathWithQuery(path, query)).toBe(expected)
})
