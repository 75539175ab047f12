/*
 * Browser tests that open the running screen through openAccRunningScreen and watch the
 * translation ball from two sides: the switch on the page, and the owner's view, which lists the
 * acts so far and what is being translated. Both tests build on start(), which prepares the
 * accelerator and hands back helpers that can be polled. They share the one VpnService instance,
 * so it must be stopped between them.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { accPreferences } from '#app/accelerator/engine/state/accPreferences.ts'
import { VpnService } from '#app/accelerator/engine/vpn/VpnService.ts'
import { openAccRunningScreen } from '#app/accelerator/screens/running/openAccRunningScreen.ts'
import { showTestAccelerator } from '#app/accelerator/screens/showTestAccelerator.tsx'
import { AppEvent, triggerAppEvent } from '#app/arch/AppEvent.ts'
import { platform } from '#app/platform/platform.ts'
import { toast } from '#app/ui/overlay/toast.tsx'
import type { OwnerView } from '#device/panel/OwnerPanel.ts'

const service = VpnService.instance

afterEach(async () => {
  // The second test ends with an acceleration still running; the next one would open on that
  // instead of starting its own.
  if (service.started) await service.stop()
})

/** Accelerates a game whose players need translations. */
async function start() {
  const { page: home, games, owner } = await showTestAccelerator(<main />)
  accPreferences.preventKilledNoMoreTips.value = true
  // Replaces the toast, so that its text can be read from the recorded calls.
  const warning = vi.spyOn(toast, 'warning').mockResolvedValue()
  const game = games.find(({ supportTranslateLanguage }) => supportTranslateLanguage)
  await platform.translation_ball_plugin.startUsageAccessSetting()
  // Not awaited: the promise settles only when the screen closes, and a test that waited here
  // would hang.
  const open = () => void openAccRunningScreen(home, { game })
  const view = () => owner('view') as Promise<OwnerView>
  const acts = async () => (await view()).acts.map(({ what }) => what)
  const translated = async () => (await view()).translated
  return { open, game, owner, warning, acts, translated }
}

const ball = () => page.getByRole('switch', { name: '翻译球' })
const answer = (name: string) => page.getByRole('button', { name }).click()

test('the ball comes before the game, and its switch follows it', async () => {
  const { open, game, acts, translated } = await start()
  open()
  await answer('确认')
  await expect.poll(translated).toEqual(game?.accApks)
  await expect.poll(acts).toContain('launcher.openPackage')
  await expect.element(ball()).toBeChecked()

  // Stopped on the platform's side, not by the switch, which has to catch up once the app resumes.
  await platform.translation_ball_plugin.stop()
  await triggerAppEvent(AppEvent.appResumed)
  await expect.element(ball()).not.toBeChecked()
  await ball().click()
  await expect.poll(translated).toEqual(game?.accApks)
  await service.stop()
  await expect.poll(translated).toEqual([])
})

test('a player who wants no ball has their game at once', async () => {
  const { open, acts, warning, translated } = await start()
  open()
  await expect.element(page.getByText('使用悬浮翻译球需要开启悬浮窗权限')).toBeVisible()
  // Read once instead of polled, since the question is still unanswered and the game must not have
  // opened yet.
  expect(await acts()).not.toContain('launcher.openPackage')
  await answer('取消')
  await expect.element(ball()).not.toBeChecked()
  expect(warning.mock.calls).toEqual([['需要开启悬浮翻译球相关权限才能使用该功能']])
  await expect.poll(acts).toContain('launcher.openPackage')
  await page.getByRole('button', { name: '收起' }).click()
  await expect.element(ball()).not.toBeInTheDocument()
  // Closing the screen left the service running, so this shows the same acceleration again, and
  // the refusal still holds.
  open()
  await expect.element(ball()).not.toBeChecked()
  await service.stop()

  accPreferences.defaultEnableTranslationBall.value = false
  open()
  await expect.poll(() => service.connected, { timeout: 8000 }).toBe(true)
  await expect.element(ball()).not.toBeChecked()
  expect(await translated()).toEqual([])
})
