/*
 * Sends both queries through one gate: the keys must be registered and the privacy status agreed
 * to, in either order, and then the owner must consent. A refusal is an ordinary answer with `err`
 * set and `ret` null, not a thrown error.
 */
import { randomUUID } from 'node:crypto'
import type { PhoneNumberAnswer } from '#app/platform/contract/channels.ts'
import type { ServiceFactory } from '#device/Phone.ts'

/** A carrier that vouches for the owner's number, once it knows the application and may be asked. */
export const phoneNumber: ServiceFactory<'com.fly.fvverify.methodChannel'> = ({ owner }) => {
  let isKnown = false
  let mayAsk = false

  const answer = (ret: Record<string, unknown>): PhoneNumberAnswer => {
    // Comes first, so that a call made too early never reaches the owner.
    if (!isKnown || !mayAsk) return { ret: null, err: { code: 6119001, message: '未初始化' } }
    const allowed = owner.ask('phoneNumber') === 'granted'
    return allowed ? { ret, err: null } : { ret: null, err: { code: 6119104, message: '取号失败' } }
  }

  return {
    registerSDK({ appKey, appSecret }) {
      isKnown = appKey !== '' && appSecret !== ''
    },
    uploadPrivacyStatus({ status }) {
      // The last status counts, so consent can also be withdrawn.
      mayAsk = status
    },
    preVerify: () =>
      answer({
        securityPhone: '138****0000',
        uiElement: {
          slogan: '号码认证服务由运营商提供',
          privacyName: '运营商号码认证服务条款',
          privacyUrl: 'https://carrier.example/terms',
        },
      }),
    verify: () => answer({ token: randomUUID(), opToken: randomUUID(), operator: 'CMCC' }),
  }
}
