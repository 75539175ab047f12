/*
 * Draws the exposure and tap trackers in a browser, with a tracker service that just collects
 * events in an array. Scrolling, redrawing and made-up pointer events then show where the limits
 * lie: how much must be in sight, how often a row may tell of itself, and what still counts as a
 * tap.
 */
import { useState } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { type EventLog104, ITrackerService, type SearchEvent } from '#app/arch/ITrackerService.ts'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import { serviceLocator } from '#app/arch/serviceLocator.ts'
import { Exposure } from '#app/tracker/Exposure.tsx'
import { ExposureTracker } from '#app/tracker/ExposureTracker.tsx'
import { SearchResultTracker } from '#app/tracker/SearchResultTracker.tsx'
import { Rows } from '#app/ui/scroll/Rows.tsx'
import { ScrollController } from '#app/ui/scroll/ScrollController.ts'
import { Scroller } from '#app/ui/scroll/Scroller.tsx'
import { showTestPage } from '#app/ui/showTestPage.tsx'

const events: (EventLog104 | SearchEvent)[] = []
serviceLocator.registerSingleton(ITrackerService, {
  async track(event) {
    events.push(event)
  },
  async report() {},
})

beforeEach(() => {
  initTestLogger()
  // Emptied in place, since the service above keeps pushing into this same array.
  events.length = 0
})

test('a row tells once that it was seen and once that it has gone, however often it is drawn', async () => {
  const scroll = new ScrollController()
  // Rows of height 500 make the offsets below easy to work out: row `id` starts at 500 × `id`.
  const row = (id: number) => (
    <ExposureTracker path="/show" dismissPath="/disappear" addition={{ id }} src="feed">
      <div style={{ height: 500 }}>{id}</div>
    </ExposureTracker>
  )
  await showTestPage(
    <Scroller controller={scroll}>
      <Rows items={[...Array(50).keys()]} id={(id) => id} row={row} />
    </Scroller>,
  )
  const told = (id: number) =>
    events.flatMap((event) => ('path' in event && event.addition?.id === id ? [event.path] : []))
  await expect.poll(() => told(1)).toEqual(['/show'])
  expect(events).toContainEqual({
    path: '/show',
    type: 'exposure',
    addition: { id: 0 },
    src: 'feed',
  })
  // The sixth row has id 5 and starts at 2500. Subtracting the viewport's height puts the lower
  // edge at 2595, which shows 95 of its 500, less than the default fifth.
  const { viewport } = scroll
  // 19 %, then 20 % of the sixth row.
  scroll.jumpTo(2500 + 95 - viewport)
  await expect.poll(() => told(4)).toEqual(['/show'])
  expect(told(5)).toEqual([])
  // Now 101 of 500 are in sight, just over the share.
  scroll.jumpTo(2500 + 101 - viewport)
  await expect.poll(() => told(5)).toEqual(['/show'])
  await scroll.showRow(40)
  await expect.poll(() => told(40)).toEqual(['/show'])
  scroll.jumpTo(0)
  await expect.poll(() => told(40)).toEqual(['/show', '/disappear'])
  // Row 0 is in sight again here, but its key is already marked as dismissed, so neither event
  // comes twice.
  expect(told(0)).toEqual(['/show', '/disappear'])
})

test('an exposure waits until its condition holds at a drawing', async () => {
  const canExpose = vi.fn(() => false)
  const onExposed = vi.fn()
  let redraw = () => {}
  function Entrance() {
    const [drawings, setDrawings] = useState(0)
    // Assigned at each drawing, so that it counts on from the latest number and React sees a
    // change.
    redraw = () => setDrawings(drawings + 1)
    return (
      <Exposure name="entrance" canExpose={canExpose} onExposed={onExposed}>
        远程控制
      </Exposure>
    )
  }
  await showTestPage(<Entrance />)
  // `canExpose` is asked only when enough is in sight, so a call proves that nothing but the
  // condition holds the exposure back.
  await expect.poll(() => canExpose).toHaveBeenCalled()
  expect(onExposed).not.toHaveBeenCalled()
  canExpose.mockReturnValue(true)
  // The changed answer does nothing by itself; the effect after this drawing asks again.
  redraw()
  await expect.poll(() => onExposed).toHaveBeenCalledOnce()
})

test('a search result tells that it was seen, and of taps, which reach what is inside', async () => {
  const onTap = vi.fn()
  const result = { index: 3, reportId: 'cmVzdWx0', suggestedFrom: 'history' }
  await showTestPage(
    <SearchResultTracker {...result}>
      <button type="button" onClick={onTap}>
        塞尔达
      </button>
    </SearchResultTracker>,
  )
  // `splice` also removes the view, so that only clicks are left to compare at the end.
  await expect.poll(() => events.splice(0)).toEqual([{ action: 'view', ...result }])
  const button = page.getByRole('button').element() as HTMLElement
  button.focus()
  // A click made by a key has `detail` 0 and counts without any pointer before it.
  await userEvent.keyboard('{Enter}')
  // An event's time can't be set, so its getter is replaced to hold the pointer for an exact time.
  const clock = vi.spyOn(Event.prototype, 'timeStamp', 'get')
  // Both limits are exclusive: 499 ms and 9 pixels make a tap, while 500 ms or 10 pixels alone
  // prevent one.
  for (const [held, moved] of [
    [499, 9],
    [500, 0],
    [0, 10],
  ] as const) {
    clock.mockReturnValue(1000)
    button.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true }))
    clock.mockReturnValue(1000 + held)
    // The pointer went down at 0, so `clientX` is the distance; `detail` 1 keeps this from
    // counting as a key.
    button.dispatchEvent(new MouseEvent('click', { bubbles: true, clientX: moved, detail: 1 }))
  }
  // Enter and all three clicks reach the button, but only Enter and the first click are tracked.
  expect(onTap).toHaveBeenCalledTimes(4)
  const click = { action: 'click', ...result }
  expect(events).toEqual([click, click])
})
