/*
 * Presses tap areas in a browser and checks who gets the tap, the long press and the mask when one
 * control holds another; the last two tests cover the widened tap area and the throttle. Callbacks
 * made by `say` append their name to the shared `calls`, so one comparison shows which ran and in
 * what order. A finger is a set of raw pointer events, sent down on an element and then moved or
 * lifted on the window. Masks follow React's rendering and are polled, except right after a lift,
 * where the afterglow must still hold.
 */
import type { CSSProperties } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render, renderHook } from 'vitest-browser-react'
import { followFinger } from '#app/ui/gesture/fingers.ts'
import { BrimloInkWell } from '#app/ui/ink/BrimloInkWell.tsx'
import { ExpandTapWidget } from '#app/ui/ink/ExpandTapWidget.tsx'
import { useThrottle } from '#app/ui/ink/useThrottle.ts'

const calls: string[] = []
const say = (call: string) => () => {
  calls.push(call)
}

beforeEach(() => {
  calls.length = 0
})
afterEach(() => {
  vi.useRealTimers()
})

/**
 * The padding leaves a strip of the row around the button, so a click at 5, 5 lands on the row
 * itself.
 */
const box = { '--generalColorPrimary100': 'black', padding: 30 } as CSSProperties
const row = () => document.querySelector('[role=link]') as HTMLElement
const button = () => document.querySelector('[role=button]') as HTMLElement

/** A tappable row that holds a tappable button. */
async function showRow() {
  await render(
    <BrimloInkWell role="link" style={box} onTap={say('row')} onLongPress={say('row held')}>
      <BrimloInkWell
        style={box}
        onTap={say('button')}
        onLongPress={say('button held')}
        onLongPressUp={say('button let go')}
      >
        关注
      </BrimloInkWell>
    </BrimloInkWell>,
  )
}

/**
 * The event bubbles, so a press on the button reaches the row's listener too. Its `button`
 * defaults to 0, without which `usePress` ignores it.
 */
function finger(type: string, target: EventTarget, clientX = 0) {
  target.dispatchEvent(new PointerEvent(type, { bubbles: true, pointerId: 7, clientX }))
}

/** Which of the two shows its mask. */
function masked(): string[] {
  // A background that isn't set computes to transparent black, so any other colour counts as a
  // mask.
  const seen = [row(), button()].filter(
    (ink) => getComputedStyle(ink, '::after').backgroundColor !== 'rgba(0, 0, 0, 0)',
  )
  return seen.map((ink) => ink.role ?? '')
}

test('the innermost control gets the tap, by mouse and keyboard, and a double tap counts once', async () => {
  await showRow()
  await page.getByText('关注').click()
  await page.getByRole('link').click({ position: { x: 5, y: 5 } })
  // The click before left the focus on the row: Enter taps it again, Tab goes on to the button and
  // the space taps that. The second click of the double click has a `detail` of 2 and is dropped.
  await userEvent.keyboard('{Enter}{Tab} ')
  await page.getByRole('button').dblClick()
  expect(calls).toEqual(['button', 'row', 'row', 'button', 'button'])
})

test('only the innermost pressed one shows its mask, until shortly after the tap', async () => {
  await showRow()
  finger('pointerdown', button())
  await expect.poll(masked).toEqual(['button'])
  finger('pointerup', window)
  // Not polled: lifting only starts the 50 ms afterglow, so the mask must still be there.
  expect(masked()).toEqual(['button'])
  await expect.poll(masked).toEqual([])

  finger('pointerdown', row())
  await expect.poll(masked).toEqual(['link'])
  finger('pointermove', window, 19)
  await expect.poll(masked).toEqual([])
  finger('pointerup', window)
})

test('a drag around it takes the mask and the finger away', async () => {
  await showRow()
  const around = row().parentElement as HTMLElement
  // Stands for a drag further out, which claims the finger once it has moved more than 5 px; the
  // move to 10 below does so.
  const drag = (event: PointerEvent) => followFinger(event, { wants: (dx) => dx > 5 })
  around.addEventListener('pointerdown', drag, { once: true })
  finger('pointerdown', button())
  await expect.poll(masked).toEqual(['button'])
  finger('pointermove', window, 10)
  await expect.poll(masked).toEqual([])
  finger('pointerup', window)
  // Plays the click a browser sends after the lift. The finger went to the drag, so neither
  // control may take it as a tap.
  button().click()
  expect(calls).toEqual([])
})

