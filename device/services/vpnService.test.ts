/*
 * Checks what the phone tells of its applications and login, before and after the owner's consent
 * or the login is withdrawn.
 */
import { expect, test } from 'vitest'
import { platform } from '#app/platform/platform.ts'
import { packageName } from '#device/services/info.ts'
import { testPhone } from '#device/testPhone.ts'

const { vpn_service_plugin: service } = platform

test('the phone names its applications and its login, as far as the owner lets it', async () => {
  using phone = testPhone({ apps: ['com.example.game'], login: { brimlo_id: '7', pkey: 'key' } })
  expect(await service.getUserInstalledApks()).toEqual(['com.example.game'])
  phone.owner.allow('appList', false)
  // A refusal doesn't empty the list: one known package name remains.
  expect(await service.getUserInstalledApks()).toEqual([packageName])

  const login = async () => JSON.parse((await service.getPlatformLoginStatus()) ?? '')
  expect(await login()).toEqual({ brimlo_id: '7', pkey: 'key' })
  await service.clearPlatformLoginStatus()
  // A cleared login still answers as JSON with the same two fields.
  expect(await login()).toEqual({ brimlo_id: '-1', pkey: '' })
})
