/*
 * Opens a popup from a real button and checks its side, its place and that a tap outside removes
 * it. The heights sit on either side of the limit: 915 - 720 - 8 = 187 still fits below.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { BottomPopupButton } from '#app/ui/overlay/BottomPopupButton.tsx'
import { showTestPage } from '#app/ui/showTestPage.tsx'

// The screen is 915 pixels high; the button begins at 700 and ends at 720.
test.each([
  ['under its button', 100, 728],
  ['under it when it just fits', 187, 728],
  ['over it when it doesn’t', 188, 700 - 8 - 188],
])('a popup opens %s', async (_, height, top) => {
  const { stack } = await showTestPage(
    <div style={{ position: 'absolute', top: 700, left: 100, lineHeight: '20px' }}>
      <BottomPopupButton popup={<p style={{ width: 200, height, margin: 0 }}>medals</p>}>
        open
      </BottomPopupButton>
    </div>,
  )
  await page.getByRole('button', { name: 'open' }).click()
  const popup = page.getByRole('dialog')
  // Polled because the popup may still be moving. Being centred at x 106 with a width of 200
  // implies a screen 412 wide.
  await expect
    .poll(() => popup.element().getBoundingClientRect())
    .toMatchObject({ x: 106, y: top, width: 200, height })

  await userEvent.click(document.body, { position: { x: 9, y: 9 } })
  await expect.element(popup).not.toBeInTheDocument()
  // Closing must also take the popup's entry off the stack.
  expect(stack.canPop).toBe(false)
})