test('a long press is the innermost one’s alone, and no tap', async () => {
  await showRow()
  // Comes before the press, because `usePress` starts its half second there. Other clocks stay
  // real.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  finger('pointerdown', button())
  await expect.poll(masked).toEqual(['button'])
  // Both controls started a timer, the button first. Its timer claims the finger, and the row,
  // having lost it, clears its own.
  vi.advanceTimersByTime(500)
  await expect.poll(masked).toEqual([])
  finger('pointerup', window)
  button().click()
  expect(calls).toEqual(['button held', 'button let go'])

  // The stopped clock holds back timers left from the lift; they run out here, before the next
  // press.
  vi.runAllTimers()
  // The right button skips the finger's path and opens a menu, which counts as held and let go at
  // once. The button prevents the default, and the row stays silent when it sees that.
  await page.getByRole('button').click({ button: 'right' })
  expect(calls.slice(2)).toEqual(['button held', 'button let go'])
})

test('a failing tap leaves no mask behind, and one that can’t be tapped does nothing', async () => {
  // An error thrown in a React handler ends up at the window; preventing the default keeps it from
  // being logged as uncaught.
  const failed = vi.fn((event: ErrorEvent) => event.preventDefault())
  addEventListener('error', failed, { once: true })
  const view = (enabled: boolean) => (
    <BrimloInkWell role="link" style={box} onTap={say('row')}>
      <BrimloInkWell
        enabled={enabled}
        onTap={() => {
          throw new Error('broken')
        }}
      >
        关注
      </BrimloInkWell>
    </BrimloInkWell>
  )
  const screen = await render(view(true))
  await page.getByRole('button').click()
  expect(failed).toHaveBeenCalled()
  await expect.poll(masked).toEqual([])

  await screen.rerender(view(false))
  await expect.element(page.getByRole('button')).toBeDisabled()
  await page.getByRole('button').click({ force: true })
  // A disabled control carries no `data-tap`, so the row is the closest control and takes the
  // click. The failed tap before added no `row`, since the button was still a control then.
  expect(calls).toEqual(['row'])
})

test('an expanded tap area reaches beyond its child, which keeps its own taps', async () => {
  await render(
    <div style={{ display: 'flex', gap: 50, padding: 50 }}>
      <ExpandTapWidget tapPadding={6} onTap={say('around')} aria-label="更多">
        <button
          type="button"
          style={{ display: 'block', width: 20, height: 20 }}
          onClick={say('child')}
        />
      </ExpandTapWidget>
      <ExpandTapWidget tapPadding={6} onTap={say('nothing')}>
        <span style={{ display: 'block', width: 0, height: 20 }} />
      </ExpandTapWidget>
    </div>,
  )
  const [full, empty] = [...document.querySelectorAll('[data-tap]')]
  // Clicks whatever lies `dx` from the target's left edge, at half the child's height, and tells
  // whether that was the target itself.
  const hit = (target: Element | undefined, dx: number) => {
    const { left, top } = (target as Element).getBoundingClientRect()
    const found = document.elementFromPoint(left + dx, top + 10)
    ;(found as HTMLElement).click()
    return found === target
  }
  // With a margin of 6, 5 px outside still hits and 7 misses; 10 px inside lies on the 20 px wide
  // child. A child without width gets no margin.
  expect([hit(full, -5), hit(full, -7), hit(full, 10), hit(empty, 2)]).toEqual([
    true,
    false,
    false,
    false,
  ])
  expect(calls).toEqual(['around', 'child'])
})

test('a throttle drops what comes within a second of an action that ran', async () => {
  const { result: throttle } = await renderHook(() => useThrottle())
  const clock = vi.spyOn(performance, 'now')
  // The run at 5000 blocks until 6000, so 5300 and 5999 are dropped without prolonging the wait;
  // 6000 runs and blocks 6500.
  for (const time of [5000, 5300, 5999, 6000, 6500]) {
    clock.mockReturnValue(time)
    throttle.current(say(String(time)))
  }
  expect(calls).toEqual(['5000', '6000'])
})
