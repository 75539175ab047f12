/*
 * Runs JSON samples through record classes and `readRichLayout` to pin down what they accept and
 * what they refuse. The first table pairs each input with the output expected after reading and
 * writing, and one test body walks every row twice, so the written form is read as well. The
 * second table holds inputs that must throw while being read. Several rows share the constants at
 * the top, so changing one of these shifts more than one expectation. The last test builds an
 * advertisement report directly and checks how its parameters are merged.
 */
import { expect, test } from 'vitest'
import type { JsonMap } from '#app/arch/records/readJson.ts'
import { AdReport } from '#app/domain/ad/AdReport.ts'
import { ContentTag } from '#app/domain/bbs/ContentTag.ts'
import { FeedbackConfig, FeedbackRadioGroup } from '#app/domain/bbs/feedbackRecords.ts'
import { TipsState } from '#app/domain/flags/TipsState.ts'
import { GameTagV2 } from '#app/domain/game/GameTagV2.ts'
import { MiniProgramItem } from '#app/domain/miniApp/MiniProgramItem.ts'
import { MiniProgramItemDM } from '#app/domain/miniApp/MiniProgramItemDM.ts'
import { SpecialMockResultItem } from '#app/domain/mock/SpecialMockResultItem.ts'
import { BrimloMsgNotifyData } from '#app/domain/push/BrimloMsgNotifyData.ts'
import { BrimloPushMessage } from '#app/domain/push/BrimloPushMessage.ts'
import { readRichLayout } from '#app/domain/richLayout/RichLayoutConfig.ts'
import { CustomShareButton } from '#app/domain/sharing/CustomShareButton.ts'
import { BrimloUser } from '#app/domain/user/BrimloUser.ts'
import { Medal } from '#app/domain/user/Medal.ts'
import { RecommendFriendDTO } from '#app/domain/user/RecommendFriendDTO.ts'

/**
 * Each reader in the first table returns this shape, because the test body writes the record and
 * reads the result again.
 */
interface Written {
  toJson(): JsonMap
}

/**
 * A node's colour that was not sent is written as an empty text, not left out, so both keys belong
 * in each expected node.
 */
const noPair = { background_color: '', border_color: '' }
/**
 * What a row yields when nothing is set: both numbers fall back to 1, while `attrs` has no default
 * and stays out. The colours come first because the shared node's keys precede the row's own.
 */
const item = { ...noPair, text_alignment: 1, number_of_lines: 1 }
/**
 * Valid as it stands; rows lay changed values over it. A level of 12.7 replaces 12 and is cut back
 * to 12, while an `avatar` of null makes the read fail.
 */
const user = { userId: '7', username: 'Mo', avatar: 'a.png', level: 12 }

/** What a server sends, and what comes of it when it is read and written again. */
const samples: readonly (readonly [
  read: (json: JsonMap) => Written,
  sent: JsonMap,
  out: JsonMap,
])[] = [
  [
    (json) => TipsState.fromJson(json),
    {
      show_game_purchase: '2.7',
      upload_log: 'YES',
      video_optimization_v3: 0.5,
      schemes: ['weixin', 5],
      pwd_rule: { min: '8', rule: null },
      tab_config: { first_tab: { entry: [{ key: 1 }] } },
      unheard_of: 1,
    },
    {
      upload_log: true,
      video_optimization_v3: false,
      schemes: ['weixin', '5'],
      show_game_purchase: 2,
      tab_config: { first_tab: { entry: [{ key: '1' }] } },
      pwd_rule: { min: 8 },
    },
  ],
  [
    (json) => SpecialMockResultItem.fromJson(json),
    { type: 'folder', name: 'all', list: [{ type: 'item', name: 'one', mock_list: ['/a?b=1'] }] },
    {
      type: 'folder',
      name: 'all',
      mock_list: null,
      list: [{ type: 'item', name: 'one', mock_list: ['/a?b=1'], list: null }],
    },
  ],
  [
    (json) => BrimloPushMessage.fromJson(json),
    { type: 'MSG_NOTIFY', sequence: 5.9, timestamp: true, data: [1] },
    {
      type: 'MSG_NOTIFY',
      sequence: 5,
      timestamp: 0,
      data: [1],
      msg: null,
      status: null,
      id: null,
      result: null,
    },
  ],
  [
    (json) => BrimloMsgNotifyData.fromJson(json),
    {
      count: 'x',
      message_id: '1844674407370955161',
      user_a: { avartar: 'a.png', avatar: 'b.png' },
      chat_group_info: { mention_id: [12, '7'] },
      msg_prefix: { text: '有人@我' },
    },
    {
      count: 0,
      message_id: '1844674407370955161',
      read: false,
      user_a: { avartar: 'a.png' },
      chat_group_info: { mention_id: ['12', '7'] },
      msg_prefix: { color: '', text: '有人@我' },
    },
  ],
  [
    (json) => BrimloUser.fromJson(json),
    { ...user, level: 12.7, avatar_decoration: { src_url: 1 } },
    {
      userId: '7',
      username: 'Mo',
      avatar: 'a.png',
      avatar_decoration: { src_url: '1' },
      level: 12,
      signature: null,
      is_verify: null,
      ipLocation: null,
    },
  ],
  [
    (json) => Medal.fromJson(json),
    { id: '3', wear: 'on', levels: [{ level: '2' }] },
    { wear: 0, id: 3, levels: [{ level: 2 }] },
  ],
  [
    (json) => RecommendFriendDTO.fromJson(json),
    { friend_state: 2, follow_state: 'mutual' },
    { friend_state: 2, follow_state: 3 },
  ],
  [
    (json) => RecommendFriendDTO.fromJson(json),
    { friend_state: 5, follow_state: -1 },
    { friend_state: 0, follow_state: 0 },
  ],
  [
    (json) => AdReport.fromJson(json),
    { ad_pm: [1, 'https://a.test'], extra: { ads_id: 9 } },
    { ad_pm: ['1', 'https://a.test'], extra: { ads_id: 9 } },
  ],
  [(json) => CustomShareButton.fromJson(json), {}, { title: null, protocol: null, icon: null }],
  [
    (json) => ContentTag.fromJson(json),
    { style_type: '1', bg_color: '', text_color: '#fff#000' },
    { style_type: '1', bg_color: '', text_color: '#ffffffff#ff000000' },
  ],
  [(json) => FeedbackConfig.fromJson(json), { disable_report: '1' }, { disable_report: 1 }],
  [
    (json) => FeedbackRadioGroup.fromJson(json),
    { col_count: '3', options: [{ reason: 4 }] },
    { text: '', desc: '', cate: '', col_count: '3', options: [{ reason: 4, text: '' }] },
  ],
  [
    (json) => GameTagV2.fromJson(json),
    { type: '1', style: 5, font_size: 'big' },
    { style: 0, font_size: 0, color: '', bg_color: '' },
  ],
  [
    (json) => MiniProgramItem.fromJson(json),
    { mini_app_id: 12.5 },
    {
      desc: null,
      have_new: null,
      show_animator: null,
      name: null,
      mini_app_id: 12,
      user_mini_program_id: null,
      icon_img: null,
      proto: null,
      category_id: null,
      report_id: null,
    },
  ],
  [
    readRichLayout,
    {
      models: [
        {
          attrs: [
            { type: 'TEXT', text: 5, underlineColor: '#123456#654321' },
            { type: 'image', image_new: '{"light":"l"}' },
            { type: 'line' },
            { type: 'spacer', width: 'abc' },
          ],
        },
      ],
    },
    {
      ...noPair,
      axis: 0,
      alignment: 3,
      models: [
        {
          ...item,
          attrs: [
            {
              text: '5',
              color: '',
              background_color: '',
              offset: 0,
              underlineColor: '#ff123456#ff654321',
              strike_style: 0,
              type: 'TEXT',
            },
            {
              image_new: { light: 'l', dark: null },
              offset: 0,
              text_alignment: 1,
              image_color: '',
              type: 'image',
            },
            { width: 0.5, height: 10, color: '', offset: 0, type: 'line' },
            { width: 0, type: 'spacer' },
          ],
        },
      ],
      type: 'stack',
    },
  ],
  [readRichLayout, { type: 'text', models: [{}] }, item],
  [
    readRichLayout,
    { type: ' Stack ', models: [] },
    { ...noPair, axis: 0, alignment: 3, models: [], type: 'stack' },
  ],
]

