import { expect, test, vi } from 'vitest'
import { decryptJs } from '#app/arch/crypto/decryptJs.ts'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import { platform } from '#app/platform/platform.ts'
import { testPhone } from '#device/testPhone.ts'
import { sealScript } from '#sandbox/encryption.ts'

const script = '\uFEFFalert("领取成功")'

test('opens a script, on a phone that can’t help too', async () => {
  using _phone = testPhone()
  const log = initTestLogger()
  const bundle = sealScript(script)
  expect(await decryptJs({ ...bundle, p2: bundle.p2.toUpperCase() })).toBe(script)
  expect(log).toEqual([])

  const { platform_tools_plugin: tools } = platform
  vi.spyOn(tools, 'desDecrypt').mockRejectedValueOnce(new Error('missing'))
  expect(await decryptJs(bundle)).toBe(script)
  expect(log).toMatchObject([{ level: 'e', error: 'Error: missing' }])
})

test('refuses a script that isn’t what was sealed', async () => {
  using _phone = testPhone()
  initTestLogger()
  const bundle = sealScript(script)
  const { p2 } = sealScript('alert("别的")')
  await expect(decryptJs({ ...bundle, p2 })).rejects.toThrow('The md5 of jsData')
  await expect(decryptJs({ ...bundle, p3: sealScript(script).p3 })).rejects.toThrow()
  await expect(decryptJs({})).rejects.toThrow()
  vi.spyOn(platform.platform_tools_plugin, 'desDecrypt').mockResolvedValueOnce(null)
  await expect(decryptJs(bundle)).rejects.toThrow('Failed to decrypt jsData')
})
