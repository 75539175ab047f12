import { logger } from '#app/arch/logger.ts'
import { serviceLocator, serviceToken } from '#app/arch/serviceLocator.ts'

/** What a person did or saw, as reports tell it. */
export interface TrackedEvent {
  /** The place: "/game/detail". */
  readonly path: string
  readonly type: 'visit' | 'stay' | 'exposure' | 'click' | 'stayTotal'
  /** Milliseconds of one stretch in sight, and of all of them. */
  readonly stayDuration?: number
  readonly totalStayDuration?: number
  readonly addition?: Readonly<Record<string, unknown>>
  /** The page that led there. */
  readonly src?: string | undefined
}

export interface ITrackerService {
  /** Answers once the event will outlive the process. */
  track(event: TrackedEvent, options?: { readonly reportNow?: boolean }): Promise<void>
  /** Sends what has been tracked so far. */
  report(): Promise<void>
}

export const ITrackerService = serviceToken<ITrackerService>('ITrackerService')

/** Tracks an event without waiting; whoever calls it never hears of a failure. */
export function track(event: TrackedEvent): void {
  if (!serviceLocator.isRegistered(ITrackerService)) return
  ITrackerService.get.track(event).catch((error: unknown) => {
    logger.e(`${event.path} was not tracked`, error)
  })
}
