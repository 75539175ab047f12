/*
 * What is tracked becomes a JSON record in one of two queues that wait in files; an `action` in
 * the event picks the search queue. `track` writes the record and starts a report when asked to or
 * when that queue is full, while `report` sends both queues, one after the other. The two send
 * functions throw to make a queue keep its batch, and return to let it empty its file.
 */
import type {
  EventLog104,
  ITrackerService,
  SearchEvent,
  TrackOptions,
} from '#app/arch/ITrackerService.ts'
import { logger } from '#app/arch/logger.ts'
import { ensurePrivacyPolicyAccepted, privacyAccepted } from '#app/arch/privacy.ts'
import type { JsonMap } from '#app/arch/records/readJson.ts'
import { dataReport } from '#app/services/account/accountRepository.ts'
import { searchDataReport } from '#app/services/bbs/basicBbsRepository.ts'
import { TrackingQueue } from '#app/tracker/TrackingQueue.ts'
import {
  checkEventLog104,
  checkSearchEvent,
  writeEventLog104,
  writeSearchEvent,
} from '#app/tracker/trackedRecords.ts'

/** Collects events in two queues and sends each in batches. Nothing is kept before the consent. */
export class BrimloTrackerService implements ITrackerService {
  readonly #events = new TrackingQueue({
    file: 'report_queue.json',
    check: checkEventLog104,
    send: sendEvents,
  })
  readonly #searches = new TrackingQueue({
    file: 'report_queue_search.json',
    check: checkSearchEvent,
    send: sendSearches,
  })

  async track(event: EventLog104 | SearchEvent, { reportNow }: TrackOptions = {}): Promise<void> {
    // Taken before the wait for consent, so the record gets the time of the event, not that of the
    // acceptance.
    const now = Date.now()
    const [queue, record] =
      'action' in event
        ? [this.#searches, writeSearchEvent(event, now)]
        : [this.#events, writeEventLog104(event, now)]
    if (!privacyAccepted()) await ensurePrivacyPolicyAccepted()
    // `labelOf` throws for a bad `reportId`, so this line also keeps such an event out of the
    // queue.
    logger.t(`Tracking [${labelOf(event)}]: ${JSON.stringify(record)}`)
    await queue.write(record)
    // Not awaited: the caller waits for the file, not for the network, and `report` never rejects.
    if (reportNow || queue.isFull) void queue.report()
  }

  async report(): Promise<void> {
    if (!privacyAccepted()) return
    await this.#events.report()
    await this.#searches.report()
  }
}

async function sendEvents(events: readonly JsonMap[]): Promise<void> {
  const answer = await dataReport(104, { data: { events } })
  if (!answer.ok) throw answer.error
  if (answer.value.status !== 'ok') throw new Error(`Error reporting: ${answer.value.msg}`)
}

async function sendSearches(events: readonly JsonMap[]): Promise<void> {
  // Returning normally empties the queue's file, for a refused batch too; only an error without an
  // `answer` keeps it.
  const answer = await searchDataReport(events)
  // What the provider itself refused would be refused again.
  if (!answer.ok && !answer.error.answer) throw answer.error
}

/** Fails for a search result whose id can't be one. */
function labelOf(event: EventLog104 | SearchEvent): string {
  if (!('action' in event)) return `eventlog_104(${event.type}@${event.path})`
  // `atob` gives one letter for each byte; the fatal decoder then throws when those bytes are no
  // UTF-8.
  const id = Uint8Array.from(atob(event.reportId), (letter) => letter.charCodeAt(0))
  const text = new TextDecoder('utf-8', { fatal: true }).decode(id)
  return `search(SearchEventAction.${event.action}@${text})`
}
