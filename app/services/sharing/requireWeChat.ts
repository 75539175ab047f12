import { createWebUrl } from '#app/arch/BrimloApi.ts'
import { remember } from '#app/arch/remember.ts'
import { weChatAppId } from '#app/platform/keys.ts'
import { platform } from '#app/platform/platform.ts'

/** Makes sure that WeChat is there and knows this application; fails with `missing` if it isn't. */
export async function requireWeChat(missing: string): Promise<void> {
  if (!(await platform.wechat.isInstalled())) throw new Error(missing)
  await register()
}

const register = remember(() =>
  platform.wechat.register({
    appId: weChatAppId,
    // WeChat comes back to the application through this page.
    universalLink: createWebUrl('/proxy/openapp/').href,
  }),
)
