/*
 * Drives the route navigator against an entry stack with a small table of pages, fake timers and a
 * signed-out user. `beforeEach` attaches a fresh stack to `navigatorKey` and opens "/" on it, so a
 * test starts from `['/']`. The navigator itself is shared, and with it the queue of its openings:
 * a test that left "/slow" pending would hold up the tests after it. Many pushes are started with
 * `void` and watched through `vi.waitFor`, because a push answers only once its page has closed.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import { mount, PageRoutes } from '#app/arch/routes/PageRoutes.ts'
import { serviceLocator } from '#app/arch/serviceLocator.ts'
import type { Entry } from '#app/arch/stack/Entry.ts'
import { EntryStack } from '#app/arch/stack/EntryStack.ts'
import { navigatorKey } from '#app/arch/stack/navigatorKey.ts'
import { AuthGuard } from '#app/services/auth/AuthGuard.ts'
import { BrimloRouteNavigator } from '#app/services/BrimloRouteNavigator.ts'
import { overlays } from '#app/ui/overlay/overlays.ts'

const Page = () => null
const page = async () => Page

/** Lets the page under "/slow" arrive, or fail. */
let slow: { arrive(page: typeof Page): void; fail(error: Error): void }

/**
 * "/setting/help" is in the table twice. The mounted one rejects when it loads, so a page that
 * opens there proves that the first match is taken.
 */
const navigator = new BrimloRouteNavigator(
  new PageRoutes([
    { path: '/', page },
    { path: '/login', page },
    {
      path: '/slow',
      page: () =>
        new Promise((arrive, fail) => {
          // Each load of "/slow" overwrites `slow`, so a test can settle only the latest one.
          slow = { arrive, fail }
        }),
    },
    { path: '/setting/help', page },
    { path: '/messages', page, guards: [new AuthGuard()] },
    { path: '/wallet', page, guards: [new AuthGuard({ redirectToLogin: true })] },
    ...mount('/setting', [
      { path: '/', page },
      { path: '/help', page: () => Promise.reject(new Error('the earlier route wins')) },
    ]),
  ]),
)

let stack: EntryStack
/**
 * Lists the mounted entries from the bottom up. A sheet has no route and counts as undefined; a
 * replaced page that is still in the list is left out.
 */
const paths = () =>
  stack.entries.value.filter((entry) => entry.mounted).map(({ options }) => options.route?.path)

beforeEach(async () => {
  vi.useFakeTimers()
  initTestLogger()
  stack = new EntryStack(new ProviderContainer())
  navigatorKey.attach(stack)
  // The guards read nothing but `hasLoggedIn`, so the rest of the service can be missing.
  const signedOut = { hasLoggedIn: false } as IBrimloAuthService
  serviceLocator.registerSingletonOverride(IBrimloAuthService, signedOut)
  await navigator.navigate('/')
  // The first page opens with a duration of 0, so this runs what is due at once.
  vi.advanceTimersByTime(0)
})
afterEach(() => {
  vi.useRealTimers()
})

test('finds pages with or without a closing "/"', async () => {
  const found = ['/setting', '/setting/', '/login/?a=/x', '/nowhere', ''].map((path) =>
    navigator.exists(path),
  )
  expect(await Promise.all(found)).toEqual([true, true, true, false, true])
})

test('a page gets its query as texts and its values as they are', async () => {
  const bytes = new Uint8Array(3)
  const queryParameters = { id: 5, name: 'a&b', none: null, bytes }
  void navigator.push('/setting/help?from=x', { queryParameters })
  await vi.waitFor(() => expect(stack.top?.options.route?.path).toBe('/setting/help'))
  const route = stack.top?.options.route
  // The query of the address and the parameters are merged, and 5 becomes '5'. `toMatchObject`
  // leaves open what happens to `none` and `bytes`.
  expect(route?.query).toMatchObject({ from: 'x', id: '5', name: 'a&b' })
  // `toBe` asks for the very same object, so null and the bytes reach the page unconverted.
  expect(route?.data).toBe(queryParameters)
})

test('a push answers what the page closes with, and nothing where there is no page', async () => {
  const answer = navigator.push('/login')
  await vi.waitFor(() => expect(paths()).toEqual(['/', '/login']))
  // The answer can be awaited only after this, since the push waits for the page to close.
  navigator.pop(stack.top?.context as never, 'signed in')
  expect(await answer).toBe('signed in')
  expect(await navigator.push('/nowhere')).toBeUndefined()
})

test('a page closes itself, with the sheet on it, once', async () => {
  const answer = navigator.push('/login')
  await vi.waitFor(() => expect(paths()).toEqual(['/', '/login']))
  const { context } = stack.top as Entry
  const sheet = stack.push({ view: null, opaque: false, transition: 'none', duration: 0 })
  // The sheet is on top, but the context is the page's: both close, and the result goes to the
  // page alone.
  navigator.pop(context, 'signed in')
  // The context is no longer mounted, so this call changes neither the answer nor "/".
  navigator.pop(context, 'late')
  expect(await answer).toBe('signed in')
  expect(await sheet.result).toBeUndefined()
  expect(paths()).toEqual(['/'])
})

