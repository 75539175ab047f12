/*
 * Answers a login or payment in two steps. The call itself says only whether the package is
 * installed, and if it is, the owner's decision follows as an event to the handle that listened
 * last. Other requests end with the first step.
 */
import { randomUUID } from 'node:crypto'
import type { WeChatChannel } from '#app/platform/contract/channels.ts'
import type { Permission } from '#device/Owner.ts'
import type { ServiceFactory } from '#device/Phone.ts'

const packageName = 'com.tencent.mm'
const cancelled = -2

/** Writes down what reaches WeChat, where the owner agrees to a login or payment, or doesn't. */
export const weChat: ServiceFactory<'wechat'> = (phone, session) => {
  let responses: Parameters<WeChatChannel['listen']>[0] | undefined

  const isInstalled = () => phone.owner.apps.includes(packageName)
  const take = (what: string, details: object) => {
    // Recorded even if the package isn't installed, so the record holds vain attempts too.
    phone.record(`wechat.${what}`, details)
    return isInstalled()
  }
  /** The answer comes once the owner is back in the application. */
  const decide = (permission: Permission, tell: (errorCode: number) => void) => {
    // Put off to a later turn, so that the call returns before its result. The owner is asked only
    // then, and what is allowed at that moment counts.
    setImmediate(() => tell(phone.owner.ask(permission) === 'granted' ? 0 : cancelled))
  }

  return {
    isInstalled,
    register: (ids) => take('register', ids),
    // The record holds the thumbnail's length in place of its bytes.
    shareWebPage: (page, thumbnail) =>
      take('shareWebPage', { ...page, thumbnailBytes: thumbnail?.length }),
    shareImage: (image, thumbnail) =>
      take('shareImage', { ...image, thumbnailBytes: thumbnail?.length }),
    launchMiniProgram: (program) => take('launchMiniProgram', program),

    listen(handle) {
      responses = handle
      session.onClose(handle, () => {
        // Closing an older handle leaves a newer listener in place.
        if (responses === handle) responses = undefined
      })
    },

    authorize(request) {
      const taken = take('authorize', request)
      if (taken) {
        decide('weChatLogin', (errorCode) => {
          const code = errorCode === 0 ? randomUUID() : null
          // Looked up now and not at the request: the listener may have changed, and without one
          // the result is dropped.
          if (responses) session.tell(responses, 'authorized', errorCode, code)
        })
      }
      return taken
    },

    pay(order) {
      const taken = take('pay', order)
      if (taken) {
        decide('payment', (errorCode) => {
          if (responses) session.tell(responses, 'paid', errorCode)
        })
      }
      return taken
    },
  }
}
