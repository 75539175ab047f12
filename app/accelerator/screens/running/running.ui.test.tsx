/*
 * Tests the life of the running screen together with the real VpnService: opening it from several
 * places at once, switching games, stopping, failed starts and changing the region. Each test
 * begins with start(), which mounts the test application and settles the preferences, then drives
 * the screen through openAccRunningScreen and its buttons. The service is one instance shared by
 * all tests, so whatever still runs is stopped after each of them.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { accPreferences } from '#app/accelerator/engine/state/accPreferences.ts'
import { gameDefaultRegion } from '#app/accelerator/engine/state/gameDefaultRegion.ts'
import { VpnService } from '#app/accelerator/engine/vpn/VpnService.ts'
import { openAccRunningScreen } from '#app/accelerator/screens/running/openAccRunningScreen.ts'
import { findRunningScreen } from '#app/accelerator/screens/running/runningScreen.ts'
import { followVpnNotification } from '#app/accelerator/screens/running/vpnNotification.ts'
import { showTestAccelerator } from '#app/accelerator/screens/showTestAccelerator.tsx'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import type { EntryOptions } from '#app/arch/stack/Entry.ts'
import { toast } from '#app/ui/overlay/toast.tsx'
import type { OwnerPanel } from '#device/panel/OwnerPanel.ts'

const service = VpnService.instance

afterEach(async () => {
  if (service.started) await service.stop()
})

/** A phone whose player was asked everything before. */
async function start() {
  const app = await showTestAccelerator(<main>首页</main>)
  accPreferences.preventKilledNoMoreTips.value = true
  accPreferences.defaultEnableTranslationBall.value = false
  accPreferences.launchAppBeforeAcc.value = false
  // Replaces the toast, so that a warning is recorded for the test and settles at once.
  const warning = vi.spyOn(toast, 'warning').mockResolvedValue()
  const [game, other] = app.games
  if (!game || !other) throw new Error('No games')
  const screen = () => findRunningScreen(app.stack)
  return { ...app, game, other, warning, screen }
}

type Started = Awaited<ReturnType<typeof start>>

const established = () => expect.poll(() => service.connected, { timeout: 8000 }).toBe(true)
/**
 * Needs the exact name, because a plain one also matches any longer name that contains it.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })
/** Also its way out, in which it can still be found. */
const gone = (name: string) => expect.element(button(name)).not.toBeInTheDocument()
const layer = (opaque: boolean): EntryOptions => ({
  view: 'layer',
  opaque,
  transition: 'none',
  duration: 0,
})

test('all ways lead to one running screen', async () => {
  const { page: home, stack, game, screen, owner } = await start()
  // With no game given and none being accelerated there is nothing to show, so the call rejects.
  await expect(openAccRunningScreen(home)).rejects.toThrow('没有可用的加速游戏')
  await owner('uninstall', game.accApks[0])
  await expect(openAccRunningScreen(home, { game })).rejects.toThrow('请先安装游戏后加速')
  await owner('install', game.accApks[0])

  // A tap and a link at the same time.
  const ways = [openAccRunningScreen(home, { game }), openAccRunningScreen(home, { game })]
  await expect.poll(screen).toBeDefined()
  // The two calls above are still under way, and a further one is turned down instead of opening a
  // second screen.
  await expect(openAccRunningScreen(home)).rejects.toThrow('加速运行页面正在打开中，请勿重复操作')
  await established()
  // The home page and a single running screen, though two calls asked for it.
  expect(stack.entries.value).toHaveLength(2)

  await followVpnNotification()
  // An opaque page hides the running screen. The tap on the notification has to take that page
  // away and bring the existing screen back to the top.
  const covered = stack.push(layer(true))
  const { notifications } = (await owner('view')) as ReturnType<OwnerPanel['view']>
  await owner('tap', notifications[0]?.id)
  await covered.result
  expect(stack.top).toBe(screen())

  // This button closes the screen but leaves the acceleration running, and with the screen closed
  // both opening calls resolve.
  await button('收起').click()
  await Promise.all(ways)
  // The old screen can still be found while it leaves. Without this wait the next click on the
  // same name could meet two buttons.
  await gone('停止加速')
  expect(service.connected).toBe(true)
  // Works without a game now, because one is being accelerated.
  void openAccRunningScreen(home)
  await button('停止加速').click()
  await button('确定').click()
  await expect.poll(screen).toBeUndefined()
  expect(service.started).toBe(false)
})

