/*
 * Renders TightFlex in a real browser, since the component measures its children and has no sizes
 * to work with otherwise. Each test changes a width from outside and reads which tags are still
 * visible. Changes made through styles reach the row by its ResizeObserver and a timer, so they
 * are polled for.
 */
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { TightFlex } from '#app/ui/layout/TightFlex.tsx'

/**
 * The width doubles as the React key, so the widths within one row must differ.
 */
const tags = (...widths: number[]) =>
  widths.map((width) => <b key={width} style={{ width, height: 10, overflow: 'hidden' }} />)
const seen = () =>
  [...document.querySelectorAll('b')]
    .filter((tag) => getComputedStyle(tag).visibility === 'visible')
    .map((tag) => tag.getBoundingClientRect().width)

test('a row drops what does not fit, and takes it back when there is room', async () => {
  const errors: unknown[] = []
  // A ResizeObserver that can't settle within a frame reports it as an error event on the window,
  // not as an exception, so it has to be collected here.
  addEventListener('error', (event) => errors.push(event.message))
  const { container, rerender } = await render(<TightFlex truncate>{tags(40, 41, 42)}</TightFlex>)
  expect(seen()).toEqual([40, 41, 42])
  container.style.width = '100px'
  await expect.poll(seen).toEqual([40, 41])
  await rerender(<TightFlex truncate>{tags(90, 41)}</TightFlex>)
  // No polling: the component's layout effect runs after every render and has marked the children
  // by now.
  expect(seen()).toEqual([90])
  container.style.width = '140px'
  await expect.poll(seen).toEqual([90, 41])
  expect(errors).toEqual([])
})

test('a row shrinks when what stands beside it grows', async () => {
  const errors: unknown[] = []
  addEventListener('error', (event) => errors.push(event.message))
  const { container } = await render(
    <div style={{ display: 'flex', width: 200 }}>
      <i style={{ flex: 'none', width: 50 }} />
      <TightFlex truncate>{tags(40, 41, 42)}</TightFlex>
    </div>,
  )
  const name = container.querySelector('i') as HTMLElement
  name.style.width = '100px'
  await expect.poll(seen).toEqual([40, 41])
  // Leaves 200 - 130 = 70: the 40 fits, but 41 is more than the remaining 30.
  name.style.width = '130px'
  await expect.poll(seen).toEqual([40])
  name.style.width = '50px'
  await expect.poll(seen).toEqual([40, 41, 42])
  expect(errors).toEqual([])
})

test('a first child that is too long is squeezed, not dropped', async () => {
  const { container } = await render(
    <TightFlex truncate keepFirst unconstrainedChildren>
      <b style={{ overflow: 'hidden', whiteSpace: 'nowrap' }}>{'long '.repeat(30)}</b>
      <b>short</b>
    </TightFlex>,
  )
  container.style.width = '100px'
  await expect.poll(seen).toEqual([100])
})
