/*
 * Runs protocol messages from their JSON text to the acts that a test phone records, so parsing,
 * registration and the runners are tested together. Mini programs have their own test, because
 * their outcome changes once WeChat is installed.
 */
import { expect, test } from 'vitest'
import { platform } from '#app/platform/platform.ts'
import { getProtocolHandleByStr } from '#app/protocol/protocolService.ts'
import { registerServiceRunners } from '#app/services/runners/registerServiceRunners.ts'
import { startTestServices } from '#app/services/startTestServices.ts'
import { testPhone } from '#device/testPhone.ts'

const page = 'https://a.test/'
const external = (url: string) => ({ what: 'launcher.open', details: { url, how: 'external' } })
const vibration = (...pattern: number[]) => ({ what: 'touch.vibrate', details: pattern })

test.each([
  ['openSystemBrowser', { url: page }, true, [external(page)]],
  ['openSystemBrowser', { url: ' ' }, false, []],
  ['openScheme', { scheme: 'game://x', scheme_url: page }, true, [external(page)]],
  ['openScheme', { scheme: page, scheme_url: 'https://b.test/' }, true, [external(page)]],
  ['openScheme', {}, false, []],
  [
    'openAppURL',
    { deep_link: 'https://b.test/', url: page },
    true,
    [
      { what: 'launcher.open', details: { url: 'https://b.test/', how: 'nonBrowser' } },
      external(page),
    ],
  ],
  ['openAppURL', { deep_link: 'game://x' }, false, []],
  ['openAppPushSetting', {}, undefined, [{ what: 'notifications.openSettings', details: null }]],
  ['vibrate', {}, undefined, [vibration(0, 40)]],
  ['vibrate', { type: 2.7, delay: 0.5 }, undefined, [vibration(0, 60)]],
  ['vibrate', { type: 3 }, undefined, [vibration(0, 15, 20, 15, 20, 15)]],
  ['vibrate', { type: -1 }, undefined, []],
])('%s %o', async (type, fields, result, acts) => {
  // Every row gets its own phone, so its acts hold nothing from the row before.
  using phone = testPhone()
  await startTestServices()
  registerServiceRunners()
  const message = JSON.stringify({ protocol_type: type, ...fields })
  expect(await getProtocolHandleByStr(message).run()).toBe(result)
  expect(phone.acts).toEqual(acts)
})

test('mini programs open in WeChat', async () => {
  using phone = testPhone()
  await startTestServices()
  registerServiceRunners()
  const open = (fields: object) => {
    const message = { protocol_type: 'openWXMiniProgram', ...fields }
    return getProtocolHandleByStr(JSON.stringify(message)).run()
  }
  // The name is checked before WeChat is, so this error comes first although WeChat is missing
  // too.
  await expect(open({})).rejects.toThrow('微信小程序 userName 不能为空')
  await expect(open({ userName: 'gh_1' })).rejects.toThrow('请先安装微信')
  phone.owner.install('com.tencent.mm')
  await open({ userName: 'gh_1' })
  // The two refused calls left no act. The third registers the application before it launches the
  // program, and the absent path arrives as null.
  expect(phone.acts).toEqual([
    {
      what: 'wechat.register',
      details: {
        appId: expect.stringMatching(/^wx[\da-f]{16}$/),
        universalLink: 'https://web.brimlo.test/proxy/openapp/',
      },
    },
    { what: 'wechat.launchMiniProgram', details: { username: 'gh_1', path: null } },
  ])
  expect(await platform.wechat.isInstalled()).toBe(true)
})