test('one game gives way to another only when the player wants it', async () => {
  const { page: home, games, game, other, screen, owner } = await start()
  await owner('uninstall', other.accApks[0])
  void openAccRunningScreen(home, { game })
  await established()
  await button('收起').click()

  await expect(openAccRunningScreen(home, { game: other })).rejects.toThrow('请先安装游戏后加速')
  await owner('install', other.accApks[0])

  // Asks whether to switch, and is still waiting for its answer when the next request comes. That
  // one takes its place: this call resolves, and a single dialog remains that names the newer
  // game.
  const outdated = openAccRunningScreen(home, { game: games[2] })
  await expect.element(button('确定')).toBeVisible()
  const first = openAccRunningScreen(home, { game: other })
  await outdated
  await expect.poll(() => button('确定').elements()).toHaveLength(1)
  const question = `当前正在加速[${game.name}]，确定切换并加速[${other.name}]吗？`
  await expect.element(page.getByText(question)).toBeVisible()
  await button('取消').click()
  await first
  await gone('确定')
  // Saying no leaves the first game running.
  expect(service.game.value).toBe(game)

  void openAccRunningScreen(home, { game: other })
  await button('确定').click()
  await expect.poll(() => service.game.value, { timeout: 8000 }).toBe(other)
  await established()
  expect(screen()).toBeDefined()
})

test('the end of an acceleration closes its screen, but no page above', async () => {
  const { page: home, stack, game, screen } = await start()
  void openAccRunningScreen(home, { game })
  await established()
  // The order matters: the sheet lies directly on the running screen and closes with it, while the
  // opaque page over both begins something of its own and stays.
  const sheet = stack.push(layer(false))
  const above = stack.push(layer(true))
  await service.stop()
  await sheet.result
  expect(screen()).toBeUndefined()
  expect(stack.top).toBe(above)
})

test.each([
  ['需要授予VPN权限', ({ owner }: Started) => owner('allow', 'vpn', false)],
  ['请先登录', () => IBrimloAuthService.get.logout({ needTriggerLogoutApi: false })],
  [
    '启动失败',
    ({ owner }: Started) => {
      // Steps in at a change of progress, so this start fails on its way and not before it has
      // begun.
      service.progress.listen(() => void owner('connect', []))
    },
  ],
])('a start that fails says "%s" and leaves nothing open', async (reason, spoil) => {
  const started = await start()
  await spoil(started)
  // Resolves even though the start fails; the reason reaches the player as a warning instead of a
  // rejection.
  await openAccRunningScreen(started.page, { game: started.game })
  await expect.poll(() => started.warning.mock.calls).toEqual([[reason]])
  expect(service.started).toBe(false)
})

test('the acceleration moves to another region, unless it is still starting', async () => {
  const { page: home, game, warning, owner } = await start()
  const [first, second, third] = game.accInfo?.regionList ?? []
  // The button carries the current region in its name, so finding it also proves which region is
  // shown.
  const region = (name = '') => button(`加速区域：${name}`)
  const choose = async (from = '', to = '') => {
    await region(from).click()
    await page.getByRole('option', { name: to }).click()
  }
  void openAccRunningScreen(home, { game })
  await established()
  await choose(first?.regionName, second?.regionName)
  // The service takes on the new region first and then has to connect again, hence the second wait
  // for a connection.
  await expect.poll(() => service.regionId).toBe(second?.regionId)
  await established()
  await expect.element(region(second?.regionName)).toBeVisible()

  await service.stop()

  // Keeps the next start from finishing, so that the choice falls into the time when the service
  // is still starting.
  await owner('setFault', 'hangs')
  void openAccRunningScreen(home, { game, regionId: second?.regionId })
  await choose(second?.regionName, third?.regionName)
  await expect.poll(() => warning.mock.calls).toEqual([['VPN正在启动']])
  await expect.element(region(second?.regionName)).toBeVisible()
  const stored = home.container.notifier(gameDefaultRegion({ appid: String(game.appid) }))
  // The refused move still counts as the player's wish: the screen stays on the second region, but
  // the third is stored as the default for this game.
  await expect.poll(() => stored.state.value?.regionId).toBe(third?.regionId)
})
