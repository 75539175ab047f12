/*
 * Checks how a server's text for a picture, as JSON or as an address with a parameter behind "#",
 * becomes addresses and a tint. Parsing is tried alone, without drawing or fetching anything.
 */
import { expect, test } from 'vitest'
import { BrimloImageResource } from '#app/ui/images/BrimloImageResource.ts'

// Each row has the text, then the light and the dark address. An empty, unknown or nameless
// parameter leaves the plain address for both.
test.each([
  [' a.png ', 'a.png', 'a.png'],
  ['a.png#dark_url=b.png', 'a.png', 'b.png'],
  ['a.png#DARK_URL=b%20c.png&x=1', 'a.png', 'b c.png'],
  ['a.png#dark_url=%zz', 'a.png', '%zz'],
  ['a.png#dark_url=', 'a.png', 'a.png'],
  ['a.png#x=1&dark_url=b.png', 'a.png', 'a.png'],
  ['a.png#=b.png', 'a.png', 'a.png'],
  ['a.png#top', 'a.png', 'a.png'],
  ['{"light":"a","dark":"b"}', 'a', 'b'],
  ['{"dark":"b","url":"c"}', 'c', 'b'],
  ['{"backup":"d","light":null}', 'd', 'd'],
  ['{"url":12}', '12', '12'],
  ['{}', '', ''],
])('%s has an address for each theme', (text, light, dark) => {
  const resource = BrimloImageResource.parse(text)
  expect([resource.majorUrl('light'), resource.majorUrl('dark')]).toEqual([light, dark])
})

// The value runs up to "&", so a bare "#" stays in it and "%23" decodes to the same text.
test.each(['%23FF14191E%23FFE1E2E3', '#FF14191E#FFE1E2E3'])('%s is a tint', (pair) => {
  const { url, color } = BrimloImageResource.parse(`a.png#tint_color=${pair}`)
  expect([url, color?.light, color?.dark]).toEqual(['a.png', 0xff14191e, 0xffe1e2e3])
})

test('only addresses of the web are fetched, each once', () => {
  const addresses = (text: string) => BrimloImageResource.parse(text).addresses('light')
  expect(addresses('https://a/1.png#backup_url=http://b/2.png')).toEqual([
    'https://a/1.png',
    'http://b/2.png',
  ])
  // The backup is also the major address here, and the set merges the two.
  expect(addresses('{"backup":"https://a/1.png"}')).toEqual(['https://a/1.png'])
  expect(addresses('file:///etc/passwd#backup_url=javascript:alert()')).toEqual([])
})

test.each(['{"url"', '{"color":1}', 'a.png#tint_color=#a#b#c'])('%s is no picture', (text) => {
  expect(() => BrimloImageResource.parse(text)).toThrow()
})
