/*
 * Tests the reminder about running in the background and the choice of its help page. The first
 * test opens the dialog in a browser three times in a row, and the stored preference carries over
 * from one call to the next, so the order of the steps matters. The second needs no page and just
 * compares addresses.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { resolvePreventKilledGuideUrl } from '#app/accelerator/engine/guide/preventKilledGuide.ts'
import { showPreventKilledDialogIfNeeded } from '#app/accelerator/engine/guide/showPreventKilledDialogIfNeeded.tsx'
import { accPreferences } from '#app/accelerator/engine/state/accPreferences.ts'
import { startTestServices } from '#app/services/startTestServices.ts'
import { toast } from '#app/ui/overlay/toast.tsx'
import { showTestPage } from '#app/ui/showTestPage.tsx'

test('the question comes back until it is told not to', async () => {
  const app = await showTestPage(<div />)
  await startTestServices()
  const warning = vi.spyOn(toast, 'warning').mockResolvedValue()
  // Not awaited yet: the promise settles when a button is pressed, which happens on the next line.
  const first = showPreventKilledDialogIfNeeded(app.page)
  await page.getByRole('button', { name: '查看并设置' }).click()
  expect(await first).toBe(true)
  expect(warning).toHaveBeenCalledWith('该功能暂未支持，敬请期待')

  // Waits until the first dialog has gone, so that the clicks below can't hit it instead of the
  // second.
  await expect.element(page.getByRole('checkbox')).not.toBeInTheDocument()
  const second = showPreventKilledDialogIfNeeded(app.page)
  await page.getByRole('checkbox', { name: '不再提醒' }).click()
  await page.getByRole('button', { name: '跳过' }).click()
  expect(await second).toBe(true)
  expect(accPreferences.preventKilledNoMoreTips.value).toBe(true)
  // With the preference set, the call answers false without any click.
  expect(await showPreventKilledDialogIfNeeded(app.page)).toBe(false)
  // Still the one warning from the first dialog: skipping doesn't cause another.
  expect(warning).toHaveBeenCalledOnce()
})

// The cases cover upper case, a maker known by the display alone, a blank brand that is passed
// over, and the general list for makers without a page of their own.
test.each([
  [{ brand: 'HONOR' }, 'detail/page/?seq_id=13'],
  [{ brand: 'Redmi', manufacturer: 'Xiaomi' }, 'detail/page/?seq_id=14'],
  [{ display: 'some miui 14' }, 'detail/page/?seq_id=14'],
  [{ brand: ' ', manufacturer: 'vivo' }, 'detail/page/?seq_id=15'],
  [{ brand: 'Other' }, 'list/page/?group_id=7'],
])('%o has its own guide', (device, guide) => {
  // Given a string, toMatch looks for it as it stands, so the "?" isn't read as a pattern. The
  // host isn't checked.
  expect(resolvePreventKilledGuideUrl(device)).toMatch(`/proxy/mobile/faq/${guide}`)
})
