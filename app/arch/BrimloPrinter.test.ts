/*
 * Sends entries through the real logger into a printer and compares the lines that come out. The
 * clock stands still, so whole lines can be compared, times included.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { BrimloPrinter } from '#app/arch/BrimloPrinter.ts'
import { installLogger, logger } from '#app/arch/logger.ts'

beforeEach(() => {
  // Months count from 0, so 2 is March. The 42 milliseconds appear as ".04" because the printer
  // drops the last digit.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2024, 2, 9, 7, 5, 1, 42) })
})

afterEach(() => {
  vi.useRealTimers()
})

function printTo(options = { printStack: false, collapse: false }): string[] {
  const printer = new BrimloPrinter(options)
  const printed: string[] = []
  installLogger((entry) => {
    // An entry may print as several lines in one text, which are taken apart here to be compared
    // singly.
    printed.push(...printer.print(entry).split('\n'))
  })
  return printed
}

test('each line of a message is a line of the log', () => {
  const printed = printTo()
  logger.i('one\ntwo\npkey=abc')
  expect(printed).toEqual([
    '[2024-03-09 07:05:01.04] [I]: one',
    '[2024-03-09 07:05:01.04] [I]: two',
    '[2024-03-09 07:05:01.04] [I]: pkey=***',
  ])
})

test('an error adds its text to every line, and its calls at error level', () => {
  const printed = printTo()
  const error = new TypeError('two\nlines, token=abc')
  // As in a real stack, the message comes before the calls. The printer cuts everything before the
  // first "at" line, or the message would appear twice.
  error.stack = `${error}\n    at load (a.ts:1:2)\n    at run (b.ts:3:4)`
  const time = '[2024-03-09 07:05:01.04]'
  logger.w('slow', 'late')
  logger.e('failed', new Error('x'), '    at given (c.ts:5:6)')
  logger.e(error)
  expect(printed).toEqual([
    `${time} [W]: slow [ERROR]: late`,
    `${time} [E]: failed [ERROR]: Error: x`,
    `${time} [E]:     at given (c.ts:5:6) [ERROR]: Error: x`,
    `${time} [E]: TypeError: two`,
    `${time} [E]: lines, token=***`,
    `${time} [E]:     at load (a.ts:1:2)`,
    `${time} [E]:     at run (b.ts:3:4)`,
  ])
})

test('a line can tell where it was logged', () => {
  const printed = printTo({ printStack: true, collapse: false })
  // The arrow function gets its name from the constant, and the place printed is expected to show
  // it.
  const logHere = () => logger.d('x')
  logHere()
  expect(printed[0]).toMatch(/\[logHere \(.*BrimloPrinter\.test\.ts:\d+:\d+\)\] \[D\]: x$/)
})

// A place of exactly 25 characters stays whole; others lose their last two. Of 26 characters 24
// remain, and the last 22 follow "..."; of 24 remain 22, padded on the left with three spaces.
test.each([
  ['12345678901234567890123456', '...3456789012345678901234'],
  ['1234567890123456789012345', '1234567890123456789012345'],
  ['123456789012345678901234', '   1234567890123456789012'],
  ['', '                         '],
])('the place "%s" is cut to a fixed width', (stack, place) => {
  const printed = printTo({ printStack: true, collapse: true })
  logger.d('x', undefined, stack)
  expect(printed[0]).toContain(` [${place}] [D]: x`)
})

test('an output that fails is no concern of the caller', () => {
  const printed = vi.spyOn(console, 'error').mockReturnValue()
  installLogger(() => {
    throw new Error('disk full')
  })
  // The output throws, yet this call must return normally, with the error going to the console
  // instead.
  logger.i('x')
  expect(printed).toHaveBeenCalledOnce()
})
