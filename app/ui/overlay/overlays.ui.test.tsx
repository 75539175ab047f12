/*
 * Runs alerts, popups, notices and the loading indicator on a page in a real browser, and checks
 * both what can be seen and what the returned promises answer. Before each test a new page is
 * shown, and `app` and `inside` are set again for the test to use. `work` gives promises that a
 * test ends by hand, and `soFar` looks at a promise without waiting for it. Many checks poll,
 * since an overlay answers when it starts to close but is drawn until its animation has ended.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import type { EntryOptions } from '#app/arch/stack/Entry.ts'
import { NestedStack } from '#app/arch/stack/NestedStack.tsx'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { EntryFrame } from '#app/ui/EntryFrame.tsx'
import { BrimloAlert } from '#app/ui/overlay/BrimloAlert.tsx'
import { overlays } from '#app/ui/overlay/overlays.ts'
import { toast } from '#app/ui/overlay/toast.tsx'
import { showTestPage, type TestPage } from '#app/ui/showTestPage.tsx'
import { BrimloTheme } from '#app/ui/theme/BrimloTheme.tsx'
import { darkThemeData } from '#app/ui/theme/themeData.ts'

/**
 * Opaque, so it hides what belongs to the page below. It takes 50 milliseconds to slide in, which
 * lets a test look while it is still on its way.
 */
const cover: EntryOptions = {
  view: <p>cover</p>,
  opaque: true,
  transition: 'slide',
  duration: 50,
}

/**
 * The context in which `Inside` was rendered last: at first the dark part of the test page, later
 * the nested stack of the test that pushes one.
 */
let inside: ViewContext
function Inside() {
  inside = useViewContext()
  return null
}

let app: TestPage
beforeEach(async () => {
  initTestLogger()
  app = await showTestPage(
    <>
      <input aria-label="comment" />
      <button type="button" onClick={() => void BrimloAlert.show('tapped')}>
        open
      </button>
      <BrimloTheme data={darkThemeData}>
        <Inside />
      </BrimloTheme>
    </>,
  )
})

/**
 * Locators search anew at each use, so they can be named before the dialog is there. The name is
 * the `modal` option, drawn as the `aria-label`.
 */
const dialog = (name: string) => page.getByRole('dialog', { name })
const button = (name: string) => page.getByRole('button', { name })
const pressBack = () => userEvent.keyboard('{Escape}')

/** What a promise has answered by now. */
function soFar(promise: Promise<unknown>): Promise<unknown> {
  // The first settled promise in the list wins, so one that has answered beats 'waiting', and one
  // still open loses to it. A promise that needs a few more microtasks still counts as waiting.
  return Promise.race([promise, Promise.resolve('waiting')])
}

