/*
 * Follows acceleration from the rows of a game list through to the service, in a real browser.
 * showGames puts up two rows of one game and a third whose region list is removed, so a test can
 * see both that rows agree and what happens without a choice. The last test leaves the list aside
 * and checks that a picture recovers once the network does.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { toAccGameItemContents } from '#app/accelerator/engine/state/AccGameItemContent.ts'
import { accPreferences } from '#app/accelerator/engine/state/accPreferences.ts'
import { VpnService } from '#app/accelerator/engine/vpn/VpnService.ts'
import { BrimloAccGameRankItem } from '#app/accelerator/screens/games/BrimloAccGameRankItem.tsx'
import { showTestRoute } from '#app/accelerator/screens/showTestRoute.tsx'
import { AppEvent, triggerAppEvent } from '#app/arch/AppEvent.ts'
import { BrimloImage } from '#app/ui/images/BrimloImage.tsx'
import { toast } from '#app/ui/overlay/toast.tsx'

const service = VpnService.instance

// All tests share one service; a game left accelerated would turn the next test's buttons into
// clocks.
afterEach(async () => {
  if (service.started) await service.stop()
})

/**
 * Exact, because 加速 with a game's name is also part of the label of its clock and of the label
 * that names a region.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })
const established = () => expect.poll(() => service.connected, { timeout: 8000 }).toBe(true)

/** Two rows of a game that has several regions, and one of a game that names none. */
async function showGames() {
  const app = await showTestRoute('/search')
  accPreferences.preventKilledNoMoreTips.value = true
  accPreferences.defaultEnableTranslationBall.value = false
  accPreferences.launchAppBeforeAcc.value = false
  const [game, other] = app.games
  const [home, abroad] = game?.accInfo?.regionList ?? []
  // The tests need a second game and a first one with at least two regions; without them they stop
  // here with a clear message.
  if (!game || !other || !home || !abroad) throw new Error('The provider has too few games')
  // Only the region list goes. The default region stays, and the second test expects the service
  // to use it.
  const plain = other.copyWith({ accInfo: other.accInfo?.copyWith({ regionList: undefined }) })
  // The same game stands there twice, so that nth(1) can check the row that wasn't touched.
  const contents = await toAccGameItemContents([game, game, plain], app.page.container)
  const view = contents.map((content, rank) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the same game stands there twice
    <BrimloAccGameRankItem key={rank} content={content} rank={rank} />
  ))
  app.stack.push({ view, opaque: true, transition: 'none', duration: 0 })
  return { ...app, game, plain, home, abroad }
}

test('a game goes on in the region that was chosen for it, and every row knows', async () => {
  const { game, home, abroad, pause } = await showGames()
  const choose = async (name = '') => {
    pause()
    await button(`选择${game.name}的加速区域`).first().click()
    await page.getByRole('option', { name }).click()
    await expect.element(page.getByRole('option', { name })).not.toBeInTheDocument()
  }
  await choose(home.regionName)
  expect(service.started).toBe(false)
  await choose(abroad.regionName)
  await established()
  // The region has to reach the service itself, not just the label of the row.
  expect(service.regionId).toBe(abroad.regionId)

  const clocks = button(`正在加速${game.name}`)
  await button('收起').click()
  // The choice was made in the first row; the second shows the clock as well. The pattern holds
  // for the first minute.
  await expect.element(clocks.nth(1)).toHaveTextContent(/^00:00:\d\d$/)
  pause()
  await clocks.first().click()
  await expect.element(button('停止加速')).toBeVisible()
  await service.stop()
  // With the service stopped the clock gives way to the pill, and the second row names the region
  // chosen in the first.
  await expect.element(button(`加速${game.name}，${abroad.regionName}`).nth(1)).toBeVisible()
})

test('a game without regions is accelerated where it usually is', async () => {
  const { plain, owner, pause } = await showGames()
  // Replaces the toast, so its calls can be compared without one appearing on the page.
  const warning = vi.spyOn(toast, 'warning').mockResolvedValue()
  // Without its package the game must be refused with a warning; installed again, the same tap
  // starts it.
  await owner('uninstall', plain.accApks[0])
  await button(`加速${plain.name}`).click()
  await expect.poll(() => warning.mock.calls).toEqual([['请先安装游戏后加速']])
  await owner('install', plain.accApks[0])
  pause()
  await button(`加速${plain.name}`).click()
  await established()
  expect(service.regionId).toBe(plain.accInfo?.defaultRegionId)
})

test('pictures that the network held back come when it is there again', async () => {
  const { owner, games, stack } = await showTestRoute('/search')
  await owner('connect', [])
  const view = <BrimloImage src={games[0]?.icon ?? ''} alt="图标" />
  stack.push({ view, opaque: true, transition: 'none', duration: 0 })
  const icon = page.getByRole('img', { name: '图标' })
  // While no picture has come, the name stands in an aria-label.
  await expect.element(icon).toHaveAttribute('aria-label')
  await owner('connect', ['wifi'])
  await triggerAppEvent(AppEvent.networkRecovery)
  // naturalWidth rises above 0 only once an image has really been loaded, so a mere img element
  // isn't enough.
  await expect.poll(() => (icon.element() as HTMLImageElement).naturalWidth).toBeGreaterThan(0)
})
