/*
 * Two writers turn tracked events into JSON records, and two checks throw for a record whose main
 * fields have the wrong form. The writers put each time through `whole`, which gives the
 * digits-only text that `isWhole` asks for in the checks. Durations and `addition` are written but
 * not checked.
 */
import type { EventLog104, SearchEvent } from '#app/arch/ITrackerService.ts'
import { FormatException, type JsonMap } from '#app/arch/records/readJson.ts'

/** Events as the provider reads them and the queues keep them: numbers are decimal texts. */

type TrackerEventType = EventLog104['type']

/**
 * Read forwards when a record is written and backwards in `trackerEventTypeOf`, so each number
 * must stand for one type only.
 */
const numbers: Readonly<Record<TrackerEventType, number>> = {
  visit: 1,
  stay: 2,
  exposure: 3,
  click: 4,
  stayTotal: 5,
}

function trackerEventTypeOf(number: number): TrackerEventType {
  const types = Object.keys(numbers) as TrackerEventType[]
  const type = types.find((each) => numbers[each] === number)
  // A `type` that is missing or no number arrives here as NaN, which equals nothing, and so fails
  // too.
  if (!type) throw new Error(`Unknown TrackerEventType: ${number}`)
  return type
}

/** `time` is when it happened, in milliseconds since the epoch. */
export function writeEventLog104(event: EventLog104, time: number): JsonMap {
  const { path, type, stayDuration, totalStayDuration, addition, src } = event
  // A stay of 1999 ms gives `stay_duration` "1" and `stay_duration_ms` "1999". A duration left out
  // is written as null, while `stay_duration_ms` is there for a stay alone. A non-empty `src` is
  // spread last, so it wins over a `z_src` in `addition`.
  return {
    path,
    type: String(numbers[type]),
    stay_duration: whole(stayDuration, 1000),
    total_stay_duration_ms: whole(totalStayDuration),
    addition: { ...addition, ...(src && { z_src: src }) } as JsonMap,
    time: whole(time, 1000),
    ...(type === 'stay' && { stay_duration_ms: whole(stayDuration) }),
  }
}

export function writeSearchEvent(event: SearchEvent, time: number): JsonMap {
  const { action, reportId, index, suggestedFrom } = event
  return {
    action,
    report_id: reportId,
    time: whole(time, 1000),
    index,
    ...(suggestedFrom !== undefined && { suggested_from: suggestedFrom }),
  }
}

/**
 * Rounds down: 61999 with the unit 1000 gives "61". Zero gives "0", not null.
 */
function whole(milliseconds: number | undefined, unit = 1): string | null {
  return milliseconds === undefined ? null : String(Math.floor(milliseconds / unit))
}

/** Fails for a record that the provider wouldn't understand: it could refuse all others with it. */
export function checkEventLog104({ path, type, time }: JsonMap): void {
  trackerEventTypeOf(Number(type))
  check(typeof path === 'string' && isWhole(time))
}

export function checkSearchEvent({ action, report_id, time, index }: JsonMap): void {
  check(action === 'view' || action === 'click')
  // The index stays a number in the record, unlike the time.
  check(typeof report_id === 'string' && isWhole(time) && Number.isInteger(index))
}

function isWhole(value: unknown): boolean {
  return typeof value === 'string' && /^\d+$/.test(value)
}

function check(condition: boolean): void {
  if (!condition) throw new FormatException('Not a tracked event')
}
