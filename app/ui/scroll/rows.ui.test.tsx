/*
 * Checks in a browser that a long list draws only the rows near the view, keeps what is read in
 * place while rows change, and works with pinned sections and visible fractions. Tests scroll the
 * shared `scroll`, which `beforeEach` replaces, and then measure the drawn `li` elements. Rows are
 * found by their text, so `row` and `top` know only rows that are drawn at that moment. Sizes are
 * observed and drawn again asynchronously, hence the polls and the waits for a frame before
 * positions are compared.
 */
import { useRef, useState } from 'react'
import { beforeEach, expect, test } from 'vitest'
import { userEvent } from 'vitest/browser'
import { afterFrame } from '#app/arch/afterFrame.ts'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import { Rows } from '#app/ui/scroll/Rows.tsx'
import { ScrollController } from '#app/ui/scroll/ScrollController.ts'
import { Scroller } from '#app/ui/scroll/Scroller.tsx'
import { SliverStickyBox } from '#app/ui/scroll/SliverStickyBox.tsx'
import { useRowState } from '#app/ui/scroll/useRowState.ts'
import { useVisibleFraction } from '#app/ui/scroll/useVisibleFraction.ts'
import { showTestPage } from '#app/ui/showTestPage.tsx'

let scroll: ScrollController
beforeEach(() => {
  initTestLogger()
  scroll = new ScrollController()
})

const numbers = (from: number, until: number) =>
  Array.from({ length: until - from }, (_, index) => from + index)
const rows = () => [...document.querySelectorAll('li[aria-posinset]')]
const row = (n: number) => rows().find(({ textContent }) => textContent === `${n}`)
/**
 * NaN for a row that is not drawn is close to no number, so a missing row fails the test instead
 * of passing as 0.
 */
const top = (id: number) => row(id)?.getBoundingClientRect().top ?? Number.NaN

/** Shows rows of many heights; answers how to change them. */
async function showNumbers(first: readonly number[], growsAtStart = false) {
  let change = (_: readonly number[]) => {}
  function List() {
    const [items, setItems] = useState(first)
    // Taken from the mounted `List` at each render. The wrapper returned below reads the variable
    // when called, so it reaches this setter and not the empty function.
    change = setItems
    return <Rows items={items} id={(n) => n} row={number} growsAtStart={growsAtStart} />
  }
  const shown = await showTestPage(
    <Scroller controller={scroll}>
      <List />
    </Scroller>,
  )
  await expect.poll(() => scroll.extent).toBeGreaterThan(0)
  return Object.assign(shown, { change: (items: readonly number[]) => change(items) })
}
/**
 * Heights run from 40 to 239 and follow from the number alone: 1 gives 77, 10 gives 210.
 * `Math.abs` keeps the remainder of negative numbers from going below 0.
 */
const number = (n: number) => <div style={{ height: 40 + (Math.abs(n * 37) % 200) }}>{n}</div>

test('thousands of rows cost no more than those around the view', async () => {
  function Game({ id }: { id: number }) {
    const [open, setOpen] = useRowState('open', false)
    // A row that throws must cost only itself: its `li` stays, empty, and the others are drawn.
    if (id === 1) throw new Error('no such game')
    return (
      <button type="button" aria-expanded={open} onClick={() => setOpen(true)}>
        {id}
      </button>
    )
  }
  await showTestPage(
    <Scroller controller={scroll}>
      <Rows
        items={[...numbers(0, 5000), 4999]}
        id={(id) => id}
        row={(id) => <Game id={id} />}
        divider={<hr />}
      />
    </Scroller>,
  )
  await expect.poll(() => row(40)).toBeTruthy()
  expect(rows().length).toBeLessThan(120)
  expect(rows()[1]?.childElementCount).toBe(0)
  // `aria-posinset` counts from 1, so the row at index 2 says 3. `useDrawnRows` relies on this to
  // find the id of a measured row.
  expect(row(2)?.getAttribute('aria-posinset')).toBe('3')

  // Tab brings the focus into the list, so that the key scrolls it.
  await userEvent.keyboard('{Tab}{PageDown}')
  await expect.poll(() => scroll.offset).toBeGreaterThan(500)
  scroll.jumpTo(0)
  const button = () => row(2)?.querySelector('button') as HTMLElement
  await userEvent.click(button())
  // Beyond any extent, so it means the end, without knowing how high the rows are.
  scroll.jumpTo(Number.POSITIVE_INFINITY)
  // The same game twice, as overlapping pages of a server bring it.
  await expect.poll(() => rows().at(-1)?.textContent).toBe('4999')
  expect(rows().at(-2)?.textContent).toBe('4999')
  // The opened row has to be gone before the way back proves anything: its state then comes from
  // the row's memory and not from a component that stayed mounted.
  expect(row(2)).toBeUndefined()
  expect(rows().length).toBeLessThan(120)
  scroll.jumpTo(0)
  await expect.poll(button).toBeTruthy()
  expect(button().getAttribute('aria-expanded')).toBe('true')
})

