import { maskSecrets } from '#app/arch/maskSecrets.ts'

/** Trace, debug, info, warning, error, fatal. */
export type LogLevel = 't' | 'd' | 'i' | 'w' | 'e' | 'f'

/** One call of the logger, free of secrets. */
export interface LogEntry {
  readonly level: LogLevel
  readonly message: string
  readonly error: string | undefined
  readonly stack: string | undefined
  /** The stack of the call itself: the logger's method first, then its caller. */
  callStack(): string
}

type Log = (message: unknown, error?: unknown, stack?: string) => void

let output: ((entry: LogEntry) => void) | undefined

/** Sends every entry to `write` from now on. */
export function installLogger(write: (entry: LogEntry) => void): void {
  output = write
}

/** The one log. An error gives its own stack: `logger.e('No answer', error)`. */
export const logger: Readonly<Record<LogLevel, Log>> = {
  t: (...call) => log('t', ...call),
  d: (...call) => log('d', ...call),
  i: (...call) => log('i', ...call),
  w: (...call) => log('w', ...call),
  e: (...call) => log('e', ...call),
  f: (...call) => log('f', ...call),
}

/** For what must not get lost while there may be no logger yet: goes to the console then. */
export function debugPrint(message: string): void {
  if (output) logger.d(message)
  else console.error(maskSecrets(message))
}

function log(level: LogLevel, ...[message, error, stack]: Parameters<Log>): void {
  if (!output) {
    throw new Error(
      'You must call initLogger() before using [logger], or use initTestLogger() in test.',
    )
  }
  try {
    const trace = stack ?? stackOf(error) ?? stackOf(message)
    output({
      level,
      message: maskSecrets(String(message)),
      error: error == null ? undefined : maskSecrets(String(error)),
      stack: trace && maskSecrets(trace),
      callStack,
    })
  } catch (failure) {
    console.error('An entry was not logged', failure)
  }
}

function stackOf(value: unknown): string | undefined {
  return value instanceof Error ? value.stack : undefined
}

function callStack(): string {
  const here = { stack: '' }
  Error.captureStackTrace(here, log)
  return here.stack
}
