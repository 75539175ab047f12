/*
 * Takes pictures of the running screen in three states: held in its start, connected, and with the
 * list of regions open. One game goes through two starts, the first made to hang and stopped
 * again, the second left to connect.
 */
import { afterEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { accPreferences } from '#app/accelerator/engine/state/accPreferences.ts'
import { VpnService } from '#app/accelerator/engine/vpn/VpnService.ts'
import { openAccRunningScreen } from '#app/accelerator/screens/running/openAccRunningScreen.ts'
import { showTestAccelerator } from '#app/accelerator/screens/showTestAccelerator.tsx'

const service = VpnService.instance
afterEach(async () => {
  // The test ends with the acceleration still running, so it is stopped here.
  if (service.started) await service.stop()
})
const wait = (t: number) => new Promise((r) => setTimeout(r, t))
const shot = (name: string) => page.screenshot({ path: `../../../../out/running/${name}.png` })

test('looks', async () => {
  await page.viewport(412, 915)
  const app = await showTestAccelerator(<main>首页</main>)
  accPreferences.preventKilledNoMoreTips.value = true
  accPreferences.defaultEnableTranslationBall.value = false
  accPreferences.launchAppBeforeAcc.value = false
  const [, game] = app.games
  // A start that hangs stays in its first state for as long as the picture needs.
  await app.owner('setFault', 'hangs')
  void openAccRunningScreen(app.page, { game })
  await wait(1500)
  await shot('starting')
  await service.stop()
  await wait(500)
  // Has to be lifted before the second start, or that one would not connect either.
  await app.owner('setFault', null)
  void openAccRunningScreen(app.page, { game })
  await expect.poll(() => service.connected, { timeout: 8000 }).toBe(true)
  await wait(3500)
  await shot('connected')
  // The name matches in part, whichever region follows it, and force clicks without waiting for
  // the button to be ready.
  await page.getByRole('button', { name: '加速区域' }).click({ force: true })
  await wait(800)
  await shot('regions')
}, 30000)
