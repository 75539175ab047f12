/*
 * Types into the fields in a browser and compares what the controller holds with what the
 * callbacks hear. Compositions are sent through the browser's debugging protocol, so the field
 * gets real composition events, while the Enter test builds its own key events to set
 * `isComposing`.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { cdp, page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { BlockWordsTextFiled } from '#app/ui/input/BlockWordsTextFiled.tsx'
import { BrimloTextField } from '#app/ui/input/BrimloTextField.tsx'
import { TextController } from '#app/ui/input/TextController.ts'

const field = page.getByRole('textbox')
let controller: TextController

beforeEach(() => {
  controller = new TextController()
})

/** Letters on their way to a Chinese word, as an input method shows them. */
function compose(text: string) {
  // The cursor stands behind the letters, where the chosen word will end.
  const cursor = { selectionStart: text.length, selectionEnd: text.length }
  return cdp().send('Input.imeSetComposition', { text, ...cursor })
}

/** The word that is chosen for them. */
function choose(text: string) {
  return cdp().send('Input.insertText', { text })
}

test('a Chinese word counts once it is composed, and what code types waits for it', async () => {
  const [onChanged, onSubmitted, listener] = [vi.fn(), vi.fn(), vi.fn()]
  controller.listen(() => listener(controller.text))
  await render(
    <BrimloTextField hint="名称" maxLines={1} {...{ controller, onChanged, onSubmitted }} />,
  )
  controller.focus()
  await compose('ni')
  // The composition is still open, so this insertion is queued and the controller's text stays
  // empty.
  controller.insert('!')
  expect(controller.text).toBe('')
  await choose('你')
  await expect.element(field).toHaveValue('你!')
  // Ending the composition first runs the queued insertion, which takes word and mark together;
  // the check after it finds nothing new, hence a single report.
  expect(onChanged.mock.calls).toEqual([['你!']])
  expect(listener.mock.calls).toEqual([['你!']])
})

test('a line submits with Enter, but not the Enter that ends a composition', async () => {
  const [onSubmitted, onWindow] = [vi.fn(), vi.fn()]
  addEventListener('keydown', onWindow)
  await render(<BrimloTextField hint="名称" maxLines={1} {...{ controller, onSubmitted }} />)
  controller.text = '你'
  const press = (isComposing: boolean) =>
    field
      .element()
      .dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', isComposing, bubbles: true }))
  // The field stops this key on its way up, so even a listener on the window must not hear it.
  press(true)
  expect([onSubmitted, onWindow].map(({ mock }) => mock.calls.length)).toEqual([0, 0])
  press(false)
  expect(onSubmitted.mock.calls).toEqual([['你']])
  expect(onWindow).toHaveBeenCalled()
  removeEventListener('keydown', onWindow)
})

test('a field without a limit takes new lines and grows with them', async () => {
  const onSubmitted = vi.fn()
  await render(<BrimloTextField hint="想法" {...{ controller, onSubmitted }} />)
  const before = field.element().clientHeight
  await userEvent.type(field, 'a{Enter}b{Enter}c')
  expect(controller.text).toBe('a\nb\nc')
  expect(onSubmitted).not.toHaveBeenCalled()
  // The height includes the padding, so it needn't grow in step with the number of lines.
  expect(field.element().clientHeight).toBeGreaterThan(1.5 * before)
})

test('the keyword box stops at its limit and counts what others write, too', async () => {
  // A blank hint counts as none, so the default hint becomes the name.
  await render(<BlockWordsTextFiled controller={controller} hint=" " maxLength={3} />)
  await expect.element(field).toHaveAccessibleName('含关键词的内容将减少推荐')
  await userEvent.type(field, 'abcd')
  await expect.element(field).toHaveValue('abc')
  await expect.element(page.getByText('3/3')).toBeVisible()
  controller.text = '开箱'
  await expect.element(page.getByText('2/3')).toBeVisible()
  // Two characters leave room for one more, and it goes in at the cursor, not at the end.
  await userEvent.type(field, '{Home}x')
  expect(controller.text).toBe('x开箱')
})