test.each(samples)('%o: %j', (read, sent, out) => {
  const record = read(sent)
  // Texts are compared, not objects, so the order of keys counts too: the `TipsState` row sends
  // `show_game_purchase` first but expects it after `schemes`.
  expect(JSON.stringify(record)).toBe(JSON.stringify(out))
  // The written form must read back to the same output. `#123456#654321` has become
  // `#ff123456#ff654321` by now, and the JSON text in `image_new` an object whose `dark` is null.
  expect(JSON.stringify(read(record.toJson()))).toBe(JSON.stringify(out))
})

// Some rows spoil a value, others leave out a required one, such as the mock item without a `name`
// or the text attribute without `text`. The type `constructor` would find an inherited member if
// attribute types were looked up in a plain object.
test.each<[(json: JsonMap) => unknown, JsonMap]>([
  [(json) => TipsState.fromJson(json), { app_tabs: 'x' }],
  [(json) => TipsState.fromJson(json), { schemes: ['a', null] }],
  [(json) => SpecialMockResultItem.fromJson(json), { type: 'other', name: 'a' }],
  [(json) => SpecialMockResultItem.fromJson(json), { type: 'item' }],
  [(json) => BrimloPushMessage.fromJson(json), { sequence: '5' }],
  [(json) => BrimloUser.fromJson(json), { ...user, is_verify: 1 }],
  [(json) => BrimloUser.fromJson(json), { ...user, avatar: null }],
  [(json) => RecommendFriendDTO.fromJson(json), { friend_state: '2' }],
  [(json) => ContentTag.fromJson(json), { bg_color: 5 }],
  [(json) => MiniProgramItemDM.fromJson(json), { more_image: ['a', 1] }],
  [readRichLayout, { attrs: [{ type: 'badge' }] }],
  [readRichLayout, { attrs: [{ type: 'constructor' }] }],
  [readRichLayout, { attrs: [{ type: 'text' }] }],
])('%o refuses %j', (read, sent) => {
  // The call sits in a closure so that `expect` can catch what it throws. Matching the name keeps
  // an accidental `TypeError` from passing as a refusal.
  expect(() => read(sent)).toThrow(expect.objectContaining({ name: 'FormatException' }))
})

test('an advertisement’s own parameters win over its ids', () => {
  // The constructor takes field names, not JSON keys. `adsId` and the `ads_id` inside `extra`
  // compete for the same key of the result.
  const ad = new AdReport({ adVersion: ' ', ideaId: '7', adsId: '1', extra: { ads_id: 9 } })
  // The 9 from `extra` replaces '1' and stays a number, while the blank `adVersion` adds nothing
  // to the result.
  expect(ad.reportAddition()).toEqual({ idea_id: '7', ads_id: 9 })
})
