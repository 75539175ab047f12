/*
 * Drives pages in a browser to check pulling to refresh, loading further pages, and which view a
 * drag belongs to. Tests mount a scroller around the shared `scroll`, wait until an extent shows
 * that the content is laid out, then send touch, wheel or mouse input and read offsets, the status
 * text or the calls of mocks. An offset below 0 means content drawn beyond its start. `beforeEach`
 * makes a new controller, so no test inherits the scroll position of another.
 */
import { type ReactNode, useRef, useState } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { cdp } from 'vitest/browser'
import { afterFrame } from '#app/arch/afterFrame.ts'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import { wait } from '#app/arch/wait.ts'
import { platform } from '#app/platform/platform.ts'
import { dragTestFinger } from '#app/ui/gesture/dragTestFinger.ts'
import { useDrag } from '#app/ui/gesture/useDrag.ts'
import { BrimloListRefresh } from '#app/ui/scroll/BrimloListRefresh.tsx'
import { BrimloRefresh } from '#app/ui/scroll/BrimloRefresh.tsx'
import { Rows } from '#app/ui/scroll/Rows.tsx'
import { ScrollController } from '#app/ui/scroll/ScrollController.ts'
import { Scroller } from '#app/ui/scroll/Scroller.tsx'
import { showTestPage } from '#app/ui/showTestPage.tsx'

const impact = vi.fn()
let scroll: ScrollController
beforeEach(() => {
  initTestLogger()
  // `mockClear` returns the mock itself, so this forgets former calls and installs it in one step.
  Object.assign(platform.touch, { lightImpact: impact.mockClear() })
  scroll = new ScrollController()
})

const numbers = (length: number) => Array.from({ length }, (_, index) => index)
const rows = (length: number) => (
  <Rows items={numbers(length)} id={(n) => n} row={(n) => <div style={{ height: 100 }}>{n}</div>} />
)
/** Turns the mouse's wheel by four notches. */
async function wheel(way: number): Promise<void> {
  // Input events sent over `cdp` count from the outermost page, while the test runs in a frame, so
  // the frame's own place is added; without a frame both are 0.
  const { x = 0, y = 0 } = window.frameElement?.getBoundingClientRect() ?? {}
  const notch = { type: 'mouseWheel', x: x + 200, y: y + 400, deltaX: 0, deltaY: way / 4 }
  const turn = () => cdp().send('Input.dispatchMouseEvent', notch as never)
  // Sent together so that they arrive as one turn: `useElasticEdges` takes a pause of more than
  // 150 ms for the end of it.
  await Promise.all([turn(), turn(), turn(), turn()])
}

const status = () => document.querySelector('[role=status]')?.textContent

/**
 * Takes the way down first, unlike `dragTestFinger`, as most drags here are vertical. The finger
 * stays down until the function it answers is called.
 */
const drag = (down: number, right = 0) => dragTestFinger({ x: 200, y: 400 }, right, down)

test('pulled far enough the list refreshes, and shows how that ended', async () => {
  let end: (error?: Error) => void = () => {}
  const onRefresh = vi.fn(
    () =>
      new Promise<void>((resolve, reject) => {
        // Set anew by each refresh, so `end` settles the one that began last.
        end = (error) => (error ? reject(error) : resolve())
      }),
  )
  await showTestPage(
    <BrimloRefresh controller={scroll} onRefresh={onRefresh}>
      {rows(100)}
    </BrimloRefresh>,
  )
  await expect.poll(() => scroll.extent).toBeGreaterThan(5000)

  // 120 of finger draws the content by only 50 to 80. That is too little: letting go brings
  // neither an impact nor a refresh.
  const letGo = await drag(120)
  expect(scroll.offset).toBeLessThan(-50)
  expect(scroll.offset).toBeGreaterThan(-80)
  await letGo()
  await expect.poll(() => scroll.offset).toBe(0)
  expect([impact.mock.calls.length, onRefresh.mock.calls.length]).toEqual([0, 0])

  for (const error of [undefined, new Error('offline')]) {
    onRefresh.mockClear()
    impact.mockClear()
    const letGo = await drag(450)
    // The pull resists: 450 of finger gives less than 100. The impact comes while the finger is
    // still down, but the refresh waits until it lets go.
    expect(scroll.offset).toBeLessThan(-95)
    expect(scroll.offset).toBeGreaterThan(-100)
    expect([impact.mock.calls.length, onRefresh.mock.calls.length]).toEqual([1, 0])
    await letGo()
    await expect.poll(() => scroll.offset).toBe(-50)
    expect(status()).toBe('正在刷新')
    // Asking again while a refresh runs must not call `onRefresh` a second time.
    void scroll.refresh()
    expect(onRefresh).toHaveBeenCalledTimes(1)
    end(error)
    await expect.poll(status).toBe(error ? '刷新失败' : '刷新完成')
    // Read as soon as the status changes: the outcome is shown while the content is still held at
    // -50, and only afterwards does it return to 0.
    expect(scroll.offset).toBe(-50)
    await expect.poll(() => scroll.offset).toBe(0)
  }
})

