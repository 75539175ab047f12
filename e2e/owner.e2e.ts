/*
 * Tests what passes between the application, the owner's panel in a second window, and the phone
 * that both belong to. Each test starts an application of its own, which `await using` closes even
 * when an expectation fails. What is done in one window reaches the others with a delay, so most
 * checks wait or poll.
 */
import { execFile } from 'node:child_process'
import { promisify } from 'node:util'
import { expect, test } from 'vitest'
import { games } from '#sandbox/content/games.ts'
import { startApplication } from './startApplication.ts'

test('the owner’s panel cuts the network and brings it back', async () => {
  await using application = await startApplication()
  const { page, started } = application
  await page.getByRole('listitem').first().waitFor()
  const panel = await application.open(started.panelUrl)

  await panel.getByLabel('断开').check()
  // The games are already on the page; only loading it anew makes it ask for them without a
  // network.
  await page.reload()
  await page.getByRole('alert').waitFor()
  await application.picture('start-offline')

  await panel.getByLabel('Wi-Fi').check()
  await page.getByRole('button', { name: '点击刷新' }).click()
  await page.getByRole('listitem').first().waitFor()

  await panel.getByLabel('相机').uncheck()
  // The click returns before the phone has necessarily heard of it, hence the polling.
  await expect.poll(() => started.phone.owner.ask('camera')).toBe('denied')
  await panel.getByLabel('应用包名').fill('com.example.game')
  await panel.getByRole('button', { name: '安装' }).click()
  await panel.getByText('com.example.game').waitFor()
  expect(started.phone.owner.apps).toContain('com.example.game')
})

test('the owner’s panel taps the notification of an acceleration, and lets its worker fail', async () => {
  await using application = await startApplication()
  const { owner, vpn } = application.started.phone
  const panel = await application.open(application.started.panelUrl)
  // It would take the acceleration for its own, and hear the tap.
  await application.page.close()
  await panel.getByText('没有加速').waitFor()
  owner.ask('vpn')
  // The payload is what the tap below has to bring back unchanged.
  await vpn.start('正在加速', '深海', 'payload')
  await panel.getByRole('button', { name: '点按' }).click()
  await expect.poll(() => owner.take('accelerationTap')).toBe('payload')
  await panel.getByLabel('崩溃').check()
  await expect.poll(() => vpn.fault).toBe('dies')
})

test('a second start hands its link to the application that runs', async () => {
  await using application = await startApplication()
  const { phone } = application.started
  const links: string[] = []
  // Listens before the second start, so that its link can't arrive unheard.
  phone.owner.on('link', (link) => links.push(link))
  // As it was written: a URL class would change the letters of the host.
  const link = 'brimloacc://%7B%22Protocol_Type%22:%22openAcc%22%7D'
  // The same data folder as the running application's, which is how the second start comes upon
  // that one.
  const args = ['start', '--', '--headless', '--data', phone.data, link]
  // Rejects if the command exits with an error, so the second start also has to end by itself, and
  // well.
  await promisify(execFile)('npm', args)
  expect(links).toEqual([link])
})

test('a tap on the notification of an acceleration starts the application where it shows', async () => {
  await using application = await startApplication()
  const { page, started } = application
  const { owner } = started.phone
  // Its players need no translation, about which they would be asked.
  const [, game] = games
  owner.install(String(game?.packageName))
  const tap = (name: string | RegExp) => page.getByRole('button', { name }).first().click()
  // The name of the button only begins like this, so an exact text wouldn't do.
  await tap(new RegExp(`^加速${game?.name}`))
  await tap('跳过')
  // Takes the application off the screen, so that no page of it is there when the tap comes. The
  // address opened afterwards has to find out about the tap by itself.
  await page.goto('about:blank')
  owner.tap(Number(owner.notifications[0]?.id))
  await page.goto(started.url)
  // The acceleration's screen is open straight away; once it is folded, the button that leads back
  // to it has to be there.
  await tap('收起')
  await tap(`正在加速${game?.name}`)
  await page.getByRole('button', { name: '停止加速' }).waitFor()
})
