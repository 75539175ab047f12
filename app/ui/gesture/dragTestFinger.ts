import { cdp } from 'vitest/browser'
import { wait } from '#app/arch/wait.ts'

interface Point {
  readonly x: number
  readonly y: number
}

/**
 * For tests in Chromium: moves a finger over the screen as the browser gets it from a real one, so
 * that the browser decides whether it scrolls something. Held still before it lifts, it doesn't
 * flick. Answers how it lifts.
 */
export async function dragTestFinger(
  from: Point,
  dx: number,
  dy: number,
): Promise<() => Promise<unknown>> {
  const { x, y } = window.frameElement?.getBoundingClientRect() ?? { x: 0, y: 0 }
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...parts: number[]) =>
    cdp().send('Input.dispatchTouchEvent', {
      type,
      touchPoints: parts.map((part) => ({ x: x + from.x + dx * part, y: y + from.y + dy * part })),
    })
  await touch('touchStart', 0)
  for (let step = 1; step <= 8; step++) await touch('touchMove', step / 8)
  await wait(120)
  return () => touch('touchEnd')
}