test('a refresh begun by the screen leaves who has read on where they are', async () => {
  let end = () => {}
  const onRefresh = () =>
    new Promise<void>((resolve) => {
      end = resolve
    })
  await showTestPage(
    <BrimloRefresh controller={scroll} onRefresh={onRefresh}>
      {rows(100)}
    </BrimloRefresh>,
  )
  await expect.poll(() => scroll.extent).toBeGreaterThan(5000)
  scroll.jumpTo(3000)
  const done = scroll.refresh()
  await expect.poll(() => scroll.offset).toBe(-50)
  // Scrolls away while the refresh still runs. Its end must then not bring the reader back to the
  // start.
  scroll.jumpTo(400)
  end()
  await done
  await expect.poll(status).toBe('')
  expect(scroll.offset).toBe(400)
})

test('a wheel that has scrolled to the start refreshes only when it turns again', async () => {
  const onRefresh = vi.fn(async () => {})
  await showTestPage(
    <BrimloRefresh controller={scroll} onRefresh={onRefresh}>
      {rows(100)}
    </BrimloRefresh>,
  )
  await expect.poll(() => scroll.extent).toBeGreaterThan(5000)
  scroll.jumpTo(300)
  // Far more than the 300 that are left, yet the rest of this turn must not draw the content
  // beyond the edge.
  await wheel(-1200)
  await expect.poll(() => scroll.offset).toBe(0)
  // Even as a new turn this asks for a pull of only 100, since `listenToWheel` halves what the
  // wheel reports.
  await wheel(-200)
  // Longer than the pause of 150 ms, so the next wheel counts as a new turn that may begin at the
  // edge.
  await wait(200)
  expect(onRefresh).not.toHaveBeenCalled()
  await wheel(-1200)
  await expect.poll(() => onRefresh.mock.calls.length).toBe(1)
})

test('pages are loaded until they fill the view, and then as far as somebody reads', async () => {
  let answer: 'page' | 'nothing' | 'failure' = 'page'
  const loadMore = vi.fn()
  function List() {
    const [length, setLength] = useState(3)
    const list = {
      refresh: async () => {},
      async loadMore() {
        loadMore()
        await wait(30)
        // `answer` is read after the wait, so a test has to set it before it scrolls, and let the
        // load settle before it changes it again.
        if (answer === 'failure') throw new Error('offline')
        if (answer === 'page') setLength((former) => former + 3)
        return answer === 'page'
      },
    }
    return (
      <BrimloListRefresh controller={scroll} list={list} disableRefresh>
        {rows(length)}
      </BrimloListRefresh>
    )
  }
  await showTestPage(<List />)
  const settle = async () => {
    // Long enough for several loads of 30 ms in a row, so a load too many would show in the count.
    await wait(300)
    return [scroll.rowCount, loadMore.mock.calls.length]
  }
  const readOn = async () => {
    // Leaves the end first, so that arriving there again counts as reading on even when no row was
    // added.
    scroll.jumpTo(0)
    await afterFrame()
    scroll.jumpTo(scroll.extent)
    return settle()
  }
  // Rows are 100 high, the view 915.
  expect(await settle()).toEqual([12, 3])
  // 3, 6 and 9 rows are at most 900 high and leave the view unfilled; 12 fill it, so loading stops
  // after three calls until somebody reads on.
  expect(await readOn()).toEqual([15, 4])
  answer = 'failure'
  expect(await readOn()).toEqual([15, 5])
  answer = 'nothing'
  expect(await readOn()).toEqual([15, 6])
  // Neither a failure nor an empty page ends the loading for good: a drag at the end asks once
  // more.
  await (await drag(-300))()
  expect(await settle()).toEqual([15, 7])
  // Where the next finger finds it.
  expect(scroll.offset).toBe(scroll.extent)
  answer = 'page'
  await (await drag(-100))()
  expect(await settle()).toEqual([18, 8])
})