describe('an alert', () => {
  // A row holds the way of closing, the expected answer and the action. The point 9, 9 lies in the
  // corner of the window, on the mask and beside the card.
  test.each<[string, unknown, () => unknown]>([
    ['a button with an action', 'sure', () => button('yes').click()],
    ['a button without one', undefined, () => button('no').click()],
    ['the close icon', undefined, () => button('关闭').click()],
    [
      'a tap beside it',
      undefined,
      () => userEvent.click(document.body, { position: { x: 9, y: 9 } }),
    ],
    ['the way back', undefined, pressBack],
    ['code', 'by code', () => BrimloAlert.close({ result: 'by code' })],
  ])('is closed by %s, and only the newest', async (_, expected, close) => {
    const first = BrimloAlert.show('first')
    const second = BrimloAlert.show('second', {
      showCloseIcon: true,
      cancelText: 'no',
      confirmText: 'yes',
      // The handler gets the function that closes the alert, and its argument becomes the answer.
      // The cancel button has no handler, so its row expects `undefined`.
      onConfirm: (end) => end('sure'),
    })
    await expect.element(dialog('second')).toBeVisible()
    await close()
    expect(await second).toBe(expected)
    expect(await soFar(first)).toBe('waiting')
    // The answer came at the start of the closing animation, so the dialog may still be drawn here
    // and the check has to wait.
    await expect.element(dialog('second')).not.toBeInTheDocument()
  })

  test('keeps its first answer', async () => {
    const lower = BrimloAlert.show('lower', { tag: 'lower' })
    const upper = BrimloAlert.show('upper')
    // None of these calls is awaited. Closing changes the phase before its first wait, so 'lower'
    // has already left when 2 comes, and 'upper' when 4 comes: 1 and 3 are the answers that count.
    void BrimloAlert.close({ tag: 'lower', result: 1 })
    void BrimloAlert.close({ tag: 'lower', result: 2 })
    void BrimloAlert.close({ result: 3 })
    void BrimloAlert.close({ result: 4 })
    expect(await Promise.all([lower, upper])).toEqual([1, 3])
  })

  test('can refuse the way back and taps beside it, which then reach no page', async () => {
    // Gives the way back something to pop. Were a press to slip past the alert, the cover would
    // close and `canPop` would be false at the end.
    app.stack.push(cover)
    const answer = BrimloAlert.show('must', { backDismiss: false, clickMaskDismiss: false })
    await expect.element(dialog('must')).toBeVisible()
    await pressBack()
    await userEvent.click(document.body, { position: { x: 9, y: 9 } })
    expect(await soFar(answer)).toBe('waiting')
    expect(app.stack.canPop).toBe(true)
  })

  test('takes one press of two, and the page the other', async () => {
    app.stack.push(cover)
    const answer = BrimloAlert.show('over the cover')
    // Both presses come before the alert has faded. The first sets it to closing, which takes it
    // out of `dialogs` at once, so the second finds nothing to close there and goes to the cover.
    await Promise.all([app.owner('pressBack'), app.owner('pressBack')])
    expect(await answer).toBeUndefined()
    await expect.poll(() => app.stack.canPop).toBe(false)
  })

  test('survives the second tap on what opened it', async () => {
    // The first click opens the alert. The second lands on its mask with a `detail` of 2, which
    // the mask ignores; with 1 it would close the alert again.
    await button('open').dblClick()
    await expect.element(dialog('tapped')).toBeVisible()
    expect(overlays.dialogs.value).toHaveLength(1)
  })

  test('keeps the page out of reach, and gives the focus back', async () => {
    const comment = page.getByRole('textbox', { name: 'comment' })
    // The field must have the focus before the alert opens, or there would be nothing to give it
    // back to.
    await comment.click()
    const answer = BrimloAlert.show('sure?', { cancelText: 'no', confirmText: 'yes' })
    await expect.poll(() => document.activeElement?.getAttribute('aria-label')).toBe('sure?')
    // A mask stops taps but not a call from code, so this way into the page is tried too.
    comment.element().focus()
    expect(document.activeElement).not.toBe(comment.element())
    // Tab moves from the dialog to a button and Enter presses it. Which button it is doesn't
    // matter, as the answer isn't checked.
    await userEvent.keyboard('{Tab}{Enter}')
    await answer
    await expect.poll(() => document.activeElement).toBe(comment.element())
  })

  test('looks like what opened it', async () => {
    void BrimloAlert.show('dark', { context: inside })
    // Without a context it opens from the page at the top of the screen, which is light, while the
    // first one takes the dark theme around `Inside`.
    void BrimloAlert.show('light')
    const scheme = (name: string) => getComputedStyle(dialog(name).element()).colorScheme
    await expect.element(dialog('light')).toBeVisible()
    expect([scheme('dark'), scheme('light')]).toEqual(['dark', 'light'])
  })

  test('dims the page, and several no more than one', async () => {
    const masks = () =>
      [...document.querySelectorAll('[data-mask]')].map((mask) => getComputedStyle(mask).opacity)
    void BrimloAlert.show('first')
    void BrimloAlert.show('second')
    // Both masks are in the document, in the order of opening. The last one that dims is at 1 and
    // the other rests at 0; when the second alert closes, the first takes over.
    await expect.poll(masks).toEqual(['0', '1'])
    await pressBack()
    await expect.poll(masks).toEqual(['1'])
  })

  test('joins one of the same kind where that is asked', async () => {
    const options = { tag: 'privacy', keepSingle: true }
    // Both calls get the answer of one and the same overlay, so a single close settles the two
    // promises.
    const answers = [BrimloAlert.show('privacy', options), BrimloAlert.show('privacy', options)]
    expect(overlays.dialogs.value).toHaveLength(1)
    void BrimloAlert.close({ result: true })
    expect(await Promise.all(answers)).toEqual([true, true])
  })

  test('goes when its view fails', async () => {
    vi.spyOn(console, 'error').mockReturnValue() // React tells of each failure itself
    const Broken = () => {
      throw new Error('broken')
    }
    // Refusing the way back makes no difference here: `drop` looks at no option, so a broken view
    // can't lock the screen.
    const answer = BrimloAlert.show('broken', { contentWidget: <Broken />, backDismiss: false })
    expect(await answer).toBeUndefined()
    // Needs no polling, because `drop` sets the phase to 'gone' before it answers, and the lists
    // have followed by then.
    expect(overlays.isShowing).toBe(false)
  })
})

