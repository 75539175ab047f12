/*
 * Runs two applications in turn on one phone: the id stays, the newness doesn't.
 */
import { expect, test } from 'vitest'
import { platform } from '#app/platform/platform.ts'
import { startApplication, testPhone } from '#device/testPhone.ts'

const { brimlo_security, sm_fraud } = platform

test('a phone keeps its id, and is new only once', async () => {
  using phone = testPhone()
  const askId = () => brimlo_security.getDeviceUniqueId({ user_id: null })
  // An id asked of another channel first must not make the phone count as known.
  await sm_fraud.getDeviceId()
  const id = await askId()
  expect(id).toMatch(/^\w{32}$/)
  expect(await brimlo_security.isNewDevice()).toBe(true)

  startApplication(phone)
  expect([await askId(), await brimlo_security.isNewDevice()]).toEqual([id, false])
})
