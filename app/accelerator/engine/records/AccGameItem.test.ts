/*
 * Checks how a game's package names are merged, and that a game survives being written to JSON and
 * read back.
 */
import { expect, test } from 'vitest'
import { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'

test('the accelerated packages are those of the game and of its acceleration, each once', () => {
  // The blank and the missing name drop out, and "a" and "b" occur in both lists.
  const game = AccGameItem.fromJson({
    appid: '123',
    android_packages: [{ name: 'a' }, { name: ' ' }, {}, { name: 'b' }],
    acc_info: { acc_id: 7, acc_apks: ['b', 'c', 'a'] },
  })
  expect(game.accApks).toEqual(['a', 'b', 'c'])
  expect(game).toMatchObject({ appid: 123, accInfo: { accId: '7' } })
  expect(AccGameItem.fromJson(game.toJson()).equals(game)).toBe(true)
  expect(new AccGameItem().accApks).toEqual([])
})
