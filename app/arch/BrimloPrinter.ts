import { formatDateTime } from '#app/arch/dates.ts'
import type { LogEntry } from '#app/arch/logger.ts'

interface PrinterOptions {
  /** Adds to each line where the logging call stands. */
  readonly printStack: boolean
  /** Cuts that place to a fixed width. */
  readonly collapse: boolean
}

const positionWidth = 25

/** Writes log entries as text. */
export class BrimloPrinter {
  readonly #options: PrinterOptions

  constructor(options: PrinterOptions) {
    this.#options = options
  }

  /** One line for each line of the message, all with the same beginning and the same end. */
  print({ level, message, error, stack, callStack }: LogEntry): string {
    const time = formatDateTime(new Date()).slice(0, -1)
    const position = this.#options.printStack ? ` [${this.#position(stack ?? callStack())}]` : ''
    const start = `[${time}]${position} [${level.toUpperCase()}]: `
    const end = error === undefined ? '' : ` [ERROR]: ${error}`
    const text = level === 'e' && stack ? `${message}\n${frames(stack)}` : message
    return text
      .split('\n')
      .map((line) => start + line + end)
      .join('\n')
  }

  #position(stack: string): string {
    const calls = frames(stack).split('\n').filter(isOwnCall)
    const call = calls[1] ?? calls[0] ?? stack
    if (!this.#options.collapse) {
      return call
        .replace(/^\s*at /, '')
        .replaceAll('<anonymous>', '')
        .replace('. (', '.() (')
    }
    if (call.length === positionWidth) return call
    const kept = call.slice(0, -2)
    return call.length < positionWidth
      ? kept.padStart(positionWidth)
      : `...${kept.slice(-positionWidth + 3)}`
  }
}

/** An error's stack repeats its message before the calls. */
function frames(stack: string): string {
  return stack.slice(Math.max(0, stack.search(/^ +at /m)))
}

/** Not the language's own: "at Array.map (<anonymous>)", "at process (node:internal/…)". */
function isOwnCall(line: string): boolean {
  return line.trim() !== '' && !/\(<anonymous>\)|\bnode:/.test(line)
}
