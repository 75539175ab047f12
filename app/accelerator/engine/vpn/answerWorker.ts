/*
 * Turns a worker's calls, each a method name with JSON params, into log lines and callbacks. A
 * record reads the params before anything is logged or called, so malformed ones reject the call
 * and do nothing else. The handler keeps no state of its own.
 */
import { LogToMain } from '#app/accelerator/engine/records/workerMessages.ts'
import type { MethodCallHandler } from '#app/accelerator/engine/vpn/ControlChannel.ts'
import { type LogLevel, logger } from '#app/arch/logger.ts'
import { strictInt, strictText } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'
import { mustNotBlank } from '#app/arch/texts.ts'

/** What the worker tells of its session. */
interface SessionCalls {
  established(at: number): void
  failed(): void
}

class Established extends record({ at: strictInt('at').must() }) {}
class Errored extends record({ reason: strictText('reason').must() }) {}

const levels: Readonly<Record<number, LogLevel>> = {
  1000: 't',
  2000: 'd',
  3000: 'i',
  4000: 'w',
  5000: 'e',
  6000: 'f',
}

/** Answers what the VPN worker calls. */
export function answerWorker(calls: SessionCalls): MethodCallHandler {
  // Missing params are read as an empty map, so a required field is reported by its name.
  return async (method, params = {}) => {
    if (method === 'log') {
      const { level, message, stackTrace } = LogToMain.fromJson(params)
      // Only exact keys match: 4000 gives 'w', while 1234 or 4500 falls back to 'i'.
      logger[levels[level] ?? 'i'](message, undefined, mustNotBlank(stackTrace))
    } else if (method === 'established') {
      calls.established(Established.fromJson(params).at)
    } else if (method === 'service_errored') {
      logger.e(`VPN Service Error: ${Errored.fromJson(params).reason}`)
      calls.failed()
    } else {
      throw new Error(`Unknown method: ${method}`)
    }
  }
}
