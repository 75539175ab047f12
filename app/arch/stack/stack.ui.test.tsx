/*
 * Draws a real stack in a browser and checks what the stack's logic and its views do together:
 * visibility, focus, scrolling, scopes, failures and the way back. Before each test a new
 * container and stack are made and drawn in StrictMode; the tests then push and close entries on
 * that shared stack, and the drawing follows. Timers are real here, so `open` waits until an entry
 * stands, and what changes later is polled for.
 */
import { type ReactNode, StrictMode, useState } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { ErrorBoundary } from '#app/arch/ErrorBoundary.tsx'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import { Notifier } from '#app/arch/providers/Notifier.ts'
import { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import { provider } from '#app/arch/providers/provider.ts'
import { useProvider } from '#app/arch/providers/useProvider.ts'
import type { Entry, EntryOptions } from '#app/arch/stack/Entry.ts'
import { EntryStack } from '#app/arch/stack/EntryStack.ts'
import { NestedStack } from '#app/arch/stack/NestedStack.tsx'
import { StackView } from '#app/arch/stack/StackView.tsx'
import { useBack } from '#app/arch/stack/useBack.ts'
import { scope, type ViewContext } from '#app/arch/ViewContext.ts'
import { ScopeProvider, useScope, useViewContext } from '#app/arch/viewScopes.tsx'
import { wait } from '#app/arch/wait.ts'

const page: Omit<EntryOptions, 'view'> = { opaque: true, transition: 'slide', duration: 30 }
const sheet: Omit<EntryOptions, 'view'> = { opaque: false, transition: 'none', duration: 30 }

class Count extends Notifier<number> {
  build() {
    return 0
  }
  add() {
    this.state += 1
  }
}
const count = provider('count', Count)

/**
 * The button calls the boundary's `retry`, which gives a test a way to draw a failed view again.
 */
function Frame({ children }: { children: ReactNode }) {
  const again = (retry: () => void) => (
    <button type="button" onClick={retry}>
      again
    </button>
  )
  return <ErrorBoundary fallback={again}>{children}</ErrorBoundary>
}

let container: ProviderContainer
let stack: EntryStack

beforeEach(async () => {
  initTestLogger()
  container = new ProviderContainer()
  stack = new EntryStack(container)
  await render(
    <StrictMode>
      <div style={{ position: 'relative', height: 600 }}>
        <StackView stack={stack} Frame={Frame} />
      </div>
    </StrictMode>,
  )
})
afterEach(() => {
  // Ends whatever a test left open, so results that are still waited for answer `undefined`.
  stack.dispose()
})

/** Opens an entry and waits until it stands. */
async function open<Result = unknown>(
  options: EntryOptions,
): Promise<Entry<Result> & { element: HTMLElement }> {
  const entry = stack.push<Result>(options)
  await expect.poll(() => entry.phase.value).toBe('open')
  // Entries are drawn in the order of their opening, so the newest one is the last section. If its
  // view holds a nested stack, the section found is one of that inner stack instead.
  const element = [...document.querySelectorAll<HTMLElement>('section')].at(-1) as HTMLElement
  // The element is put on the entry itself rather than on a copy, so comparing with `stack.top` by
  // identity still works.
  return Object.assign(entry, { element })
}

test('a page opened from a sheet covers it, and comes back to it with an answer', async () => {
  await open({ ...page, view: <p>home</p> })
  const chooser = await open({ ...sheet, view: <p>sheet</p> })
  const picker = await open<string>({ ...page, view: <p>picker</p>, opener: chooser.context })
  expect(chooser.shown.value).toBe(false)
  expect(getComputedStyle(chooser.element).visibility).toBe('hidden')

  // The answer comes at once and the sheet is uncovered at once, because a closing page hides
  // nothing. The picker's own view stays in the document until its 30 ms are over, hence the
  // polling below.
  stack.pop('picked')
  expect(await picker.result).toBe('picked')
  expect(picker.context.mounted).toBe(false)
  expect(getComputedStyle(chooser.element).visibility).toBe('visible')
  await expect.poll(() => document.body.textContent).not.toContain('picker')
  expect(stack.top).toBe(chooser)
})

test('a covered page keeps scroll position, state and data, and rests', async () => {
  let drawings = 0
  function Home() {
    drawings++
    const total = useProvider(count())
    const [taps, setTaps] = useState(0)
    return (
      <div style={{ height: 600, overflow: 'auto' }}>
        <button type="button" onClick={() => setTaps(taps + 1)}>
          {`${taps} taps, ${total} in all`}
        </button>
        <div style={{ height: 5000 }} />
      </div>
    )
  }
  const home = await open({ ...page, view: <Home /> })
  const list = home.element.firstElementChild as HTMLElement
  home.element.querySelector('button')?.click()
  await expect.poll(() => home.element.textContent).toBe('1 taps, 0 in all')
  list.scrollTop = 1234

  await open({ ...page, view: <p>detail</p> })
  expect(home.element.inert).toBe(true)
  // StrictMode may draw a component more than once, so the count is compared with itself and not
  // with a fixed number.
  const before = drawings
  for (let time = 0; time < 5; time++) {
    // The count lives in the container and goes on changing while the page is covered. The page
    // must not draw for any of the five steps, but has to show their sum, 0 + 5, when it comes
    // back.
    container.notifier(count()).add()
    await wait(5)
  }
  expect(drawings).toBe(before)

  stack.pop()
  await expect.poll(() => home.element.textContent).toBe('1 taps, 5 in all')
  expect(list.scrollTop).toBe(1234)
  expect(home.element.inert).toBe(false)
})

test('an entry in the middle goes without a trace, and answers', async () => {
  const bottom = await open({ ...page, view: <p>bottom</p> })
  const middle = await open({ ...page, view: <p>middle</p> })
  const top = await open({ ...page, view: <p>top</p> })
  stack.remove(middle)
  // The entry has answered already, so this call changes nothing and 'late' never becomes its
  // result.
  stack.remove(middle, 'late')
  expect(await middle.result).toBeUndefined()
  await expect.poll(() => stack.entries.value).toEqual([bottom, top])
  expect(bottom.shown.value).toBe(false)
  await stack.back()
  expect(stack.top).toBe(bottom)
})

test('the way back asks the innermost view first and never leaves the last page', async () => {
  const asked: string[] = []
  function Taker(props: { name: string; takes: boolean; children?: ReactNode }) {
    useBack(() => {
      asked.push(props.name)
      return props.takes
    })
    return props.children
  }
  const first = await open({ ...page, view: <p>first</p> })
  await open({
    ...page,
    view: (
      <Taker name="page" takes={false}>
        <Taker name="panel" takes={false} />
      </Taker>
    ),
  })
  // Both views decline, so the stack closes the page itself. Each is asked just once, although
  // StrictMode runs effects twice on mounting.
  expect(await stack.back()).toBe(true)
  expect(asked).toEqual(['panel', 'page'])
  expect(stack.top).toBe(first)
  // Only one entry is left and none of its views takes the way back, so `canPop` is false and
  // nothing closes.
  expect(await stack.back()).toBe(false)

  await open({ ...page, view: <Taker name="editor" takes={true} /> })
  expect(await stack.back()).toBe(true)
  expect(stack.top).not.toBe(first)
})

test('a second press while a view thinks about the way back closes nothing more', async () => {
  let asked = 0
  let answer: (taken: boolean) => void = () => {}
  function Editor() {
    useBack(() => {
      asked++
      return new Promise((resolve) => {
        answer = resolve
      })
    })
    return null
  }
  await open({ ...page, view: <p>home</p> })
  const list = await open({ ...page, view: <p>list</p> })
  await open({ ...page, view: <Editor /> })
  const presses = [stack.back(), stack.back()]
  await Promise.resolve()
  // One answer settles both presses. The first then removes the editor's page; the second finds
  // that page closed and reports success without touching `list`.
  answer(false)
  expect(await Promise.all(presses)).toEqual([true, true])
  expect([asked, stack.top]).toEqual([1, list])
})

test('a page can hold a stack of its own', async () => {
  let inner: ViewContext | undefined
  function First() {
    inner = useViewContext()
    return <p>first</p>
  }
  const home = await open({ ...page, view: <p>home</p> })
  const outer = await open({
    ...page,
    view: <NestedStack first={{ view: <First /> }} Frame={Frame} />,
  })
  const first = inner as ViewContext
  const nested = first.stack as EntryStack
  // With `first` as its opener, the new page goes on the inner stack and covers only what lies
  // inside `outer`.
  const second = nested.push({ ...page, view: <p>second</p>, opener: first })
  await expect.poll(() => first.shown.value).toBe(false)

  // A page over all of it hides what is seen inside, too.
  await open({ ...page, view: <p>over</p> })
  // The inner stack listens to the place it is drawn in: once `outer` is covered, none of its
  // entries counts as shown, not even its top one.
  expect(second.shown.value).toBe(false)
  await stack.back()
  expect(second.shown.value).toBe(true)

  // The outer stack asks the views of `outer` first, and the inner stack takes the way back by
  // closing `second`. So `outer` itself stays on top.
  await stack.back()
  expect([nested.top?.context.mounted, second.context.mounted, stack.top]).toEqual([
    true,
    false,
    outer,
  ])
  const question = nested.push({ ...sheet, view: <p>sure?</p>, opener: first })
  // Entries of the inner stack count as mounted only while their place does, so `first` is gone as
  // soon as `outer` closes. Nobody closes the question by itself; it still has to answer, or its
  // asker would wait for ever.
  stack.remove(outer)
  expect([first.mounted, stack.top]).toEqual([false, home])
  expect(await question.result).toBeUndefined()
})

test('a press closes the question that a view in a nested stack asks', async () => {
  function Draft() {
    const context = useViewContext()
    useBack(async () => {
      const question = context.stack?.push({ ...sheet, view: <p>discard?</p>, opener: context })
      // Closing the question without an answer gives `undefined`, which is not 'discard', so the
      // way back counts as taken and the draft stays.
      return (await question?.result) !== 'discard'
    })
    return <p>draft</p>
  }
  await open({ ...page, view: <p>home</p> })
  const outer = await open({
    ...page,
    view: <NestedStack first={{ view: <Draft /> }} Frame={Frame} />,
  })
  const text = () => document.body.textContent
  const first = stack.back()
  await expect.poll(text).toContain('discard?')
  // The first press is still waiting for the question, and only the second can close it. If the
  // inner stack let the second press wait for the first, neither would ever end.
  expect(await Promise.all([stack.back(), first])).toEqual([true, true])
  await expect.poll(text).not.toContain('discard?')
  expect(stack.top).toBe(outer)
})

test('a page that closes while it opens turns round where it is', async () => {
  await open({ ...page, view: <p>home</p> })
  stack.push({ ...page, duration: 500, view: <p>slow</p> })
  const left = () =>
    [...document.querySelectorAll('section')].at(-1)?.getBoundingClientRect().left ?? 0
  // The page slides in towards a left edge of 0, so this catches it on its way, well before its
  // 500 ms are over.
  await expect.poll(left, { interval: 5 }).toBeLessThan(300)
  const before = left()
  stack.pop()
  await new Promise(requestAnimationFrame)
  await new Promise(requestAnimationFrame)
  // If it was caught at 290, it must still be beyond 203 two frames later. A page that jumped to
  // its open place before closing would stand near 0 and fail.
  expect(left()).toBeGreaterThan(before * 0.7)
})

test('two quick taps on "back" close one page', async () => {
  const back = (
    <button type="button" style={{ position: 'absolute' }} onClick={() => stack.back()}>
      back
    </button>
  )
  const slow = { ...page, duration: 300, view: back }
  await open(slow)
  await open(slow)
  const last = await open(slow)
  const button = last.element.querySelector('button') as HTMLElement
  const { x, y } = button.getBoundingClientRect()
  // Looks up what lies at the point at the moment of each tap, as a finger would meet it, so the
  // second tap need not hit the button of `last`. The page below has a button of its own in the
  // same place.
  const tap = () => (document.elementFromPoint(x + 5, y + 5) as HTMLElement).click()
  tap()
  await new Promise(requestAnimationFrame)
  tap()
  // Three pages less one. The closing page is still among the entries during its 300 ms, so only
  // mounted ones are counted.
  expect(stack.entries.value.filter((entry) => entry.mounted)).toHaveLength(2)
})

test('the focus comes back to where it was', async () => {
  const form = await open({ ...page, view: <input aria-label="name" /> })
  form.element.querySelector('input')?.focus()
  const over = await open({ ...sheet, view: <button type="button">ok</button> })
  // The form is inert under the sheet and cannot keep the focus, so the sheet has to take it and
  // the form has to get it back.
  expect(over.element.contains(document.activeElement)).toBe(true)
  stack.pop()
  await expect.poll(() => document.activeElement?.getAttribute('aria-label')).toBe('name')
})

test('scopes travel with what is opened from inside, or end with their entry', async () => {
  const skin = scope('skin', { travels: true, fallback: 'light' })
  const source = scope('source', { travels: false, fallback: 'none' })
  const Seen = () => `${useScope(skin)} ${useScope(source)}`
  let inside: ViewContext | undefined
  function Inside() {
    inside = useViewContext()
    return <Seen />
  }
  let change: (value: string) => void = () => {}
  function Dark() {
    const [value, setValue] = useState('dark')
    change = setValue
    return (
      <ScopeProvider scope={skin} value={value}>
        <ScopeProvider scope={source} value="home">
          <Inside />
        </ScopeProvider>
      </ScopeProvider>
    )
  }
  const home = await open({ ...page, view: <Dark /> })
  expect(home.element.textContent).toBe('dark home')
  // The sheet is drawn outside `Dark` and gets its scopes through the opener alone: `skin` travels
  // along, while `source` ends with its entry and falls back to 'none'.
  const opened = await open({ ...sheet, view: <Seen />, opener: inside })
  expect(opened.element.textContent).toBe('dark none')
  // A scope that travelled is not a snapshot: the sheet that is already open follows the new
  // value.
  change('black')
  await expect.poll(() => opened.element.textContent).toBe('black none')
})

test('a failing page draws its stand-in, and can be tried again', async () => {
  vi.spyOn(console, 'error').mockReturnValue() // React tells of each failure itself
  let broken = true
  function Fragile() {
    if (broken) throw new Error('broken')
    return 'fine'
  }
  await open({ ...page, view: <p>home</p> })
  // The stack's timer opens the entry, not its view, so `open` returns even though the view
  // throws.
  const fragile = await open({ ...page, view: <Fragile /> })
  // `Fragile` reads this on each drawing, so the retry succeeds from here on.
  broken = false
  fragile.element.querySelector('button')?.click()
  await expect.poll(() => fragile.element.textContent).toBe('fine')
})
