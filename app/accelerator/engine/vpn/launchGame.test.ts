/*
 * Checks which games may start and how they are launched, on a test phone that records its acts.
 * The first test is one sequence: its steps rely on the permission, the installed packages and the
 * stored package list that earlier steps left.
 */
import { expect, test, vi } from 'vitest'
import { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import { getUserInstalledApks } from '#app/accelerator/engine/vpn/installedApps.ts'
import {
  canLaunchGame,
  ensureCanStart,
  launchGame,
} from '#app/accelerator/engine/vpn/launchGame.ts'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import { startTestServices } from '#app/services/startTestServices.ts'
import { BrimloAlert } from '#app/ui/overlay/BrimloAlert.tsx'
import { testPhone } from '#device/testPhone.ts'

const game = AccGameItem.fromJson({ android_packages: [{ name: 'a' }, { name: 'b' }] })

test('a game must be installed, where that can be known', async () => {
  using phone = testPhone()
  await startTestServices()
  const { owner } = phone
  const alert = vi.spyOn(BrimloAlert, 'show').mockResolvedValue(undefined)
  owner.allow('appList', false)
  // The dialog is declined, so the list naming this application alone is taken as it is, and
  // neither 'a' nor 'b' is in it.
  await expect(ensureCanStart(game)).rejects.toThrow('请先安装游戏后加速')
  expect(alert).toHaveBeenCalledOnce()

  alert.mockResolvedValue(true)
  // Agreeing opens the settings and throws before the list is stored.
  await expect(ensureCanStart(game)).rejects.toThrow('前往设置页面，请重新打开本地加速页面')
  expect(phone.acts).toEqual([{ what: 'vpn_service_plugin.toAppDetailsSetting', details: null }])

  owner.allow('appList', true)
  owner.install('b')
  await ensureCanStart(game)
  expect(await getUserInstalledApks()).toEqual(['b'])
  // As they were last seen.
  owner.uninstall('b')
  // 'b' is still in the stored list, so the phone isn't asked and no third dialog comes up.
  await ensureCanStart(game)
  expect(alert).toHaveBeenCalledTimes(2)

  // Without android packages there is nothing to look for, so 'c' needn't be installed.
  await ensureCanStart(AccGameItem.fromJson({ acc_info: { acc_apks: ['c'] } }))
  await expect(ensureCanStart(new AccGameItem())).rejects.toThrow('没有可以加速的APP')
})

// Only a scheme of the game's own opens by link: HTTPS is a common one whatever its case, and
// 'foxfire' lacks the colon.
test.each([
  ['foxfire://play', 'launcher.open'],
  ['HTTPS://foxfire.test', 'launcher.openPackage'],
  ['foxfire', 'launcher.openPackage'],
  [undefined, 'launcher.openPackage'],
])('a game with the link %s is launched by %s', async (launch_protocol, act) => {
  using phone = testPhone({ apps: ['a'] })
  initTestLogger()
  const acc_info = { launch_protocol }
  await launchGame(AccGameItem.fromJson({ ...game.toJson(), acc_info }))
  expect(phone.acts.map(({ what }) => what)).toEqual([act])
  expect(await canLaunchGame(game)).toBe(true)

  const nameless = AccGameItem.fromJson({ android_packages: [{ name: ' ' }, { name: 'a' }] })
  // Just the first package counts; 'a' in second place isn't tried.
  expect(await canLaunchGame(nameless)).toBe(false)
  await expect(launchGame(nameless)).rejects.toThrow('无可用的启动目标')
})