describe('an alert and its page', () => {
  test('it rests while a page covers it', async () => {
    const answer = BrimloAlert.show('question', { context: app.page })
    await expect.element(dialog('question')).toBeVisible()
    app.stack.push(cover)
    // Checked without a wait: the alert counts as covered from the moment the page is pushed, not
    // when its slide has ended.
    expect(overlays.isShowing).toBe(false)
    // The overlay is still open and still drawn, but a query by role passes over hidden elements.
    await expect.element(page.getByRole('dialog', { name: 'question' })).not.toBeInTheDocument()

    await pressBack()
    await expect.element(dialog('question')).toBeVisible()
    expect(await soFar(answer)).toBe('waiting')
  })

  test('it ends with the page, also when that page holds the stack it was opened in', async () => {
    const view = <NestedStack first={{ view: <Inside /> }} Frame={EntryFrame} />
    const outer = app.stack.push({ ...cover, view })
    // Until the nested page is drawn, `inside` is still the context from the test page, whose
    // stack stands in no other. Opening too early would bind the alert to the wrong entry.
    await expect.poll(() => inside.stack?.place).toBeDefined()
    const bound = BrimloAlert.show('bound', { context: inside })
    const free = BrimloAlert.show('free', { context: inside, bindPage: false })
    // Closes the page around the nested stack, not the entry the alerts were opened from. 'bound'
    // hears of it because it listens to the entries further out as well.
    outer.close()
    expect(overlays.all.value.map(({ options }) => options.modal)).toEqual(['free'])
    expect([await bound, await soFar(free)]).toEqual([undefined, 'waiting'])
  })

  test('one opened from another stays when the other closes', async () => {
    const Asks = () => {
      const context = useViewContext()
      const ask = () => {
        context.close('more')
        // Opened with the context of an overlay that is already closing. An overlay binds to an
        // entry of the stack, not to another overlay, so the second one lives on.
        void BrimloAlert.show('second', { context })
      }
      return (
        <button type="button" onClick={ask}>
          more
        </button>
      )
    }
    const first = BrimloAlert.show('first', { contentWidget: <Asks /> })
    await button('more').click()
    expect(await first).toBe('more')
    await expect.element(dialog('second')).toBeVisible()
  })
})

