/*
 * Runs page frames on a real stack in the browser, above a home page that `beforeEach` shows anew.
 * Tests push pages holding `Inside`, which hands out its view context, and use that to reach the
 * frame's state and dialogs as a page's own code would. Closing and styling settle later, so most
 * checks poll.
 */
import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import { useBack } from '#app/arch/stack/useBack.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { BrimloAlert } from '#app/ui/overlay/BrimloAlert.tsx'
import { BrimloDialogController } from '#app/ui/scaffold/BrimloDialogController.ts'
import { BrimloScaffold } from '#app/ui/scaffold/BrimloScaffold.tsx'
import { scaffoldScope } from '#app/ui/scaffold/BrimloScaffoldState.tsx'
import { BrimloTitleAppBar } from '#app/ui/scaffold/BrimloTitleAppBar.tsx'
import { showTestPage, type TestPage } from '#app/ui/showTestPage.tsx'

const opaque = { opaque: true, transition: 'none', duration: 0 } as const

let inside: ViewContext
/**
 * Keeps the context of whichever instance rendered last, so `inside` belongs to the page a test
 * opened most recently.
 */
function Inside() {
  inside = useViewContext()
  return null
}

let app: TestPage
beforeEach(async () => {
  initTestLogger()
  app = await showTestPage(<BrimloScaffold appBar={<BrimloTitleAppBar title="home" />} />)
})

const button = (name: string) => page.getByRole('button', { name })
/**
 * Labels in document order, which is the order the dialogs were opened in.
 */
const dialogs = () =>
  [...document.querySelectorAll('[role=dialog]')].map((dialog) => dialog.ariaLabel)

async function openPage() {
  const entry = app.stack.push({
    ...opaque,
    view: (
      <BrimloScaffold>
        <Inside />
      </BrimloScaffold>
    ),
  })
  await expect.poll(() => entry.phase.value).toBe('open')
  return entry
}

/**
 * Resolves to true or false by button, and to undefined when the dialog is dismissed.
 */
function ask(title: string): Promise<unknown> {
  const controller = BrimloDialogController.of(inside)
  return controller.showDialog(
    'really?',
    (close) => close(false),
    (close) => close(true),
    title,
  )
}

test('dialogs of a page close one by one, the newest first, and then the page', async () => {
  await openPage()
  const answers: unknown[] = []
  // Each answer is added as it arrives, so the list shows the order of closing and not that of
  // asking.
  for (const title of ['one', 'two', 'three']) {
    void ask(title).then((answer) => answers.push([title, answer]))
  }
  await expect.poll(dialogs).toEqual(['one', 'two', 'three'])
  await page.getByRole('dialog', { name: 'three' }).getByText('确认').click()
  await app.stack.back()
  await expect
    .poll(() => answers)
    .toEqual([
      ['three', true],
      ['two', undefined],
    ])

  const controller = BrimloDialogController.of(inside)
  // The dialog is still on the stack while it fades out, so this call finds nothing open to close,
  // yet leaves the page alone.
  controller.closeDialog('last')
  // Meant for the same dialog, not for the page.
  controller.closeDialog('again')
  await expect.poll(dialogs).toEqual([])
  expect(answers.at(-1)).toEqual(['one', 'last'])
  expect(inside.mounted).toBe(true)
  // With no dialog left on the stack, the same call now goes back from the page itself.
  controller.closeDialog()
  await expect.poll(() => inside.mounted).toBe(false)
})

test('a dialog stays with its page: under another one, and when it goes', async () => {
  const entry = await openPage()
  const answer = ask('one')
  app.stack.push({ ...opaque, view: 'over' })
  await expect.poll(() => page.getByRole('dialog').query()).toBeNull()
  await app.stack.back()
  await expect.element(page.getByRole('dialog')).toBeVisible()
  // Closing the page also settles the question still open on it, so whoever awaits the answer
  // isn't left hanging.
  entry.close()
  expect(await answer).toBeUndefined()
})

