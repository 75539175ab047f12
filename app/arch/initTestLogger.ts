import { installLogger, type LogEntry } from '#app/arch/logger.ts'

/** Gives a test the entries that are logged from now on. */
export function initTestLogger(): LogEntry[] {
  const entries: LogEntry[] = []
  installLogger((entry) => {
    entries.push(entry)
  })
  return entries
}