test('what has no path opens on the application’s own stack', async () => {
  const nested = new EntryStack(new ProviderContainer(), stack.top?.context)
  const inside = nested.push({ view: null, opaque: true, transition: 'none', duration: 0 })
  const options = { view: null, opaque: false, transition: 'none', duration: 0 } as const
  const answer = navigator.pushDynamicRoute(options, inside.context)
  // The entry lies on the application's stack, yet its opener is still the context inside the
  // nested one.
  expect(stack.top?.opener).toBe(inside.context)
  stack.pop('chosen')
  expect(await answer).toBe('chosen')
})

test('the last page of a nested stack closes the page around it', async () => {
  const answer = navigator.push('/login')
  await vi.waitFor(() => expect(paths()).toEqual(['/', '/login']))
  const nested = new EntryStack(new ProviderContainer(), stack.top?.context)
  const last = nested.push({ view: null, opaque: true, transition: 'none', duration: 0 })
  // `nested` holds a single entry and can't pop, so the call climbs to the context of "/login" and
  // closes that page with 'done'.
  navigator.pop(last.context, 'done')
  expect(await answer).toBe('done')
})

test('guards ask to sign in and refuse, or lead to the login at once', async () => {
  const refused = navigator.push('/messages')
  await vi.waitFor(() => expect(overlays.isShowing).toBe(true))
  // The guard waits until the alert is gone. It then answers false, and having no `redirectTo` it
  // opens nothing.
  void overlays.dismiss()
  expect(await refused).toBeUndefined()
  expect(paths()).toEqual(['/'])
  void navigator.push('/wallet')
  await vi.waitFor(() => expect(paths()).toEqual(['/', '/login']))
})

test('a page can take the place of another, or of all', async () => {
  const replaced = navigator.push('/login')
  await vi.waitFor(() => expect(paths()).toEqual(['/', '/login']))
  void navigator.push('/setting', { replace: true })
  expect(await replaced).toBeUndefined()
  expect(paths()).toEqual(['/', '/setting'])
  await navigator.navigate('/login')
  expect(paths()).toEqual(['/login'])
  // What was replaced stands still until the new page covers it.
  expect(stack.entries.value).toHaveLength(4)
  // The four are "/", the first "/login", "/setting" and the new "/login". Once the 300 ms of the
  // opening are over, only the last remains.
  vi.advanceTimersByTime(300)
  expect(stack.entries.value).toHaveLength(1)
})

test('pages open in the order in which they were asked for', async () => {
  void navigator.push('/slow')
  const replaced = navigator.push('/login')
  // "/" is still on top when this is called. When its turn comes the top is "/login", and that is
  // the page it replaces.
  void navigator.push('/setting', { replace: true })
  // Enough for the two quick pages to load; they still wait behind "/slow".
  await vi.advanceTimersByTimeAsync(10)
  expect(paths()).toEqual(['/'])
  slow.arrive(Page)
  expect(await replaced).toBeUndefined()
  expect(paths()).toEqual(['/', '/slow', '/setting'])

  // The loader runs within this call, so `slow` already belongs to the new request when it is
  // settled below.
  void navigator.navigate('/slow')
  void navigator.push('/login')
  slow.arrive(Page)
  await vi.waitFor(() => expect(paths()).toEqual(['/slow', '/login']))
})

test('a page that can’t be loaded opens nothing and holds nobody up', async () => {
  const log = initTestLogger()
  const answer = navigator.push('/slow')
  void navigator.push('/login')
  slow.fail(new Error('offline'))
  expect(await answer).toBeUndefined()
  await vi.waitFor(() => expect(paths()).toEqual(['/', '/login']))
  // One error for the failed load and no warning, because the path itself is known.
  expect(log.map(({ level }) => level)).toEqual(['e'])
})

test('a page whose opener closes while it loads opens where that stood', async () => {
  void navigator.push('/login')
  await vi.waitFor(() => expect(paths()).toEqual(['/', '/login']))
  const nested = new EntryStack(new ProviderContainer(), stack.top?.context)
  const inside = nested.push({ view: null, opaque: true, transition: 'none', duration: 0 })
  void navigator.push('/slow', { context: inside.context })
  // Closes "/login" and the nested stack within it. The opener then has no stack, and the page
  // falls back to the attached one.
  stack.pop()
  slow.arrive(Page)
  await vi.waitFor(() => expect(paths()).toEqual(['/', '/slow']))

  void navigator.push('/slow', { replace: true })
  // Closes the page that was to be replaced. "/" is now on top and must not go in its stead.
  stack.pop()
  slow.arrive(Page)
  await vi.waitFor(() => expect(paths()).toEqual(['/', '/slow']))
})

test('goes back to a page by its path, past sheets', async () => {
  void navigator.push('/setting/')
  await vi.waitFor(() => expect(paths()).toHaveLength(2))
  stack.push({ view: null, opaque: false, transition: 'none', duration: 0 })
  void navigator.push('/login')
  await vi.waitFor(() => expect(paths()).toHaveLength(4))
  const context = stack.top?.context as never
  // No entry has this path, so nothing closes.
  navigator.popUntil(context, '/nowhere')
  expect(paths()).toHaveLength(4)
  // Matches "/setting/", since a closing slash is dropped on both sides. "/login" and the sheet
  // go.
  navigator.popUntil(context, '/setting')
  expect(paths()).toEqual(['/', '/setting/'])
})
