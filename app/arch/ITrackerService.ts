import { logger } from '#app/arch/logger.ts'
import { serviceLocator, serviceToken } from '#app/arch/serviceLocator.ts'

/** What a person did or saw at some place of the application. */
export interface EventLog104 {
  /** The place: "/game/detail". */
  readonly path: string
  /** `stay` is one stretch in sight, `stayTotal` all of them once the place has closed. */
  readonly type: 'visit' | 'stay' | 'exposure' | 'click' | 'stayTotal'
  /** Milliseconds. */
  readonly stayDuration?: number
  readonly totalStayDuration?: number
  readonly addition?: Readonly<Record<string, unknown>>
  /** Where the person came from ("z_src"). */
  readonly src?: string
}

/** What became of a search result. */
export interface SearchEvent {
  readonly action: 'view' | 'click'
  /** The result's place in the list. */
  readonly index: number
  readonly reportId: string
  readonly suggestedFrom?: string
}

export interface TrackOptions {
  /** Sends it soon, with all that waits, in place of waiting for others. */
  readonly reportNow?: boolean
}

export interface ITrackerService {
  /** Answers once the event will outlive the process. */
  track(event: EventLog104 | SearchEvent, options?: TrackOptions): Promise<void>
  /** Sends what has been tracked so far. Never fails: what can't be sent waits for the next time. */
  report(): Promise<void>
}

export const ITrackerService = serviceToken<ITrackerService>('ITrackerService')

/** Tracks an event without waiting; whoever calls it never hears of a failure. */
export function track(event: EventLog104 | SearchEvent, options?: TrackOptions): void {
  if (!serviceLocator.isRegistered(ITrackerService)) return
  ITrackerService.get.track(event, options).catch((error: unknown) => {
    logger.e('An event was not tracked', error)
  })
}
