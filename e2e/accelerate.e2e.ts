import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { games } from '#sandbox/content/games.ts'
import { type Application, startApplication } from './startApplication.ts'

const sizes = [
  { width: 360, height: 800 },
  { width: 412, height: 915 },
]

/** Takes pictures on a small and on a large phone, light and dark. */
async function pictures({ page, picture }: Application, name: string): Promise<void> {
  for (const size of sizes) {
    await page.setViewportSize(size)
    // A picture that lies behind a bar would never come, and `picture` waits for it.
    await page.evaluate(() => {
      for (const image of document.images) image.loading = 'eager'
    })
    await picture(`accelerate-${name}-${size.width}`)
  }
}

const [game, other] = games
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
const accelerate = (page: Page, name = '') =>
  button(page, new RegExp(`^加速${name}`))
    .filter({ visible: true })
    .first()
    .click()
const connected = (page: Page) => page.getByText('正在加速', { exact: true }).waitFor()

test('a player finds a game, signs in and accelerates it', async () => {
  await using application = await startApplication({ agree: false, signedOut: true })
  const { page, started } = application
  const { phone, sandbox } = started
  for (const { packageName } of games.slice(0, 3)) phone.owner.install(packageName)

  await button(page, /^同意$/).click()
  await page.getByRole('listitem').first().waitFor()
  await pictures(application, 'home')
  await page.getByRole('link', { name: '搜索游戏' }).click()
  await page.getByRole('searchbox').fill(String(game?.name.slice(0, 2)))
  await page.keyboard.press('Enter')
  await accelerate(page, game?.name)
  await page.getByText('请先登录').waitFor()
  await pictures(application, 'search')

  phone.owner.setLogin(sandbox?.login ?? null)
  await page.reload()
  await accelerate(page, game?.name)
  await page.getByText('使用悬浮翻译球需要获取当前应用信息').waitFor()
  await pictures(application, 'question')
  await button(page, '取消').click()
  await page.waitForTimeout(300)
  await pictures(application, 'keepalive')
  await button(page, '跳过').click()
  await connected(page)
  await page.waitForTimeout(8000)
  await pictures(application, 'running')
}, 100_000)
