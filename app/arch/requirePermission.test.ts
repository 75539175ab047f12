/*
 * On a test phone, photos are granted without further setup, while a refused camera makes the call
 * reject with its Chinese name.
 */
import { expect, test } from 'vitest'
import { requirePermission } from '#app/arch/requirePermission.ts'
import { testPhone } from '#device/testPhone.ts'

test('a refused permission is asked for in words', async () => {
  using phone = testPhone()
  await requirePermission('photos')
  phone.owner.allow('camera', false)
  await expect(requirePermission('camera')).rejects.toThrow('请授予相机权限')
})