test('what is read stays in its place while other rows change', async () => {
  const { change } = await showNumbers(numbers(0, 1000))
  await scroll.showRow(500)
  expect(top(500)).toBeCloseTo(0, 0)

  const above = row(498)?.firstElementChild as HTMLElement
  // Row 498 was 66 high (18426 % 200 + 40), so it grows by 634 above the view. Row 500 would move
  // down by as much if the offset did not follow.
  above.style.height = '700px'
  await afterFrame()
  expect(top(500)).toBeCloseTo(0, 0)
  // Puts 3000 rows in front, which moves row 500 from index 500 to 3500; the next change takes it
  // to index 100.
  change(numbers(-3000, 1000))
  await afterFrame()
  expect(top(500)).toBeCloseTo(0, 0)
  change(numbers(400, 1000))
  await afterFrame()
  expect(top(500)).toBeCloseTo(0, 0)

  // Upwards through rows that were never measured, a little each frame.
  change(numbers(-3000, 1000))
  for (let frame = 0; frame < 60; frame++) {
    // The topmost row that begins inside the view. The same element is measured before and after
    // the step.
    const [first] = rows().filter((node) => node.getBoundingClientRect().top >= 0)
    const before = first?.getBoundingClientRect().top ?? Number.NaN
    scroll.moveBy(-90)
    await afterFrame()
    // Exactly the 90 scrolled: when a row coming in above has another size than was assumed, the
    // difference must not be seen as a jump.
    expect(first?.getBoundingClientRect().top).toBeCloseTo(before + 90, 0)
  }
})

// At offset 0 a list either shows the new first row, -30, or with `growsAtStart` moves along by
// the height of the added rows and keeps row 0 in sight.
test.each([
  { growsAtStart: false, seen: -30 },
  { growsAtStart: true, seen: 0 },
])('rows added in front at the very start: $growsAtStart', async ({ growsAtStart, seen }) => {
  const { change } = await showNumbers(numbers(0, 50), growsAtStart)
  change(numbers(-30, 50))
  await afterFrame()
  expect(top(seen)).toBeCloseTo(0, 0)
  // The added rows are measured only once they are drawn, and the correction of their sizes must
  // not move the view either.
  await afterFrame()
  await afterFrame()
  expect(top(seen)).toBeCloseTo(0, 0)
})

test('a list can begin at its end, as a chat does', async () => {
  // Replaces the controller from `beforeEach` before anything is mounted, as the first offset is
  // given to the constructor.
  scroll = new ScrollController(Number.POSITIVE_INFINITY)
  await showNumbers(numbers(0, 1000))
  await expect.poll(() => row(999)?.getBoundingClientRect().bottom).toBeCloseTo(scroll.viewport, 0)
})

test('pinned sections stay on top, the first over the next', async () => {
  const place = { current: null as HTMLDivElement | null }
  await showTestPage(
    <Scroller controller={scroll}>
      <div style={{ height: 100 }} />
      <SliverStickyBox ref={place}>
        <div id="tabs" style={{ height: 44 }} />
      </SliverStickyBox>
      <div id="next" style={{ height: 200 }} />
      <SliverStickyBox>
        <div id="filters" style={{ height: 60 }} />
      </SliverStickyBox>
      <Rows items={numbers(0, 1000)} id={(n) => n} row={number} />
    </Scroller>,
  )
  await expect.poll(() => scroll.extent).toBeGreaterThan(10_000)
  const at = (id: string) => document.getElementById(id)?.getBoundingClientRect().top
  const hit = (y: number) => document.elementFromPoint(100, y)?.id
  scroll.jumpTo(130)
  // The tabs stand at 100 and `next` at 144. Scrolled by 130 the tabs are held at 0, and `next` is
  // at 14, partly beneath them.
  expect([at('tabs'), at('next')]).toEqual([0, 14])
  expect(hit(20)).toBe('tabs')
  await scroll.showRow(600)
  expect([at('tabs'), at('filters')]).toEqual([0, 0])
  // Both sections are pinned at 0, the tabs 44 high and the filters 60, so the filters show only
  // between 44 and 60.
  expect([hit(20), hit(50)]).toEqual(['tabs', 'filters'])
  // The row stops below the lowest edge of what is pinned: 60, not the sum of 104, because the
  // sections overlap.
  expect(top(600)).toBeCloseTo(60, 0)
  await scroll.showRow(610, { align: 1, duration: 50 })
  const { bottom } = row(610)?.getBoundingClientRect() ?? new DOMRect()
  expect(bottom).toBeCloseTo(scroll.viewport, 0)
  // Still 100 although the tabs are pinned, since `ref` sits on the empty element before them,
  // which scrolls with the content.
  expect(scroll.offsetOf(place.current as HTMLElement)).toBe(100)
})

test('a view hears how much of it is seen', async () => {
  const fractions: number[] = []
  function Watched() {
    const box = useRef<HTMLDivElement>(null)
    useVisibleFraction(box, (fraction) => fractions.push(fraction))
    return <div ref={box} style={{ height: 100 }} />
  }
  const { stack } = await showTestPage(
    <Scroller controller={scroll}>
      <Watched />
      <div style={{ height: 3000 }} />
    </Scroller>,
  )
  await expect.poll(() => fractions.at(-1)).toBe(1)
  scroll.jumpTo(50)
  // 50 of the 100 are scrolled out, and a half is one of the steps at which the observer reports.
  await expect.poll(() => fractions.at(-1)).toBe(0.5)
  scroll.jumpTo(500)
  await expect.poll(() => fractions.at(-1)).toBe(0)
  scroll.jumpTo(0)
  await expect.poll(() => fractions.at(-1)).toBe(1)
  // Nothing scrolls here, so the 0 comes from the covering page alone.
  stack.push({ view: null, opaque: true, transition: 'none', duration: 0 })
  await expect.poll(() => fractions.at(-1)).toBe(0)
})
