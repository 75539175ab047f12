/*
 * Mounts the page widgets and checks them through what a user could notice: controller positions,
 * the lists present in the document, their visibility and scroll offsets. Gestures are synthetic
 * pointer events from `drag`, which leaves the finger down until `letGo` is called. Since redraws
 * follow a change later, most expectations poll.
 */
import { useState } from 'react'
import { afterEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { useValue } from '#app/arch/useValue.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { BrimloPageViewIndicator } from '#app/ui/pages/BrimloPageViewIndicator.tsx'
import { KeepAliveWrapper } from '#app/ui/pages/KeepAliveWrapper.tsx'
import { LazyIndexedStack } from '#app/ui/pages/LazyIndexedStack.tsx'
import { PageController } from '#app/ui/pages/PageController.ts'
import { PageView } from '#app/ui/pages/PageView.tsx'
import { showTestPage } from '#app/ui/showTestPage.tsx'

/**
 * Lifts the finger that `drag` holds down. It runs after each test too, so a test that ends in
 * mid-drag leaves no finger behind for the next one.
 */
let letGo = () => {}
afterEach(() => letGo())

/** Moves a finger sideways over the text of a page, and holds it there. */
function drag(text: string, distance: number): void {
  const target = page.getByText(text).element()
  const send = (type: string, clientX: number) =>
    target.dispatchEvent(new PointerEvent(type, { bubbles: true, pointerId: 5, clientX }))
  send('pointerdown', 200)
  // Four steps of a quarter, which add up without rounding, so the last move lands exactly on the
  // full distance.
  for (let part = 0.25; part <= 1; part += 0.25) send('pointermove', 200 + distance * part)
  letGo = () => {
    send('pointerup', 200 + distance)
    // Once lifted, a second call does nothing, so a test may let go itself before `afterEach`
    // does.
    letGo = () => {}
  }
}

// The slop is taken off the drag: 118 - 18 = 100 pixels, and twice as much for a sensitive view,
// 136 - 36 = 100. A drag that stays below it, such as 17 or 30, moves nothing.
test.each([
  [{}, 17, 0],
  [{}, 118, 100],
  [{ gestureSensitive: true }, 30, 0],
  [{ gestureSensitive: true }, 136, 100],
  [{ swipes: false }, 118, 0],
])('pages with %j follow a drag of %d pixels by %d', async (options, distance, moved) => {
  const pages = new PageController()
  const { stack } = await showTestPage(
    <PageView controller={pages} count={3} build={(index) => `page ${index}`} {...options} />,
  )
  await expect.element(page.getByText('page 0')).toBeVisible()
  drag('page 0', -distance)
  // The position counts pages, and a page is as wide as the view here, so the product is in
  // pixels. The finger is still down: after letting go the page would settle on a whole number.
  expect(pages.position.value * document.body.clientWidth).toBeCloseTo(moved)
  expect(stack.entries.value).toHaveLength(1)
})

test('a flick turns one page, and a pager in a page hands over at its end', async () => {
  const outer = new PageController()
  const inner = new PageController()
  await showTestPage(
    <PageView
      controller={outer}
      count={2}
      build={(index) =>
        index === 0 ? (
          <PageView controller={inner} count={2} build={(part) => `part ${part}`} />
        ) : (
          'next'
        )
      }
    />,
  )
  await expect.element(page.getByText('part 0')).toBeVisible()
  // Less than 60 pixels is far from half a page, so rounding to the nearest page would go back to
  // 0; only the speed of the drag can bring page 1.
  drag('part 0', -60)
  letGo()
  await expect.poll(() => inner.position.value).toBe(1)
  expect(outer.position.value).toBe(0)
  // The inner pager must rest exactly on its last page by now. Then it has no page in this
  // direction and refuses the drag, which leaves it to the outer one.
  drag('part 1', -60)
  letGo()
  await expect.poll(() => outer.position.value).toBe(1)
  expect(inner.position.value).toBe(1)
})

/** A list that knows whether it can be seen. */
function List({ name }: { name: string }) {
  const isShown = useValue(useViewContext().shown)
  return (
    <ul aria-label={name} data-shown={isShown} style={{ height: 99, overflow: 'auto' }}>
      <li style={{ height: 999 }} />
    </ul>
  )
}

/**
 * One row for each list in document order: name, whether its view counts as shown, computed
 * visibility and scroll offset. The offset tells a kept list from one made anew, which starts at
 * 0.
 */
function lists() {
  return [...document.querySelectorAll('ul')].map((list) => [
    list.ariaLabel,
    list.dataset.shown,
    getComputedStyle(list).visibility,
    list.scrollTop,
  ])
}

test('pages are made when they are seen, and only those that want to live on', async () => {
  const pages = new PageController()
  await showTestPage(
    <PageView
      controller={pages}
      count={3}
      build={(index) => (
        <KeepAliveWrapper keepAlive={index === 0}>
          <List name={`${index}`} />
        </KeepAliveWrapper>
      )}
    />,
  )
  await expect.poll(lists).toEqual([['0', 'true', 'visible', 0]])
  document.querySelector('ul')?.scrollTo(0, 300)
  // Halfway, pages 0 and 1 are both less than one page away, so both are made.
  pages.jumpTo(0.5)
  await expect.poll(() => lists().map(([name]) => name)).toEqual(['0', '1'])
  // Page 1 is dropped because nothing holds it, while page 0 stays, hidden, with its offset of
  // 300.
  pages.jumpTo(2)
  await expect.poll(lists).toEqual([
    ['0', 'false', 'hidden', 300],
    ['2', 'true', 'visible', 0],
  ])
  pages.jumpTo(0)
  await expect.poll(lists).toEqual([['0', 'true', 'visible', 300]])
  // Beyond the last page: the view sends the controller back to count - 1 = 2 after it redraws.
  pages.jumpTo(7)
  await expect.poll(() => pages.index.value).toBe(2)
})

test('a stack makes each child when it is first shown and keeps it', async () => {
  let show = (_index: number) => {}
  function Home() {
    const [index, setIndex] = useState(1)
    show = setIndex
    return (
      <LazyIndexedStack index={index}>
        {['home', 'me', 'never'].map((name) => (
          <List key={name} name={name} />
        ))}
      </LazyIndexedStack>
    )
  }
  await showTestPage(<Home />)
  await expect.poll(lists).toEqual([['me', 'true', 'visible', 0]])
  document.querySelector('ul')?.scrollTo(0, 300)
  show(0)
  // 'home' was made second but comes first, as children are placed by index and not by when they
  // were first shown. 'never' has no row at all.
  await expect.poll(lists).toEqual([
    ['home', 'true', 'visible', 0],
    ['me', 'false', 'hidden', 300],
  ])
  show(1)
  await expect.poll(() => lists().at(-1)).toEqual(['me', 'true', 'visible', 300])
})

test('an indicator follows the pages and turns them', async () => {
  const pages = new PageController({ initialPage: 1 })
  await showTestPage(<BrimloPageViewIndicator controller={pages} count={5} />)
  const marks = () =>
    [...document.querySelectorAll('[class*=mark]')].map((mark) => mark.getBoundingClientRect().left)
  // Five marks and the active one that slides over them.
  await expect.poll(() => marks().length).toBe(6)
  pages.jumpTo(1.5)
  // The active mark comes first in the document, then the mark of page 0, which is skipped.
  // Position 1.5 lies midway between the marks of pages 1 and 2.
  const [active, , second = 0, third = 0] = marks()
  expect(active).toBe((second + third) / 2)
  // Labels count from 1, so this mark belongs to page 3.
  await page.getByRole('tab', { name: '第4页' }).click()
  await expect.poll(() => pages.position.value).toBe(3)
})
