import { expect, test } from 'vitest'
import { cdp, page } from 'vitest/browser'
import { PageController } from '#app/ui/pages/PageController.ts'
import { PageView } from '#app/ui/pages/PageView.tsx'
import { showTestPage } from '#app/ui/showTestPage.tsx'

/** Moves a finger through the browser itself, which decides whether that scrolls. */
async function swipe(dx: number, dy: number): Promise<void> {
  const session = cdp() as unknown as { send(method: string, params: object): Promise<void> }
  const { left = 0, top = 0 } = window.frameElement?.getBoundingClientRect() ?? {}
  const touch = (type: string, ...parts: number[]) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: parts.map((part) => ({ x: left + 250 + dx * part, y: top + 300 + dy * part })),
    })
  await touch('touchStart', 0)
  for (let part = 0.1; part <= 1; part += 0.1) await touch('touchMove', part)
  await touch('touchEnd')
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
  await swipe(-200, 0)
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
  turn()
  expect(pages.way).toEqual([])
  list.scrollLeft = 50
  turn()
  await expect.poll(() => pages.position.value).toBe(1)
})
