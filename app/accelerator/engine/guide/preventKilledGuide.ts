import { logger } from '#app/arch/logger.ts'
import { notBlankStr } from '#app/arch/texts.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { toastError } from '#app/http/toastError.ts'
import type { DeviceInfo } from '#app/platform/contract/phone.ts'
import { platform } from '#app/platform/platform.ts'
import { hosts } from '#app/platform/surroundings.ts'
import { openWebViewPage } from '#app/protocol/openWebViewPage.ts'

/** Words by which a maker's system is known, and the help page that fits it. */
const guides: readonly [words: RegExp, page: string][] = [
  [/huawei|honor|emui/, 'detail/page/?seq_id=13'],
  [/xiaomi|redmi|miui/, 'detail/page/?seq_id=14'],
  [/vivo/, 'detail/page/?seq_id=15'],
]

/** The page that shows how this phone lets the accelerator run in the background. */
export function resolvePreventKilledGuideUrl({
  brand,
  manufacturer,
  display,
}: Partial<DeviceInfo>): string {
  const words = [brand, manufacturer, display].filter(notBlankStr).join(' ').toLowerCase()
  const [, page] = guides.find(([maker]) => maker.test(words)) ?? []
  return `${hosts().production.api}/proxy/mobile/faq/${page ?? 'list/page/?group_id=7'}`
}

/** Never fails: the user is told. */
export async function openPreventKilledGuide(context: ViewContext): Promise<void> {
  try {
    const url = resolvePreventKilledGuideUrl(await platform.info.device())
    await openWebViewPage(context, url, { title: '加速后台防中断' })
  } catch (error) {
    logger.e('The background guide was not opened', error)
    toastError(error)
  }
}
