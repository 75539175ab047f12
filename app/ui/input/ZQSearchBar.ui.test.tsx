/*
 * Checks when the search bar gives up the focus, and with it the keyboard, on a test page that
 * also holds a plain text and a button.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ZQSearchBar } from '#app/ui/input/ZQSearchBar.tsx'
import { showTestPage } from '#app/ui/showTestPage.tsx'

test('leaves the keyboard at Enter and at a tap elsewhere, which does what it does', async () => {
  const found = vi.fn()
  const opened = vi.fn()
  await showTestPage(
    <>
      <ZQSearchBar hintText="输入Pindle昵称搜索" onChanged={found} />
      <p>好友</p>
      <button type="button" onClick={opened}>
        莫莫
      </button>
    </>,
  )
  const field = page.getByRole('searchbox', { name: '输入Pindle昵称搜索' })
  await field.click()
  await userEvent.keyboard('momo')
  // A second tap on the field itself must not count as one elsewhere.
  await field.click()
  await expect.element(field).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  await expect.element(field).not.toHaveFocus()
  await expect.element(field).toHaveValue('momo')
  // Enter passes the text on without waiting for the debounce.
  expect(found).toHaveBeenLastCalledWith('momo')

  // The plain text takes no focus itself, yet the field must lose it; the button must also still
  // do its work.
  for (const other of [page.getByText('好友'), page.getByRole('button', { name: '莫莫' })]) {
    await field.click()
    await expect.element(field).toHaveFocus()
    await other.click()
    await expect.element(field).not.toHaveFocus()
  }
  expect(opened).toHaveBeenCalledOnce()
})
