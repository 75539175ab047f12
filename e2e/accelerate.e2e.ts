/*
 * Plays through the application in a browser, with a phone behind it that the tests can steer and
 * question. Each test starts its own application, acts on the page by the names that a user would
 * see, and checks the outcome on the page or on the phone. The steps of a test build on each
 * other, so their order matters. Pictures are taken on the way but compared with nothing here.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { games } from '#sandbox/content/games.ts'
import { startApplication } from './startApplication.ts'

/** Takes pictures on a small and on a large phone, light and dark. */
async function pictures(page: Page, name: string): Promise<void> {
  // Also leaves the page as the last round set it, 412 wide and dark, and the steps after it go on
  // from there.
  for (const [width, height] of [
    [360, 800],
    [412, 915],
  ] as const) {
    await page.setViewportSize({ width, height })
    for (const colorScheme of ['light', 'dark'] as const) {
      await page.emulateMedia({ colorScheme })
      // The running screen never stands still, so there is no end to wait for.
      await page.waitForTimeout(500)
      // `home` gives four files, from `home-360-light.png` to `home-412-dark.png`.
      await page.screenshot({ path: `out/e2e/${name}-${width}-${colorScheme}.png` })
    }
  }
}

/** The first one's players need translations. */
const [game, simpleGame] = games
const [, otherRegion] = game?.regions ?? []

/**
 * Pages and locators both have this method, so the helpers can search a whole page or just one
 * section or dialog.
 */
type Place = Pick<Page, 'getByRole'>
const button = (place: Place, name: string | RegExp) => place.getByRole('button', { name })
/**
 * Playwright refuses to click when several elements match, hence `first`.
 */
const tap = (place: Place, name: string | RegExp) => button(place, name).first().click()
const accelerate = (place: Place, played = game) => tap(place, new RegExp(`^加速${played?.name}`))
/** The tunnel is up, and the clock runs. */
const connected = (page: Page) =>
  page
    .getByText(/^00:0\d:\d[1-9]$/)
    .first()
    .waitFor()

// Goes the whole way of a new player: the policies, a search, a start that is refused without a
// login, the same start with one, a change of region, the bubble and the stop.
test('a player finds a game, signs in and plays it', async () => {
  await using application = await startApplication({ agree: false, signedOut: true })
  const { page, started } = application
  const { phone, sandbox } = started
  phone.owner.install(String(game?.packageName))

  // A plain string would also match inside a longer name, such as 不同意; the anchors ask for the
  // whole name.
  await tap(page, /^同意$/)
  await page.getByRole('listitem').first().waitFor()
  await pictures(page, 'home')
  await page.getByRole('link', { name: '搜索游戏' }).click()
  await page.getByRole('searchbox').fill(String(game?.name))
  await page.keyboard.press('Enter')
  // Looks just in the section with the search box, since the same game may have a button elsewhere
  // on the page.
  await accelerate(page.locator('section', { has: page.getByRole('searchbox') }))
  await page.getByText('请先登录').waitFor()
  await pictures(page, 'search')

  // The login changes on the phone, behind the page's back; the reload lets the application start
  // with it.
  phone.owner.setLogin(sandbox?.login ?? null)
  await page.reload()
  await accelerate(page)
  await page.getByText('使用悬浮翻译球需要获取当前应用信息').waitFor()
  expect(phone.owner.permission('vpn')).toBe('granted')
  await pictures(page, 'running-ball')
  await tap(page, '取消')
  await page.getByText('不再提醒').click()
  await pictures(page, 'running-guide')
  await tap(page, '跳过')
  // The clock's last digit must not be zero: 00:00:00 doesn't pass, 00:00:01 does, and 00:00:10
  // does a second later.
  await connected(page)
  // Waits for a picture named by a whole number above zero; a name of 0 or without digits doesn't
  // count.
  await page
    .getByRole('img', { name: /^[1-9]\d*$/ })
    .first()
    .waitFor()
  await pictures(page, 'running')
  await tap(page, '可视化检测')
  await pictures(page, 'running-chart')

  await tap(page, /^加速区域/)
  await pictures(page, 'running-regions')
  await page.getByRole('option', { name: otherRegion?.name }).click()
  // The button carries the region's name, so it shows that the choice has arrived before the clock
  // is looked at again.
  await button(page, `加速区域：${otherRegion?.name}`).waitFor()
  await connected(page)

  await tap(page, '收起')
  await page.getByRole('link', { name: '搜索游戏' }).click()
  await tap(page, '加速悬浮球')
  await pictures(page, 'bubble')
  await tap(page, '打开加速页面')
  // The bubble, which goes, has a button of the same name.
  await button(page, '收起').waitFor()
  await tap(page, /^停止加速$/)
  await pictures(page, 'running-stop')
  await tap(page, '确定')
  // The tunnel ends some time after the tap, so the phone is asked until it agrees.
  await expect.poll(() => phone.vpn.isRunning).toBe(false)
  // Playwright clicks only what nothing covers, so a dialog or screen left over the search would
  // fail here.
  await page.getByRole('searchbox').click()
})

