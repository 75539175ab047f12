/*
 * Plays finger swipes and wheel events on a mounted page view to check who gets a gesture: the
 * scrolling element inside a page, or the pages. Results are read from the controller, with
 * polling where a turn is animated.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { dragTestFinger } from '#app/ui/gesture/dragTestFinger.ts'
import { PageController } from '#app/ui/pages/PageController.ts'
import { PageView } from '#app/ui/pages/PageView.tsx'
import { showTestPage } from '#app/ui/showTestPage.tsx'

async function swipe(dx: number, dy: number): Promise<void> {
  const lift = await dragTestFinger({ x: 300, y: 300 }, dx, dy)
  await lift()
}

test('a finger scrolls what lies in a page, or turns the page', async () => {
  const pages = new PageController()
  await showTestPage(
    <PageView
      controller={pages}
      count={2}
      build={(index) => (
        <div role="document" style={{ height: '100%', overflowY: 'auto', touchAction: 'pan-y' }}>
          <div style={{ height: 3000 }}>page {index}</div>
        </div>
      )}
    />,
  )
  await expect.element(page.getByText('page 0')).toBeInTheDocument()
  await swipe(0, -200)
  await expect.poll(() => page.getByRole('document').element().scrollTop).toBeGreaterThan(100)
  expect(pages.position.value).toBe(0)
  await swipe(-250, 0)
  await expect.poll(() => pages.position.value).toBe(1)
})

test('a sideways swipe on the touchpad turns one page, unless something inside scrolls', async () => {
  const pages = new PageController()
  await showTestPage(
    <PageView
      controller={pages}
      count={9}
      build={(index) => (
        <div role="document" style={{ width: 100, overflowX: 'auto' }}>
          <div style={{ width: 150 }}>page {index}</div>
        </div>
      )}
    />,
  )
  await expect.element(page.getByText('page 0')).toBeInTheDocument()
  const list = page.getByRole('document').element()
  const turn = () => {
    for (let time = 0; time < 5; time++) {
      list.dispatchEvent(
        new WheelEvent('wheel', { deltaX: 40, deltaY: 10, bubbles: true, cancelable: true }),
      )
    }
  }
  // The list shows 100 of its 150 pixels, so it still has room to scroll and the pages leave the
  // wheel to it. `animateTo` fills `way` at once, so an empty `way` shows without waiting that no
  // turn began.
  turn()
  expect(pages.way).toEqual([])
  // With no room left, the first event's 40 pixels pass the threshold of 30 and turn the page; the
  // other four count as the same swipe.
  list.scrollLeft = 50
  turn()
  await expect.poll(() => pages.position.value).toBe(1)
})