test('a finger that finds nothing to scroll is left to the view around', async () => {
  const strip = new ScrollController()
  const moved = { x: 0, y: 0 }
  function Sheet({ children }: { children: ReactNode }) {
    const sheet = useRef<HTMLDivElement>(null)
    const follow = (axis: 'x' | 'y') => ({
      axis,
      move(offset: number) {
        // Only the direction matters: it tells that the drag reached the sheet, whatever its
        // length.
        moved[axis] = Math.sign(offset)
      },
      end() {},
    })
    useDrag(sheet, follow('x'))
    useDrag(sheet, follow('y'))
    return (
      <div ref={sheet} style={{ height: '100%', touchAction: 'none' }}>
        {children}
      </div>
    )
  }
  await showTestPage(
    <Sheet>
      <Scroller controller={scroll}>
        <div style={{ height: 350 }} />
        <Scroller controller={strip} axis="x">
          <div style={{ width: 2000, height: 100 }} />
        </Scroller>
        <div style={{ height: 2000 }} />
      </Scroller>
    </Sheet>,
  )
  await expect.poll(() => strip.extent).toBeGreaterThan(1000)
  const swipe = async (down: number, right: number) => {
    Object.assign(moved, { x: 0, y: 0 })
    // The finger lands at 400, and the strip lies from 350 to 450 only while the outer scroller is
    // at 0.
    scroll.jumpTo(0)
    strip.jumpTo(0)
    await afterFrame()
    await (await drag(down, right))()
    return { ...moved, scrolled: scroll.offset > 0, strip: strip.offset > 0 }
  }
  // Down and right find both scrollers at their start, so the sheet gets the drag; up and left are
  // scrolled by the scroller of that axis, and the sheet hears nothing.
  expect(await swipe(150, 0)).toEqual({ x: 0, y: 1, scrolled: false, strip: false })
  expect(await swipe(-150, 0)).toEqual({ x: 0, y: 0, scrolled: true, strip: false })
  expect(await swipe(0, 150)).toEqual({ x: 1, y: 0, scrolled: false, strip: false })
  expect(await swipe(0, -150)).toEqual({ x: 0, y: 0, scrolled: false, strip: true })
})

test('the mouse drags a list, but marks the text of a field in it', async () => {
  await showTestPage(
    <Scroller controller={scroll}>
      <div style={{ height: 500 }} />
      <textarea style={{ height: 200 }} />
      <div style={{ height: 2000 }} />
    </Scroller>,
  )
  await expect.poll(() => scroll.extent).toBeGreaterThan(1000)
  const { x = 0, y = 0 } = window.frameElement?.getBoundingClientRect() ?? {}
  const mouse = (type: string, at: number) => {
    const event = { type, x: x + 20, y: y + at, button: 'left', buttons: 1, clickCount: 1 }
    return cdp().send('Input.dispatchMouseEvent', event as never)
  }
  // The field spans 500 to 700, so 600 presses into it and 400 above it. The field goes first
  // because it leaves the offset at 0; after the other drag it would no longer be at 600.
  for (const [from, way] of [
    [600, 0],
    [400, 100],
  ] as const) {
    await mouse('mousePressed', from)
    // The first 18 only let the drag be recognised; the 100 that follow are what the list scrolls.
    await mouse('mouseMoved', from - 18)
    await mouse('mouseMoved', from - 118)
    // Checked before the release, which lets the list glide on with the speed of the mouse.
    expect(scroll.offset).toBe(way)
    await mouse('mouseReleased', from - 118)
  }
})
