/*
 * Opens pages on a test stack and writes each tracked event as a short string, such as `/bbs/link
 * stay 500`. Tests cover pages, change the lifecycle or redraw parts, and let faked time run
 * through `pass`, which answers the events since its last call. The expected strings thus show
 * both what is tracked and how much time was counted.
 */
import { type ReactNode, useState } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { type EventLog104, ITrackerService } from '#app/arch/ITrackerService.ts'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import { serviceLocator } from '#app/arch/serviceLocator.ts'
import type { Entry } from '#app/arch/stack/Entry.ts'
import type { EntryStack } from '#app/arch/stack/EntryStack.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { lifecycle } from '#app/tracker/lifecycle.ts'
import { MiniAppTrackInfo, MiniAppTrackWidget } from '#app/tracker/MiniAppTrackWidget.tsx'
import { PageTracker } from '#app/tracker/PageTracker.tsx'
import type { StayClock } from '#app/tracker/StayClock.ts'
import { useTrackStay } from '#app/tracker/useTrackStay.ts'
import { useTrackVisit } from '#app/tracker/useTrackVisit.ts'
import { updateTrackConfigScope, WebPageTracker } from '#app/tracker/WebPageTracker.tsx'
import { showTestPage } from '#app/ui/showTestPage.tsx'

let events: string[]

serviceLocator.registerSingleton(ITrackerService, {
  async track(event) {
    const { path, type, stayDuration, totalStayDuration, addition } = event as EventLog104
    // Stays show their time and visits their addition; as that is JSON text, the order of its keys
    // matters below.
    const time = stayDuration ?? totalStayDuration
    events.push([path, type, time ?? JSON.stringify(addition)].join(' '))
  },
  async report() {},
})

beforeEach(() => {
  initTestLogger()
  events = []
  // Shared by the whole module, so a state left by one test would reach the next.
  lifecycle.value = 'resumed'
})
afterEach(() => {
  vi.useRealTimers()
})

/** What is tracked while some milliseconds pass. */
function pass(time: number): string[] {
  vi.advanceTimersByTime(time)
  return events.splice(0)
}

/** Waits by the real clock, until React has come to rest. */
async function drawn(): Promise<void> {
  // Animation frames are not among the faked timers, so this moves no measured time.
  for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame)
}

/** Opens a page; answers its entry once it is drawn. */
async function open(stack: EntryStack, view: ReactNode = null): Promise<Entry> {
  const entry = stack.push({ view, opaque: true, transition: 'none', duration: 0 })
  // Runs the timers that are already due without adding to the measured times.
  vi.advanceTimersByTime(0)
  await drawn()
  return entry
}

test('a page tells of each visit and stay, and of all stays when it closes', async () => {
  const { stack } = await showTestPage(null)
  // Timers and `performance` are faked together, because visits wait for a timer while `StayClock`
  // reads `performance.now()`.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'performance'] })
  const entry = await open(stack, <PageTracker path="/bbs/link" addition={{ id: 7 }} />)
  // A visit needs 100 ms: 99 bring none, and the next 401 bring it and make the stay 500 long.
  expect(pass(99)).toEqual([])
  expect(pass(401)).toEqual(['/bbs/link visit {"enter":1,"id":7}'])

  const cover = await open(stack)
  expect(pass(1000)).toEqual(['/bbs/link stay 500'])
  // The page is covered, so leaving the application and coming back starts neither a visit nor a
  // stay.
  lifecycle.value = 'paused'
  lifecycle.value = 'resumed'
  expect(pass(1000)).toEqual([])
  cover.close()
  // 90 ms are too short for a visit, and also for a stay once the next page covers this one.
  expect(pass(90)).toEqual([])
  const short = await open(stack)
  expect(pass(1000)).toEqual([])
  short.close()
  // Only the first visit carries `enter`.
  expect(pass(300)).toEqual(['/bbs/link visit {"id":7}'])

  // `inactive` halts the clock without ending the stretch: the stay is told at `paused`, and is
  // still 300.
  lifecycle.value = 'inactive'
  expect(pass(1000)).toEqual([])
  lifecycle.value = 'paused'
  expect(pass(1000)).toEqual(['/bbs/link stay 300'])
  lifecycle.value = 'resumed'
  expect(pass(200)).toEqual(['/bbs/link visit {"id":7}'])
  entry.close()
  vi.advanceTimersByTime(0)
  await drawn()
  // The total is 500 + 300 + 200; the stretch of 90 is left out.
  expect(pass(1000)).toEqual(['/bbs/link stay 200', '/bbs/link stayTotal 1000'])
})

