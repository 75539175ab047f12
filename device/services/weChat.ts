import type { Service } from '#app/platform/Contract.ts'
import type { WeChatChannel } from '#app/platform/contract/channels.ts'
import type { Phone } from '#device/Phone.ts'

const packageName = 'com.tencent.mm'

/** Writes down what reaches WeChat. Nobody can sign in or pay with it here. */
export function weChat(phone: Phone): Partial<Service<WeChatChannel>> {
  const isInstalled = () => phone.owner.apps.includes(packageName)
  const take = (what: string, details: object) => {
    phone.record(`wechat.${what}`, details)
    return isInstalled()
  }

  return {
    isInstalled,
    register: (ids) => take('register', ids),
    shareWebPage: (page, thumbnail) =>
      take('shareWebPage', { ...page, thumbnailBytes: thumbnail?.length }),
    shareImage: (image, thumbnail) =>
      take('shareImage', { ...image, thumbnailBytes: thumbnail?.length }),
    launchMiniProgram: (program) => take('launchMiniProgram', program),
  }
}
