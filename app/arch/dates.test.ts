import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import {
  discountDateFromNow,
  durationDateBetween,
  format,
  formatDateTime,
  formatElapsed,
  formatSecondsToHour,
  parseToBirthday,
  parseToDateTime,
  secondsSinceEpoch,
  stringifyDateFromNow,
  utcZeroToBeijingZero,
} from '#app/arch/dates.ts'

const now = new Date(2024, 2, 9, 7, 5, 1, 42)

beforeEach(() => {
  vi.useFakeTimers({ now })
})

afterEach(() => {
  vi.useRealTimers()
})

test('dates are written in local time', () => {
  expect(formatDateTime(now)).toBe('2024-03-09 07:05:01.042')
  expect(format(new Date(2024, 11, 31, 23, 59))).toBe('2024-12-31')
  expect(parseToBirthday(String(secondsSinceEpoch(now)))).toBe('2024/03/09')
})

test.each([
  [undefined, undefined],
  ['1700000000.5', undefined],
  ['0x10', undefined],
  ['', undefined],
  [Number.MAX_SAFE_INTEGER, undefined],
  [1_700_000_000.9, 1_700_000_000_000],
  ['1700000000', 1_700_000_000_000],
  [now, now.getTime()],
])('the time stamp %s', (value, time) => {
  expect(parseToDateTime(value)?.getTime()).toBe(time)
})

test('a day of the calendar begins in Beijing', () => {
  const day = new Date('2024-03-09T00:00:00Z')
  expect(utcZeroToBeijingZero(day).toISOString()).toBe('2024-03-08T16:00:00.000Z')
})

const minute = 60
const hour = 60 * minute
const day = 24 * hour

test.each([
  [0, '刚刚', '刚刚'],
  [59, '59秒前', '59秒前'],
  [59 * minute, '59分钟前', '59分钟前'],
  [3 * hour, '3小时前', '3小时前'],
  [6 * day, '6天前', '6天前'],
  [10 * day, '2024-02-28', '10天前'],
  [30 * day, '2024-02-08', '1个月前'],
  [400 * day, '2023-02-03', '1年前'],
  [-day, '2024-03-10', '2024-03-10'],
])('%d seconds ago', (seconds, short, long) => {
  const date = new Date(now.getTime() - seconds * 1000)
  expect(stringifyDateFromNow(date)).toBe(short)
  expect(stringifyDateFromNow(date, { longRange: true })).toBe(long)
})

test.each([
  ['x', undefined],
  [0, '0h'],
  [36, '0.1h'],
  ['5400', '1.5h'],
  [35_999, '9.9h'],
  [37_000, '10h'],
  [39_599, '10h'],
])('%s seconds of play', (seconds, label) => {
  expect(formatSecondsToHour(seconds)).toBe(label)
})

test.each([
  [0, '00:00:00'],
  [3_725_999, '01:02:05'],
  [93_600_000, '26:00:00'],
  [360_000_000, '100:00:00'],
])('%d milliseconds have passed', (milliseconds, text) => {
  expect(formatElapsed(milliseconds)).toBe(text)
})

test('a span is told by its largest unit', () => {
  const spans = [-1, 59, 90 * minute, 25 * hour]
  expect(spans.map((span) => durationDateBetween(1000, 1000 + span))).toEqual([
    undefined,
    undefined,
    '持续1小时',
    '持续1天',
  ])
  expect(discountDateFromNow(secondsSinceEpoch(now) + 25 * hour + 1)).toBe('剩余1天')
  expect(discountDateFromNow('soon')).toBeUndefined()
})
