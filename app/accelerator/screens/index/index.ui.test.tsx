/*
 * Drives the start screen in a real browser: changing the order of the ranking, switching to the
 * other page and tapping the middle button. The helpers look elements up anew at each call, since
 * the rows are replaced while a test runs.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { showTestRoute } from '#app/accelerator/screens/showTestRoute.tsx'
import { toast } from '#app/ui/overlay/toast.tsx'

const tab = (name: string) => page.getByRole('tab', { name })
/**
 * The installed games form a list of their own above the ranking, hence the last list of the
 * panel.
 */
const rows = () => page.getByRole('tabpanel').getByRole('list').last().getByRole('listitem')
/**
 * The text begins with the rank, as in “1狐火巡礼”.
 */
const first = () => rows().first().element().textContent

test('players put the ranking into another order, unless it can’t be had', async () => {
  const { owner } = await showTestRoute('/')
  // Replaced so that warnings can be counted.
  const warning = vi.spyOn(toast, 'warning').mockResolvedValue()
  await expect.poll(first).toContain('1狐火巡礼')
  await expect.element(page.getByRole('region', { name: '本地游戏' })).toBeVisible()
  const scroller = rows().first().element().closest('[tabindex="0"]') as Element
  const scrollDown = async () => {
    scroller.scrollTo(0, 1000)
    await expect.poll(() => scroller.scrollTop).toBe(1000)
  }

  await scrollDown()
  await tab('评分').click()
  await expect.poll(() => scroller.scrollTop).toBe(0)
  await expect.poll(first).not.toContain('狐火巡礼')
  const best = first()
  await scrollDown()
  // The tab is already selected: only the scrolling is expected.
  await tab('评分').click()
  await expect.poll(() => scroller.scrollTop).toBe(0)

  // From here on a new order can't be loaded, so the tab must go back and the rows stay.
  await owner('connect', [])
  await tab('最新').click()
  await expect.poll(() => warning.mock.calls.length).toBe(1)
  await expect.element(tab('评分')).toHaveAttribute('aria-selected', 'true')
  expect(first()).toBe(best)
})

test('the other page has only games whose players need a translation', async () => {
  await showTestRoute('/')
  await expect.element(rows().nth(1)).toHaveTextContent('2铁眠机师')
  await tab('翻译球').click()
  await expect.element(rows().nth(1)).toHaveTextContent('2咸风商会')
  await expect.element(tab('评分')).not.toBeInTheDocument()
})

test('quick taps on the button in the middle open one sheet', async () => {
  await showTestRoute('/')
  const warning = vi.spyOn(toast, 'warning').mockResolvedValue()
  const button = page.getByRole('button', { name: '本地加速' }).element() as HTMLElement
  // Two clicks in one task, with no time for the sheet to open between them.
  button.click()
  button.click()
  await expect.element(page.getByRole('dialog', { name: '本地加速' })).toBeVisible()
  expect(warning).not.toHaveBeenCalled()
})
