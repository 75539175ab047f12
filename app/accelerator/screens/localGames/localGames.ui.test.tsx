/*
 * Opens the sheet of installed games over the start screen and tries its guard, its colours, its
 * way to the search and its drag gestures. The window is 900 pixels high, so the sheet's top is
 * expected at 0 or, drawn down by half, at 450.
 */
import { beforeEach, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { openLocalGamesAcc } from '#app/accelerator/screens/localGames/openLocalGamesAcc.tsx'
import { showTestRoute } from '#app/accelerator/screens/showTestRoute.tsx'
import { dragTestFinger } from '#app/ui/gesture/dragTestFinger.ts'

let app: Awaited<ReturnType<typeof showTestRoute>>
beforeEach(async () => {
  await page.viewport(412, 900)
  app = await showTestRoute('/')
})

const sheet = page.getByRole('dialog', { name: '本地加速' })
const top = () => Math.round(sheet.element().getBoundingClientRect().top)
const open = () => openLocalGamesAcc(app.page)

test('the installed games open once, in the dark, and lead to the search', async () => {
  const first = open()
  // The first sheet is still opening, so the second call must fail and not add another.
  await expect(open()).rejects.toThrow('本地游戏加速页面正在打开中，请勿重复操作')
  await expect.element(sheet.getByText('狐火巡礼')).toBeVisible()
  expect(getComputedStyle(sheet.element()).backgroundColor).toBe('rgb(46, 48, 49)')

  await sheet.getByRole('button', { name: '搜索游戏' }).click()
  const field = page.getByRole('searchbox', { name: '输入搜索内容' })
  // A blank search must leave the field empty and not fall back on the hint.
  await userEvent.fill(field, '')
  await userEvent.keyboard('{Enter}')
  await expect.element(field).toHaveValue('')
  await page.getByRole('button', { name: '取消' }).click()
  await sheet.getByRole('button', { name: '返回' }).click()
  // The promise ends only with the sheet, which proves that it closed.
  await first
})

/**
 * A negative way goes up. The finger is lifted before this returns.
 */
async function draw(from: number, way: number): Promise<void> {
  const lift = await dragTestFinger({ x: 200, y: from }, 0, way)
  await lift()
}

test('a finger draws the sheet down to half its height, where its list ends too, and away', async () => {
  const closed = open()
  await expect.element(sheet.getByRole('listitem').first()).toBeVisible()
  await expect.poll(top).toBe(0)
  const list = sheet.getByRole('list').element().closest('[tabindex="0"]') as Element
  // A sheet at full height accepts no upward drag, so the list scrolls.
  await draw(600, -300)
  expect(list.scrollTop).toBeGreaterThan(200)
  // The list has been scrolled, so the same finger moves it back and the sheet stays.
  await draw(200, 500)
  expect(top()).toBe(0)

  // 150 of 900 is about 0.17, below the 0.25 needed to lower the sheet.
  await draw(200, 150)
  await expect.poll(top).toBe(0)
  // 400 of 900 is about 0.44, between 0.25 and 0.75: it stays at half.
  await draw(200, 400)
  await expect.poll(top).toBe(450)
  list.scrollTo(0, 100_000)
  await expect.element(sheet.getByRole('listitem').last()).toBeInViewport()
  await draw(470, -400)
  await expect.poll(top).toBe(0)
  await draw(20, 450)
  await expect.poll(top).toBe(450)
  // Half plus 300 of 900 is about 0.83, beyond 0.75, so it closes.
  await draw(470, 300)
  await closed
})
