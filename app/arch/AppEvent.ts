import { logger } from '#app/arch/logger.ts'

/** What happens to the whole application. */
export const AppEvent = {
  appStartup: 0,
  appResumed: 1,
  appPaused: 2,
  networkRecovery: 3,
  loggedIn: 4,
  loggedOut: 6,
  privacyAgreedAtStartup: 7,
} as const

export type AppEvent = (typeof AppEvent)[keyof typeof AppEvent]

export interface AppEventObserver {
  onAppEvent(event: AppEvent): void | Promise<void>
  /** Higher ones are served first, and waited for; 0 where there is none. */
  readonly priority?: number
}

const observers = new Set<AppEventObserver>()

export function registerAppEventObserver(observer: AppEventObserver): void {
  observers.add(observer)
}

export function unregisterAppEventObserver(observer: AppEventObserver): void {
  observers.delete(observer)
}

/** Answers once every observer is done; one that fails holds up nobody. */
export async function triggerAppEvent(event: AppEvent): Promise<void> {
  const present = [...observers]
  const priorities = new Set(present.map(priorityOf))
  for (const priority of [...priorities].sort((a, b) => b - a)) {
    const group = present.filter((observer) => priorityOf(observer) === priority)
    await Promise.all(group.map((observer) => deliver(event, observer)))
  }
}

function priorityOf({ priority = 0 }: AppEventObserver): number {
  return priority
}

async function deliver(event: AppEvent, observer: AppEventObserver): Promise<void> {
  try {
    await observer.onAppEvent(event)
  } catch (error) {
    logger.e('An observer of the application failed', error)
  }
}
