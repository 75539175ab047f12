/*
 * Runs `maskSecrets` on headers, URLs and JSON, plain or encoded several times over, and expects
 * `***` where a secret stood. The samples spell their secrets with S3 and CRET, so a leftover half
 * is noticed too. Further tests check that harmless text stays untouched and that long text takes
 * little time.
 */
import { expect, test } from 'vitest'
import { maskSecrets } from '#app/arch/maskSecrets.ts'

/**
 * The value of pkey contains a quote, a backslash and a comma: a mask that ended at one of them
 * would leave a rest behind.
 */
const json = JSON.stringify({ id: 7, pkey: 'S3"CR\\ET,', next: { old_pwd: 'S3CRET' }, last: 'x' })
const url = 'https://a.example/x?pkey=S3CRET%26S3CRET&id=7'

test.each([
  ['Cookie: pkey=S3CRET; other=S3CRET\nHost: a', 'Cookie:***\nHost: a'],
  ['set-cookie: a=S3CRET; expires=Wed, 21 Oct', 'set-cookie:***'],
  ['Authorization: Bearer S3CRET', 'Authorization:***'],
  [`GET ${url} took 3 ms`, 'GET https://a.example/x?pkey=***&id=7 took 3 ms'],
  ['access_token=S3CRET', 'access_token=***'],
  ['x_qzt_tokenid = S3CRET; a=1', 'x_qzt_tokenid = ***; a=1'],
  ['Password: S3CRET', 'Password: ***'],
  [json, '{"id":7,"pkey":***,"next":{"old_pwd":***},"last":"x"}'],
  [JSON.stringify({ body: json, a: 1 }), '\\"pkey\\":***,\\"next\\"'],
  [JSON.stringify([json, JSON.stringify({ json })]), '\\\\\\"last\\\\\\":'],
  ['{ "secret": 53, "a": 1 }', '{ "secret": ***, "a": 1 }'],
  ['{"set-cookie":["a=S3CRET","b=S3CRET"],"a":1}', '{"set-cookie":***],"a":1}'],
  ['[["cookie","a=S3CRET"],["host","a"]]', '[["cookie",***],["host","a"]]'],
  ['{"a":1,"pkey":"S3CRET, cut off in the mid', '{"a":1,"pkey":***'],
  [`open?url=${encodeURIComponent(url)}&b=1`, 'pkey%3D***%26id%3D7&b=1'],
  [`go?p=${encodeURIComponent(json)}`, '%22last%22%3A%22x%22'],
  [encodeURIComponent(encodeURIComponent(url)), 'pkey%253D***%2526id%253D7'],
])('%s', (text, masked) => {
  expect(maskSecrets(text)).toContain(masked)
  expect(maskSecrets(text)).not.toMatch(/S3|CRET/)
})

test('what names no secret stays as it is', () => {
  const text = '{"type":"token","value":[1]} The cookie jar is empty, 3 tokens left. 密码错误'
  expect(maskSecrets(text)).toBe(text)
})

test.each([
  ['a long answer', '{"name":"某个游戏","price":12.5},'],
  ['a long word', 'QWxhZGRpbjpvcGVuIHNlc2FtZQ'],
  ['names without values', 'token'],
  ['values without an end', 'token:"'],
])('%s is masked at once', (_, piece) => {
  // About a million characters: the 7 of `token:"` make `repeat` get 142,857.14, and it drops the
  // fraction. A pattern that backtracks too much over such text would exceed the limit below.
  const text = piece.repeat(1_000_000 / piece.length)
  const started = performance.now()
  maskSecrets(text)
  expect(performance.now() - started).toBeLessThan(500)
})