describe('the loading indicator', () => {
  /** Something that goes on until it's told how to end. */
  function work() {
    // Placeholders for the type checker. The executor below runs at once, so both have been
    // replaced before `work` returns.
    let end = (_result: string) => {}
    let fail = (_error: Error) => {}
    const promise = new Promise<string>((resolve, reject) => {
      end = resolve
      fail = reject
    })
    return { end, fail, run: () => promise }
  }

  test('stays until the last of several has ended, and leaves alerts alone', async () => {
    const alert = BrimloAlert.show('alert')
    const [first, second] = [work(), work()]
    const answers = [toast.withLoading(first.run), toast.withLoading(second.run)]
    // Attached before the failure happens, as a rejection that nobody handles yet would be
    // reported as an error of its own.
    const failure = expect(answers[1]).rejects.toThrow('no network')
    first.end('first')
    // The elements are evaluated in order, so the loading indicator is looked at after the first
    // answer, while the second share still holds it.
    expect([await answers[0], toast.checkLoadingExist()]).toEqual(['first', true])
    second.fail(new Error('no network'))
    await failure
    expect([toast.checkLoadingExist(), await soFar(alert)]).toEqual([false, 'waiting'])
  })

  test('is closed before any alert', async () => {
    const alert = BrimloAlert.show('alert')
    toast.loading()
    // The indicator takes this close and has no use for the result, so 'first close' reaches
    // nobody and the alert keeps waiting.
    await BrimloAlert.close({ result: 'first close' })
    expect([toast.checkLoadingExist(), await soFar(alert)]).toEqual([false, 'waiting'])
    await BrimloAlert.close({ result: 'second close' })
    expect(await alert).toBe('second close')
  })

  test.each([
    ['comes back after a question', true],
    ['stays away after a question that failed', false],
  ])('%s', async (_, succeeds) => {
    const request = work()
    const question = work()
    const whole = toast.withLoading(request.run)
    // In the failing row this would reject and end the test at the `await` below; what counts here
    // is what the indicator does afterwards.
    const asked = toast.ensureNoLoading(question.run).catch(() => {})
    expect(toast.checkLoadingExist()).toBe(false)
    if (succeeds) question.end('yes')
    else question.fail(new Error('no'))
    await asked
    expect(toast.checkLoadingExist()).toBe(succeeds)
    // The request outlives the question in both rows. Ending it gives back its share, so nothing
    // is left to show.
    request.end('done')
    await whole
    expect(toast.checkLoadingExist()).toBe(false)
  })

  test('takes taps and keys, but leaves the focus where it is', async () => {
    const comment = page.getByRole('textbox', { name: 'comment' })
    await comment.click()
    const end = toast.loading('上传中...')
    await expect.element(page.getByText('上传中...')).toBeVisible()
    await userEvent.keyboard('a')
    // Five pixels inside the field, the topmost element has to belong to the indicator, so a tap
    // there can't reach the field.
    const { x, y } = comment.element().getBoundingClientRect()
    expect(document.elementFromPoint(x + 5, y + 5)?.closest('[role="status"]')).not.toBeNull()
    end()
    await expect.element(page.getByText('上传中...')).not.toBeVisible()
    await userEvent.keyboard('b')
    // The 'a' was refused. The 'b' arrives without another click, which shows that the field had
    // the focus all along.
    await expect.element(comment).toHaveValue('b')
  })
})

test('a newer notice takes the place of the last one', async () => {
  const [first, second] = [toast.success('first'), toast.text('second')]
  // Settles because the second notice has replaced the first, while the second is still open.
  await first
  expect(await soFar(second)).toBe('waiting')
  const notices = page.getByRole('status').filter({ hasText: 'second' })
  // The pattern spans the whole text, so a rest of 'first' beside it would fail.
  await expect.element(notices).toHaveTextContent(/^second$/)
  await second
  await expect.element(notices).not.toBeInTheDocument()
})

// The popup is 100 by 40. In the second row the left edge 380 is pulled back to 312, the last
// place where 100 pixels fit on a screen 412 wide. In the third, 200 + (20 - 100) / 2 gives 160,
// and standing on the anchor's top at 100 gives 60. In the last, 10 - 40 is -30, which is raised
// to 0.
test.each<[string, DOMRect, 'below' | 'above', Partial<DOMRect>]>([
  [
    'under its anchor, from its left edge',
    new DOMRect(50, 100, 60, 20),
    'below',
    { x: 50, y: 120 },
  ],
  ['on the screen', new DOMRect(380, 100, 30, 20), 'below', { x: 312, y: 120 }],
  ['over the middle of its anchor', new DOMRect(200, 100, 20, 20), 'above', { x: 160, y: 60 }],
  ['on the screen there too', new DOMRect(10, 100, 20, 20), 'above', { x: 0, y: 60 }],
])('a popup hangs %s', async (_, { x, y, width, height }, side, expected) => {
  const anchor = document.createElement('i')
  anchor.style.cssText = `position:fixed;left:${x}px;top:${y}px;width:${width}px;height:${height}px`
  document.body.append(anchor)
  const view = <p style={{ width: 100, height: 40, margin: 0 }}>popup</p>
  // With 'fadeOut' the popup is there at once, so no animation shifts the measured position.
  void BrimloAlert.showAttach(view, { anchor, side, motion: 'fadeOut' })
  // The anchor's place is measured when the popup is opened, so the element may go before the
  // popup is drawn.
  anchor.remove()
  await expect.element(page.getByText('popup')).toBeVisible()
  expect(page.getByText('popup').element().getBoundingClientRect()).toMatchObject(expected)
})
