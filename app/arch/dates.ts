import { tryInt } from '#app/arch/converters.ts'

const second = 1000
const minute = 60 * second
const hour = 60 * minute
const day = 24 * hour

/** A server's time stamp in whole seconds, as a number or its text; a date stays as it is. */
export function parseToDateTime(value: unknown): Date | undefined {
  if (value instanceof Date) return value
  if (typeof value === 'string' && !/^[+-]?\d+$/.test(value)) return undefined
  const seconds = tryInt(value)
  const date = new Date((seconds ?? Number.NaN) * second)
  return Number.isNaN(date.getTime()) ? undefined : date
}

export function secondsSinceEpoch(date: Date): number {
  return Math.trunc(date.getTime() / second)
}

/** Local date and time as "2024-03-09 07:05:01.042". */
export function formatDateTime(date: Date): string {
  const local = new Date(date.getTime() - date.getTimezoneOffset() * minute)
  return local.toISOString().replace('T', ' ').slice(0, -1)
}

/** "2024-03-09" */
export function format(date: Date): string {
  return formatDateTime(date).split(' ', 1)[0] ?? ''
}

/** "2024/03/09" */
export function parseToBirthday(value: unknown): string | undefined {
  const date = parseToDateTime(value)
  return date && format(date).replaceAll('-', '/')
}

/** "03-09" */
export function dateTimeToMonthDay(date: Date | undefined): string | undefined {
  return date && format(date).slice(-5)
}

/** Midnight of a day in UTC becomes midnight of the same day in Beijing. */
export function utcZeroToBeijingZero(date: Date): Date {
  return new Date(date.getTime() - 8 * hour)
}

/**
 * How long ago something was, in Chinese. A week and more gives the date, or with `longRange` days,
 * months and years.
 */
export function stringifyDateFromNow(
  value: unknown,
  { longRange = false } = {},
): string | undefined {
  const date = parseToDateTime(value)
  if (!date) return undefined
  const passed = Date.now() - date.getTime()
  if (passed < 0) return format(date)
  if (passed < second) return '刚刚'
  if (passed < minute) return `${Math.floor(passed / second)}秒前`
  if (passed < hour) return `${Math.floor(passed / minute)}分钟前`
  if (passed < day) return `${Math.floor(passed / hour)}小时前`
  const days = Math.floor(passed / day)
  if (days < 7) return `${days}天前`
  if (!longRange) return format(date)
  if (days < 30) return `${days}天前`
  if (days < 365) return `${Math.floor(days / 30)}个月前`
  return `${Math.floor(days / 365)}年前`
}

/** Play time in hours: one decimal below ten hours, none above. */
export function formatSecondsToHour(value: unknown): string | undefined {
  const seconds = tryInt(value)
  if (seconds === undefined) return undefined
  if (seconds < 1) return '0h'
  if (seconds >= 36_000) return `${Math.floor(seconds / 3600)}h`
  const tenths = Math.max(1, Math.floor(seconds / 360))
  return `${(tenths / 10).toFixed(1)}h`
}

/** Milliseconds as "01:02:03"; hours go on: "26:00:00". */
export function formatElapsed(milliseconds: number): string {
  const parts = [milliseconds / hour, (milliseconds / minute) % 60, (milliseconds / second) % 60]
  return parts.map((part) => String(Math.floor(part)).padStart(2, '0')).join(':')
}

export function durationDateBetween(start: unknown, end: unknown): string | undefined {
  return largestUnit('持续', parseToDateTime(start), parseToDateTime(end))
}

export function discountDateFromNow(end: unknown): string | undefined {
  return largestUnit('剩余', new Date(), parseToDateTime(end))
}

function largestUnit(prefix: string, start?: Date, end?: Date): string | undefined {
  if (!start || !end) return undefined
  const span = end.getTime() - start.getTime()
  if (span >= day) return `${prefix}${Math.floor(span / day)}天`
  if (span >= hour) return `${prefix}${Math.floor(span / hour)}小时`
  if (span >= minute) return `${prefix}${Math.floor(span / minute)}分钟`
  return undefined
}
