/*
 * Drives the search line with hand-made events and reads one log, `reports`, that both callbacks
 * write to, so their order shows. The first test stops the clock to measure the 300 ms of rest to
 * the millisecond; the others run in real time.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { wait } from '#app/arch/wait.ts'
import { SearchInput } from '#app/ui/input/SearchInput.tsx'
import { TextController } from '#app/ui/input/TextController.ts'

const field = page.getByRole('searchbox')
const clear = page.getByRole('button', { name: '清空' })
let reports: string[]
const onChanged = (text: string) => {
  reports.push(`changed "${text}"`)
}
const onSubmitted = (text: string) => {
  reports.push(`submitted "${text}"`)
}

beforeEach(() => {
  reports = []
})

afterEach(() => {
  vi.useRealTimers()
})

/**
 * Works at once, without the driver, so typing needs no time while the clock stands still.
 */
function type(letter: string): void {
  const input = field.element() as HTMLInputElement
  input.value += letter
  input.dispatchEvent(new InputEvent('input', { bubbles: true }))
}

function pressEnter(): void {
  field.element().dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }))
}

test('reports once typing rests, and never what was submitted, cleared or left', async () => {
  const view = await render(<SearchInput debounce {...{ onChanged, onSubmitted }} />)
  vi.useFakeTimers()
  // Moves the clock, then hands over the log and empties it, so each check sees only what is new.
  const reported = (milliseconds: number) => {
    vi.advanceTimersByTime(milliseconds)
    return reports.splice(0)
  }
  type('a')
  expect(reported(299)).toEqual([])
  // The second letter starts the 300 ms again: nothing comes 299 ms later, and one more brings
  // both letters in a single report.
  type('b')
  expect(reported(299)).toEqual([])
  expect(reported(1)).toEqual(['changed "ab"'])

  type('c')
  // Enter drops the pending change, so the text arrives once, as submitted.
  pressEnter()
  expect(reported(300)).toEqual(['submitted "abc"'])

  type('d')
  clear.element().dispatchEvent(new MouseEvent('click', { bubbles: true }))
  // The pending "d" is dropped. Emptying the field is a write by code, which adds no report of its
  // own.
  expect(reported(300)).toEqual(['changed ""', 'submitted ""'])
  expect(field.element()).toHaveValue('')

  type('e')
  vi.useRealTimers()
  await view.unmount()
  await wait(320)
  expect(reports).toEqual([])
})

test('Enter tells the last change to who follows only changes', async () => {
  await render(<SearchInput debounce onChanged={onChanged} />)
  type('a')
  // Without `onSubmitted` the text goes to `onChanged`, at once and only once.
  pressEnter()
  expect(reports).toEqual(['changed "a"'])
})

test('can be cleared while it holds a text, whoever wrote it', async () => {
  const controller = new TextController()
  await render(<SearchInput controller={controller} onChanged={onChanged} />)
  // The button is rendered even now, but a search by role passes over hidden elements.
  await expect.element(clear).not.toBeInTheDocument()
  controller.text = '地图'
  await clear.click()
  await expect.element(clear).not.toBeInTheDocument()
  expect([controller.text, reports]).toEqual(['', ['changed ""']])
})
