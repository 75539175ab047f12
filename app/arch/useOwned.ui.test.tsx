/*
 * Checks when `useOwned` disposes what a view made, by moving a faked clock past the time that an
 * unheld lease lasts. Each `Video` records every player it makes in `made` and the one its latest
 * render got in `held`, so that a test can compare the two.
 */
import { StrictMode, Suspense, use } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { useOwned } from '#app/arch/useOwned.ts'

class Player {
  disposed = false
  dispose() {
    this.disposed = true
  }
}

const made: Player[] = []
let held: Player

function Video() {
  held = useOwned(() => {
    const player = new Player()
    made.push(player)
    return player
  })
  return null
}

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  made.length = 0
})
afterEach(() => {
  vi.useRealTimers()
})

test('lives as long as its view, and no longer', async () => {
  const screen = await render(<Video />, { wrapper: StrictMode })
  vi.advanceTimersByTime(60_000)
  // Strict mode runs the first making twice, so a spare player may exist; after a minute just the
  // one in use may be left.
  expect(made.filter((player) => !player.disposed)).toEqual([held])
  await screen.unmount()
  vi.advanceTimersByTime(0)
  expect(held.disposed).toBe(true)
})

test('survives while React hides its view', async () => {
  // A promise that never settles keeps `Late` suspended, so `Video` stays hidden with its state
  // and its effect intact.
  const never = new Promise<null>(() => {})
  const views = (waits: boolean) => (
    <Suspense>
      <Video />
      {waits && <Late />}
    </Suspense>
  )
  function Late() {
    return use(never)
  }
  const screen = await render(views(false))
  await screen.rerender(views(true))
  vi.advanceTimersByTime(60_000)
  expect(held.disposed).toBe(false)
})

test('is made anew when its view was drawn too late', async () => {
  let slow = true
  function Slow() {
    // Rendered after `Video` but before any effect runs, so the lease ends before `useOwned` can
    // hold it; its effect then makes a second player.
    if (slow) vi.advanceTimersByTime(60_000)
    slow = false
    return null
  }
  await render(
    <>
      <Video />
      <Slow />
    </>,
  )
  expect([made.length, held.disposed]).toEqual([2, false])
})
