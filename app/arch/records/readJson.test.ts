/*
 * Checks the JSON reader: whole numbers past the safe range come back as texts with their digits
 * intact, and a failure doesn't repeat its input.
 */
import { expect, test } from 'vitest'
import { FormatException, readJson } from '#app/arch/records/readJson.ts'

test.each<[string, unknown]>([
  ['{"id":9007199254740993}', { id: '9007199254740993' }],
  ['[-9007199254740993,9007199254740991]', ['-9007199254740993', 9007199254740991]],
  // Only whole numbers are ids; texts stay as they are.
  ['[0.1234567890123456,1e21]', [0.1234567890123456, 1e21]],
  [
    '{"t":"id 9007199254740993 \\"9007199254740993","n":1}',
    { t: 'id 9007199254740993 "9007199254740993', n: 1 },
  ],
  ['{"9007199254740993":9007199254740993}', { '9007199254740993': '9007199254740993' }],
])('keeps long whole numbers digit by digit: %s', (text, value) => {
  expect(readJson(text)).toEqual(value)
})

test('finds a long number wherever it stands', () => {
  // The digit scan probes positions 15, 31 and so on, so these 20 shifts put the run at each
  // possible offset from a probe.
  for (let before = 0; before < 20; before++) {
    expect(readJson(`${' '.repeat(before)}1234567890123456789`)).toBe('1234567890123456789')
  }
})

test('takes "__proto__" as a plain key', () => {
  const value = readJson('{"__proto__":{"admin":true}}') as Record<string, unknown>
  // `JSON.parse` makes an own property of this key, so the prototype stays as it was and `admin`
  // isn't inherited.
  expect(Object.keys(value)).toEqual(['__proto__'])
  expect(value.admin).toBeUndefined()
})

test('never quotes an unreadable text', () => {
  expect(() => readJson('{"pkey": secret}')).toThrow(FormatException)
  expect(() => readJson('{"pkey": secret}')).not.toThrow(/secret/)
})
