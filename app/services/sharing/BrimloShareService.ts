import { BrimloCacheManager } from '#app/arch/BrimloCacheManager.ts'
import { notBlankStr } from '#app/arch/texts.ts'
import type { ImageUnion, SharingObject, SharingTarget } from '#app/domain/sharing/SharingObject.ts'
import { platform } from '#app/platform/platform.ts'
import { makeThumbnail } from '#app/services/sharing/makeThumbnail.ts'
import { requireWeChat } from '#app/services/sharing/requireWeChat.ts'
import { saveImageProviderToFile } from '#app/ui/images/saveImageProviderToFile.ts'

/** WeChat's own names for a chat and for the moments. */
const scenes = { wechatSession: 0, wechatTimeline: 1 } as const

export const BrimloShareService = {
  /** Hands something to another application, where the user decides on the rest. */
  async share(object: SharingObject, target: SharingTarget): Promise<void> {
    if (target === 'qqSession' || target === 'qZone') {
      // QQ takes nothing from an application without an account there, and this one has none.
      throw new Error((await platform.qq.isInstalled()) ? 'QQ没有设置appKey或appId' : 'QQ未安装')
    }
    await requireWeChat('Wechat is not installed')
    const scene = scenes[target]
    const taken =
      'url' in object
        ? await platform.wechat.shareWebPage(
            { scene, url: object.url, title: object.title, description: object.description },
            await makeThumbnail(object.thumbnail),
          )
        : await platform.wechat.shareImage(
            { scene, uri: await fileOf(object.image) },
            await makeThumbnail(),
          )
    if (!taken) throw new Error('WeChat refused it')
  },
}

async function fileOf(image: ImageUnion): Promise<string> {
  if ('bytes' in image) return saveImageProviderToFile(image)
  if (!notBlankStr(image.url)) throw new Error('No url found')
  return BrimloCacheManager.getSingleFile(image.url)
}
