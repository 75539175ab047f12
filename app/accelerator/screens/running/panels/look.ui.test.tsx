/*
 * Takes pictures of the running screen while its opening animations play, while the panel slides
 * up and once it has come to rest. It waits for a connection, holds the animations at chosen times
 * for the first pictures, then lets them go on and runs axe over the page.
 */
import axe from 'axe-core'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { accPreferences } from '#app/accelerator/engine/state/accPreferences.ts'
import { VpnService } from '#app/accelerator/engine/vpn/VpnService.ts'
import { openAccRunningScreen } from '#app/accelerator/screens/running/openAccRunningScreen.ts'
import { showTestAccelerator } from '#app/accelerator/screens/showTestAccelerator.tsx'

const service = VpnService.instance
const wait = (t: number) => new Promise((r) => setTimeout(r, t))

test('looks', async () => {
  await page.viewport(360, 800)
  const app = await showTestAccelerator(<main>首页</main>)
  accPreferences.preventKilledNoMoreTips.value = true
  accPreferences.defaultEnableTranslationBall.value = false
  accPreferences.launchAppBeforeAcc.value = false
  const shot = (name: string) => page.screenshot({ path: `../../../../../out/panels/f-${name}.png` })
  const game = app.games[8]
  void openAccRunningScreen(app.page, { game })
  // Polls every millisecond, as does the next line, so that the animations are caught before they
  // are over.
  await expect.poll(() => service.connected, { interval: 1, timeout: 8000 }).toBe(true)
  await expect.poll(() => document.getAnimations().length, { interval: 1 }).toBeGreaterThan(3)
  const all = document.getAnimations()
  // A screenshot takes an unknown time. Paused animations stand still for it, and setting
  // currentTime puts them all at the same moment.
  for (const a of all) a.pause()
  for (const t of [60, 200, 300, 420]) {
    for (const a of all) a.currentTime = t
    await shot(`${t}`)
  }
  for (const a of all) a.play()
  await wait(3000)
  const { violations } = await axe.run(document.body, { rules: { 'color-contrast': { enabled: false } } })
  // The findings are printed and don't decide whether the test passes.
  console.log(violations.map(({ id, nodes }) => [id, ...nodes.map(({ html }) => html)]))
  await page.getByRole('button', { name: '可视化检测' }).click()
  // A slide lasts 300 ms, so this aims at a picture from the middle of it.
  await wait(80)
  await shot('slide')
  await wait(9000)
  await shot('steady')
  await service.stop()
}, 40000)
