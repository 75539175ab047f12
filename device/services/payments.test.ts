/*
 * Pays through both channels, once with the owner's consent and once without.
 */
import { expect, test, vi } from 'vitest'
import { openHandle, platform } from '#app/platform/platform.ts'
import { testPhone } from '#device/testPhone.ts'

test('the owner pays in the other application, or turns back', async () => {
  using phone = testPhone()
  const { alipay_sdk, wechat } = platform
  const paid = vi.fn()
  await wechat.listen(openHandle({ paid, authorized() {} }))
  const order = { orderInfo: 'order=1', loading: true }
  // Not installed yet: the call says so, and no result follows.
  expect(await wechat.pay({ prepayid: '1' })).toBe(false)
  phone.owner.install('com.tencent.mm')
  for (const [allowed, status, errorCode] of [
    [true, '9000', 0],
    [false, '6001', -2],
  ] as const) {
    phone.owner.allow('payment', allowed)
    expect(await alipay_sdk.pay(order)).toMatchObject({ resultStatus: status })
    // True means only that the order was taken. The result comes later through the handle, hence
    // the wait.
    expect(await wechat.pay({ prepayid: '1' })).toBe(true)
    await vi.waitFor(() => expect(paid).toHaveBeenLastCalledWith(errorCode))
  }
  // One result for each order taken, none for the one before the install.
  expect(paid).toHaveBeenCalledTimes(2)
})