test('an acceleration outlives the application, and a start that fails leaves nothing', async () => {
  await using application = await startApplication()
  const { page, started } = application
  const { phone } = started
  phone.owner.install(String(simpleGame?.packageName))
  await tap(page, '本地加速')
  const installed = page.getByRole('dialog', { name: '本地加速' })
  await installed.getByRole('listitem').first().waitFor()
  await pictures(page, 'local-games')
  // Dark all through, also over a light page.
  await page.emulateMedia({ colorScheme: 'light' })
  const label = button(installed, /^加速/).first()
  // `pictures` left the page dark; without the switch back to light this colour would prove
  // nothing.
  expect(await label.evaluate((it) => getComputedStyle(it).color)).toBe('rgb(17, 17, 17)')
  await tap(installed, '返回')

  await accelerate(page, simpleGame)
  await tap(page, '跳过')
  await connected(page)
  // Stands for the application's restart. Nothing starts the game again, so the bubble can only
  // come from the acceleration that went on.
  await page.reload()
  await button(page, '加速悬浮球').waitFor()
  await pictures(page, 'home-accelerated')
  await tap(page, '加速悬浮球')
  await pictures(page, 'bubble-home')
  await tap(page, '停止加速')
  await tap(page, '确定')
  await expect.poll(() => phone.vpn.isRunning).toBe(false)

  // Holds the start in its middle, long enough for a picture of it. The phone then stops the
  // tunnel, and the page has to tell of that by itself.
  phone.vpn.fault = 'hangs'
  await accelerate(page, simpleGame)
  await page.getByText('正在配置最优加速路线').waitFor()
  await pictures(page, 'running-start')
  await phone.vpn.stop()
  await page.getByText('加速服务已断开').waitFor()
  await pictures(page, 'running-failed')
  await page.getByRole('link', { name: '搜索游戏' }).click()
})

test('a link opens the acceleration of its game, from a cold start too', async () => {
  await using application = await startApplication()
  const { page, started } = application
  const { phone } = started
  phone.owner.install(String(simpleGame?.packageName))
  const message = {
    protocol_type: 'OpenAcc',
    app_id: simpleGame?.id,
    from_scheme: 'https://a.test/',
  }
  // The message is JSON, whose quotes and braces have to be encoded to stand in a link.
  const link = `brimloacc://${encodeURIComponent(JSON.stringify(message))}`
  await page.getByRole('listitem').first().waitFor()

  // First the link meets a running application. Then it is opened while the browser shows an empty
  // page, and the application that loads afterwards must still act on it.
  for (const open of [
    () => phone.owner.openLink(link),
    async () => {
      await page.goto('about:blank')
      phone.owner.openLink(link)
      await page.goto(started.url)
    },
  ]) {
    await open()
    await tap(page, '跳过')
    await connected(page)
    // The link comes back to where it was opened, in place of the game.
    const launches = phone.acts.filter(({ what }) => what.startsWith('launcher.'))
    // Exactly one act of the launcher: a second one would mean that the game was launched as well.
    expect(launches.map(({ what }) => what)).toEqual(['launcher.open'])
    // Emptied in place, so that the next round counts its own acts alone.
    phone.acts.length = 0
    await tap(page, /^停止加速$/)
    await tap(page, '确定')
    await expect.poll(() => phone.vpn.isRunning).toBe(false)
  }
})
