/*
 * Checks that navigation messages turn loosely typed JSON into exact values, and that unreadable
 * JSON is refused. Everything goes through `readProtocol`, so the lookup of the kind and the field
 * readers are tested together.
 */
import { beforeAll, expect, test } from 'vitest'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import type { JsonMap } from '#app/arch/records/readJson.ts'
import { readProtocol } from '#app/protocol/readProtocol.ts'

beforeAll(() => {
  initTestLogger()
})

const written = (json: JsonMap) => readProtocol(json).toJson()

// Texts and numbers convert into each other, fractions are cut off (3.7 gives 3), and an amount of
// 'much' falls back to 0.
test.each<[name: string, fields: JsonMap, written: JsonMap]>([
  ['openUser', { user_id: 12345 }, { user_id: '12345' }],
  [
    'openRouterPath',
    { mini_program: 'true', params: { id: 7 } },
    { mini_program: 1, params: { id: 7 } },
  ],
  ['openHomeTab', { tab: ['game', 3] }, { tab: ['game', '3'] }],
  ['openVellbalanceRecharge', {}, { amount: 0, exchange: false }],
  ['openVellbalanceRecharge', { amount: 'much', exchange: 1 }, { amount: 0, exchange: true }],
  ['openAuthentication', { type: 'need_verify' }, { type: 'need_verify' }],
  ['openImagePicker', { count: '9', cut: { width: 3.7 } }, { count: 9, cut: { width: 3 } }],
])('%s reads %o', (protocol_type, fields, own) => {
  // `need_login` is written as false though no input holds it, while `protocol_type` is not part
  // of `toJson`.
  expect(written({ protocol_type, ...fields })).toEqual({ need_login: false, ...own })
})

test('the message that closes a page carries nothing', () => {
  const message = readProtocol({ protocol_type: 'closeWindow', p_src: 'me', need_login: true })
  expect(message.pSrc).toBe('me')
  expect(String(message)).toBe('brimlo://{"protocol_type":"closeWindow"}')
})

// Missing, null, unlisted or wrongly shaped values must throw.
test.each<JsonMap>([
  { protocol_type: 'openUser' },
  { protocol_type: 'openUser', user_id: null },
  { protocol_type: 'openHomeTab', tab: ['game', null] },
  { protocol_type: 'openAuthentication', type: 'need_money' },
  { protocol_type: 'openImagePicker', cut: '3:4' },
  { protocol_type: 'openRouterPath', params: 'id=7' },
])('%o can’t be read', (json) => {
  expect(() => readProtocol(json)).toThrow()
})