test('a tap beside the newest dialog closes it; elsewhere alerts take its place', async () => {
  expect(BrimloDialogController.of(app.page)).toBe(BrimloAlert)
  await openPage()
  const answers = [ask('one'), ask('two')]
  await expect.poll(dialogs).toEqual(['one', 'two'])
  // The corner is covered by the masks of both dialogs, and the upper one belongs to the newest.
  // It is clear but still takes the tap. A scripted click has a `detail` of 0, so it doesn't count
  // as the second of two quick taps.
  const beside = document.elementFromPoint(10, 10) as HTMLElement
  beside.click()
  expect(await answers[1]).toBeUndefined()
  await expect.poll(dialogs).toEqual(['one'])
})

// In a window 800 high, bars of 44 and 62 leave the page from 44 to 738. Under the bottom bar it
// reaches 800, and its padding grows by those 62, from 2 to 64.
test.each([
  [{}, { top: 44, bottom: 738, padding: '2px' }],
  [{ extendBodyBehindAppBar: true }, { top: 0, bottom: 738, padding: '2px' }],
  [{ extendBodyBehindBottomBar: true }, { top: 44, bottom: 800, padding: '64px' }],
])('a page with %j lies between its bars or under them', async (options, expected) => {
  await page.viewport(412, 800)
  const view = (
    <BrimloScaffold
      {...options}
      appBar={<div style={{ height: 44 }} />}
      bottomBar={<div style={{ height: 62 }} />}
    >
      <div
        id="body"
        style={{
          height: '100%',
          paddingBottom: 'var(--scaffoldPaddingBottom)',
          boxSizing: 'border-box',
        }}
      >
        <BrimloScaffold>
          <Inside />
        </BrimloScaffold>
      </div>
    </BrimloScaffold>
  )
  app.stack.push({ ...opaque, view })
  await expect
    .poll(() => {
      const body = document.getElementById('body')
      if (!body) return
      const { top, bottom } = body.getBoundingClientRect()
      return { top, bottom, padding: getComputedStyle(body).paddingBottom }
    })
    .toEqual(expected)
  // The inner frame has no bottom bar, so it answers with the height of the one around it.
  expect(inside.read(scaffoldScope)?.bottomBarHeight).toBe(62)
})

test('the way back shows where something lies below, and asks the page', async () => {
  expect(button('返回').query()).toBeNull()
  let leaves = false
  function Editor() {
    // A handler that returns true has dealt with the way back, and the page stays; false lets it
    // close.
    useBack(() => !leaves)
    return <BrimloTitleAppBar title="editor" />
  }
  const editor = app.stack.push({ ...opaque, view: <Editor /> })
  await button('返回').click()
  expect(editor.context.mounted).toBe(true)
  leaves = true
  await button('返回').click()
  await expect.poll(() => app.stack.top).not.toBe(editor)
})

test('the page on top styles the phone’s bars', async () => {
  const style = async () => {
    const { acts } = (await app.owner('view')) as { acts: { what: string; details: string }[] }
    // The first match is taken as the latest styling. Before there is one, `{}` gives a text that
    // matches no expectation, and the poll goes on.
    const newest = acts.find(({ what }) => what === 'screen.styleBars')?.details ?? '{}'
    const { statusBarIconBrightness, systemNavigationBarColor } = JSON.parse(newest)
    return `${statusBarIconBrightness} ${systemNavigationBarColor}`
  }
  const view = (
    <BrimloScaffold
      systemNavigationBarColor="#512422"
      appBar={<BrimloTitleAppBar foregroundBrightness="light" />}
    >
      <Inside />
    </BrimloScaffold>
  )
  const dark = app.stack.push({ ...opaque, view })
  await expect.poll(style).toBe('light #512422')
  const state = inside.read(scaffoldScope)
  // A value set through the frame outranks the `light` the bar was given.
  if (state) state.foregroundBrightness.value = 'dark'
  await expect.poll(style).toBe('dark #512422')
  // A dialog on top asks for no bar styles of its own, so those of its page stay.
  void ask('one')
  await expect.poll(dialogs).toEqual(['one'])
  expect(await style()).toBe('dark #512422')
  // With the page gone, the home page's bars apply again, though nothing in it has changed.
  dark.close()
  await expect.poll(style).toBe('dark transparent')
})
