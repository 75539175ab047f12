/*
 * Reads one description of emoji groups, then looks emojis up by their bracketed codes and writes
 * the description back. The groups sit in a variable of the module, so what `init` took stays for
 * later lookups.
 */
import { expect, test } from 'vitest'
import { EmojisListResultObj } from '#app/domain/emoji/EmojisListResultObj.ts'
import { EmojiUtil } from '#app/domain/emoji/EmojiUtil.ts'

/**
 * Holds the awkward cases: null entries, types as number and as text, and a group without emojis.
 */
const sent = {
  emoji_version: '5',
  emoji_groups: [
    null,
    { group_code: 'cube', emojis: [{ code: 'ok', type: 2 }, null, { code: 'hi', name: '你好' }] },
    { group_code: 'grand', type: '2', emojis: [{ code: 'ok', type: 1, img: 'ok.png' }] },
    { group_code: 'none' },
  ],
}

test('finds emojis by the code that texts hold', () => {
  EmojiUtil.init(EmojisListResultObj.fromJson(sent))
  // A description without groups must leave the first one in place.
  EmojiUtil.init(EmojisListResultObj.fromJson({}))
  const hi = { name: '你好', groupCode: 'cube', code: 'hi', type: 1 }
  expect(EmojiUtil.getEmojiImg('[cube_hi]')).toEqual(hi)
  expect(EmojiUtil.getEmojiImg('[cube_ok]')).toMatchObject({ name: '', type: 2 })
  // The group's type "2" makes its emojis large, though this one says 1.
  expect(EmojiUtil.getEmojiImg('[grand_ok]')).toMatchObject({ type: 2, url: 'ok.png' })
  // These fail for want of a second part, for a third one (even an empty one, as in "[cube_hi_]"),
  // or because the group or emoji isn't found.
  for (const code of ['', '[]', '[cube]', '[cube_hi_]', '[none_ok]', '[other_ok]', '[cube_no]']) {
    expect(EmojiUtil.getEmojiImg(code)).toBeUndefined()
  }
})

test('writes the description with all keys', () => {
  const none = { img: null, name: null }
  const group = { group_img: null, group_name: null, type: null }
  // Null entries keep their places, absent keys come out as null and numeric types as text.
  expect(EmojisListResultObj.fromJson(sent).toJson()).toEqual({
    emoji_version: '5',
    emoji_groups: [
      null,
      {
        ...group,
        group_code: 'cube',
        emojis: [
          { ...none, code: 'ok', type: '2' },
          null,
          { ...none, code: 'hi', name: '你好', type: null },
        ],
      },
      {
        ...group,
        group_code: 'grand',
        type: '2',
        emojis: [{ ...none, code: 'ok', type: '1', img: 'ok.png' }],
      },
      { ...group, group_code: 'none', emojis: null },
    ],
  })
  expect(() => EmojisListResultObj.fromJson({ emoji_version: 5 })).toThrow('emoji_version')
})