test('a visit waits until its page is ready; a part may go without having been hidden', async () => {
  const { stack } = await showTestPage(null)
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'performance'] })
  let clock: StayClock | undefined
  let show = (_: 'loading' | 'ready' | 'gone') => {}
  function Content({ ready }: { ready: boolean }) {
    useTrackVisit('/game/detail', { ready })
    clock = useTrackStay('/game/detail')
    return null
  }
  function Game() {
    const [state, setState] = useState<Parameters<typeof show>[0]>('loading')
    show = setState
    // Takes the part away while its page stays open.
    return state !== 'gone' && <Content ready={state === 'ready'} />
  }
  await open(stack, <Game />)
  expect(pass(1000)).toEqual([])
  // The stay is measured even while the visit waits. `reset` then drops these 1000 ms, so they are
  // missing from the stay below.
  expect(clock?.duration).toBe(1000)
  clock?.reset()
  // The keys are also the steps, in this order. Going back to loading ends nothing, so the stay is
  // 1000 ms ready plus 1000 ms loading.
  const expected = {
    ready: ['/game/detail visit {"enter":1}'],
    loading: [],
    gone: ['/game/detail stay 2000'],
  }
  for (const [state, tracked] of Object.entries(expected)) {
    show(state as keyof typeof expected)
    await drawn()
    expect(pass(1000)).toEqual(tracked)
  }
})

test('a web page changes how the page around it is tracked', async () => {
  const { stack } = await showTestPage(null)
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'performance'] })
  let place: ViewContext | undefined
  function WebView() {
    // Hands out the context from inside the page, where the scope can be read.
    place = useViewContext()
    return null
  }
  // `type` is dropped from the page's own addition, and the blank path gives way to `unknown`.
  const own = { type: 1, id: 7 }
  await open(
    stack,
    <WebPageTracker path=" " addition={own}>
      <WebView />
    </WebPageTracker>,
  )
  expect(pass(100)).toEqual(['unknown visit {"enter":1,"id":7}'])
  place?.read(updateTrackConfigScope)?.({ path: '/wiki', addition: { page: 2 }, reportStay: true })
  await drawn()
  // The new path alone makes no visit; that waits until the page is shown anew.
  expect(pass(500)).toEqual([])
  lifecycle.value = 'paused'
  lifecycle.value = 'resumed'
  // The stay counts from the change on, without the 100 ms before it, and the new addition
  // replaces the old one whole.
  expect(pass(100)).toEqual(['/wiki stay 500', '/wiki visit {"page":2}'])
})

test('a native page is tracked as the mini app that it stands for', async () => {
  const { stack } = await showTestPage(null)
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'performance'] })
  const info = MiniAppTrackInfo.fromJson({ mini_program: '1', z_src: ' ', z_src_parent: 'feed' })
  await open(
    stack,
    <MiniAppTrackWidget info={info} miniAppId="94">
      刀塔
    </MiniAppTrackWidget>,
  )
  // The blank `z_src` is left out, and `miniAppId` steps in for the id that `info` lacks.
  const addition = '{"enter":1,"mini_app_id":"94","ctn":"mini_app","z_src_parent":"feed"}'
  expect(pass(100)).toEqual([`/native/page_event visit ${addition}`])
})
