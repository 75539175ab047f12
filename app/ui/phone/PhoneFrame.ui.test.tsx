/*
 * Asks the platform for orientations and measures a view that fills the phone's frame, to see
 * whether the frame turned.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import type { Orientation } from '#app/platform/contract/phone.ts'
import { platform } from '#app/platform/platform.ts'
import { showTestPage } from '#app/ui/showTestPage.tsx'

test('turns as the application wants the phone', async () => {
  // Container units take the size of the frame around, not of the window.
  await showTestPage(<div data-testid="view" style={{ width: '100cqw', height: '100cqh' }} />)
  const isWide = () => {
    const { width, height } = page.getByTestId('view').element().getBoundingClientRect()
    return width > height
  }
  expect(isWide()).toBe(false)
  const turn = async (orientations: Orientation[], wide: boolean) => {
    await platform.screen.preferOrientations(orientations)
    await vi.waitFor(() => expect(isWide()).toBe(wide))
  }
  await turn(['landscapeLeft', 'landscapeRight'], true)
  await page.viewport(1300, 800)
  expect(isWide()).toBe(true)
  // Without a preferred orientation the frame is upright again, although the window itself is
  // still wide.
  await turn([], false)
})
