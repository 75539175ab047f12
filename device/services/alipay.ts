import type { ServiceFactory } from '#device/Phone.ts'

/** The owner pays or turns back; no money moves. */
export const alipay: ServiceFactory<'alipay_sdk'> = (phone) => ({
  pay(order) {
    phone.record('alipay_sdk.pay', order)
    const isPaid = phone.owner.ask('payment') === 'granted'
    return { resultStatus: isPaid ? '9000' : '6001', result: '', memo: '' }
  },
})
