import { notBlankStr } from '#app/arch/texts.ts'
import { platform } from '#app/platform/platform.ts'
import type { OpenAppUrlProtocol } from '#app/protocol/messages/OpenAppUrlProtocol.ts'
import type { OpenSchemeProtocol } from '#app/protocol/messages/OpenSchemeProtocol.ts'
import type { OpenWXMiniProgramProtocol } from '#app/protocol/messages/OpenWXMiniProgramProtocol.ts'
import { requireWeChat } from '#app/services/sharing/requireWeChat.ts'

/** Opens a link in the application that takes it, or in the browser. Answers whether it opened. */
export async function openOutside(url: string | undefined): Promise<boolean> {
  return notBlankStr(url) && platform.launcher.open(url, 'external')
}

export async function openScheme({ scheme, schemeUrl }: OpenSchemeProtocol): Promise<boolean> {
  return (await openIfKnown(scheme)) || openOutside(schemeUrl)
}

export async function openAppUrl({ deepLink = '', url }: OpenAppUrlProtocol): Promise<boolean> {
  const opened = /^https?:/i.test(deepLink)
    ? await platform.launcher.open(deepLink, 'nonBrowser')
    : await openIfKnown(deepLink)
  // The page belongs into a window of this application, which has none for pages yet.
  return opened || openOutside(url)
}

export async function openMiniProgram(message: OpenWXMiniProgramProtocol): Promise<void> {
  const { userName: username, path = null } = message
  if (!notBlankStr(username)) throw new Error('微信小程序 userName 不能为空')
  await requireWeChat('请先安装微信')
  await platform.wechat.launchMiniProgram({ username, path })
}

async function openIfKnown(url: string | undefined): Promise<boolean> {
  return notBlankStr(url) && (await platform.launcher.canOpen(url)) && openOutside(url)
}
