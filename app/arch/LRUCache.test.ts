/*
 * Checks which entry is evicted, with `undefined` as a stored value.
 */
import { expect, test } from 'vitest'
import { LRUCache } from '#app/arch/LRUCache.ts'

test('drops what was used longest ago', () => {
  const cache = new LRUCache<string, number | undefined>(2)
  cache.put('a', undefined)
  cache.put('b', 2)
  cache.get('a')
  // 'a' was just read, so 'b' goes.
  cache.put('c', 3)
  cache.put('a', 1)
  expect(['a', 'b', 'c'].map((key) => cache.get(key))).toEqual([1, undefined, 3])
})
