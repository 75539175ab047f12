/*
 * Drives sheets, dialogs and selectors as a person would, by finger, tap, key and the phone's way
 * back, and checks where the sheet stands and what its promise answers. Each test starts with a
 * fresh page in `app`, from which the sheets are opened. `opened` waits until a sheet is at rest,
 * so that positions can be measured and drags start from a known place.
 */
import { beforeEach, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import { dragTestFinger } from '#app/ui/gesture/dragTestFinger.ts'
import { Scroller } from '#app/ui/scroll/Scroller.tsx'
import { BottomSheetContentText } from '#app/ui/sheet/BottomSheetContentText.tsx'
import { showBrimloBottomDialog } from '#app/ui/sheet/showBrimloBottomDialog.tsx'
import { showBrimloBottomSelector } from '#app/ui/sheet/showBrimloBottomSelector.tsx'
import { showBrimloBottomSheet } from '#app/ui/sheet/showBrimloBottomSheet.tsx'
import { showTestPage, type TestPage } from '#app/ui/showTestPage.tsx'

let app: TestPage
beforeEach(async () => {
  initTestLogger()
  await page.viewport(412, 800)
  app = await showTestPage('page')
})

const sheet = () => page.getByRole('dialog').element()
const top = () => sheet().getBoundingClientRect().top
/**
 * The page itself is pushed as opaque and sheets are not, which tells them apart.
 */
const isOpen = () => app.stack.entries.value.some((entry) => !entry.options.opaque && !entry.closed)

/**
 * The promise is wrapped in an object because an async function that returned it bare would wait
 * for it, and so hang until the sheet is closed.
 */
async function opened<Answer>(answer: Promise<Answer>): Promise<{ answer: Promise<Answer> }> {
  await expect.poll(() => app.stack.top?.phase.value).toBe('open')
  await expect.poll(() => document.getAnimations().length).toBe(0)
  return { answer }
}

/**
 * Resolves while the finger is still down; calling the result lifts it. Hence the double `await`
 * where a drag is finished at once.
 */
const drag = (from: number, to: number) => dragTestFinger({ x: 200, y: from }, 0, to - from)

const long = <div style={{ height: 2000 }} />
test.each([
  ['a list', <Scroller key="">{long}</Scroller>],
  ['more than fits', <div key="">{long}</div>],
])('a finger on %s scrolls it, and from its top draws the sheet down', async (_, view) => {
  // On a screen 800 high, a sheet of 400 rests with its top at 400.
  const options = { label: 'sheet', maxHeight: '400px' }
  const { answer } = await opened(showBrimloBottomSheet(app.page, view, options))
  // Looks at the sheet and all within it, since the box that scrolls differs between the two
  // views.
  const isScrolled = () =>
    [sheet(), ...sheet().querySelectorAll('*')].some(({ scrollTop }) => scrollTop > 0)

  await (await drag(700, 600))()
  await expect.poll(isScrolled).toBe(true)
  // The 200 pixels back are more than the 100 scrolled before, yet this drag began on a scrolled
  // list, so the sheet must stay at 400.
  await (await drag(500, 700))()
  await expect.poll(isScrolled).toBe(false)
  expect(top()).toBe(400)

  // The finger goes 118 pixels but the sheet 100, so 18 pass before it follows. That is a quarter
  // of its height, and on lifting it springs back.
  const lift = await drag(500, 618)
  expect(top()).toBe(500)
  await lift()
  await expect.poll(top).toBe(400)
  // Less those 18, 250 pixels draw it down by 232 of 400, past half, so it closes without an
  // answer.
  await (await drag(500, 750))()
  expect(await answer).toBeUndefined()
})

/**
 * The upper left corner, well above a sheet that holds a view of 400.
 */
const tapBeside = () => userEvent.click(document.body, { position: { x: 9, y: 9 } })
test.each([
  ['a tap beside it', {}, false, tapBeside],
  ['a tap beside it', { isDismissible: false }, true, tapBeside],
  ['the way back', { isDismissible: false }, false, () => app.owner('pressBack')],
  ['a drag', { enableDrag: false }, true, async () => (await drag(500, 780))()],
])('after %s a sheet with %j stays: %s', async (_, options, stays, act) => {
  const view = <div style={{ height: 400 }} />
  await opened(showBrimloBottomSheet(app.page, view, { label: 'sheet', ...options }))
  await act()
  await expect.poll(isOpen).toBe(stays)
})

test('buttons close a dialog, or do what they are told', async () => {
  const first = await opened(
    showBrimloBottomDialog(app.page, 'text', {
      label: 'first',
      cancelText: ' ',
      confirmText: 'ok',
    }),
  )
  // A blank `cancelText` leaves the cancel button out.
  expect(page.getByRole('button').elements()).toHaveLength(1)
  await page.getByRole('button', { name: 'ok' }).click()
  expect(await first.answer).toBeUndefined()

  const second = await opened(
    showBrimloBottomDialog(app.page, 'text', {
      label: 'second',
      // Without a `cancelText` the button says '取消', and the handler decides what the dialog
      // answers.
      onCancelled: (dialog) => dialog.close('reset'),
    }),
  )
  await page.getByRole('button', { name: '取消' }).click()
  expect(await second.answer).toBe('reset')
})

const regions = [
  { label: 'Asia', value: 'a' },
  { label: 'Europe', value: 'e', enabled: false },
  { label: 'America', value: 'u' },
]
// ArrowDown passes the disabled Europe. Choosing what is already chosen answers nothing unless
// `alwaysPopOption` is set, and a disabled default leaves the focus on the first enabled option.
test.each([
  ['{Tab}{Tab}{ArrowDown}{Enter}', { defaultValue: 'a' }, 'u'],
  ['{Tab}{Tab}{Enter}', { defaultValue: 'u' }, undefined],
  ['{Tab}{Tab}{Enter}', { defaultValue: 'u', alwaysPopOption: true }, 'u'],
  ['{Tab}{Tab}{Enter}', { defaultValue: 'e' }, 'a'],
  ['{Tab}{Tab}{Enter}', {}, 'a'],
])('the keys %s in a selector with %j choose %s', async (keys, settings, value) => {
  const { answer } = await opened(showBrimloBottomSelector(app.page, regions, settings))
  await userEvent.keyboard(keys)
  expect((await answer)?.value).toBe(value)
})

test('marked passages of a text stand out', async () => {
  // The last "**" has no partner, so it stays in the text as it is.
  const text = 'Your **name** and __number__, **not this'
  await opened(
    showBrimloBottomSheet(
      app.page,
      <BottomSheetContentText text={text} style={{ color: 'red' }} />,
      { label: 'sheet' },
    ),
  )
  const spans = [...sheet().querySelectorAll('span span')]
  expect(spans.map((span) => span.textContent).join('')).toBe('Your name and number, **not this')
  // Plain passages inherit the red of the outer span; marked ones set their own colour.
  expect(
    spans
      .filter((span) => getComputedStyle(span).color !== 'rgb(255, 0, 0)')
      .map((span) => span.textContent),
  ).toEqual(['name', 'number'])
})
