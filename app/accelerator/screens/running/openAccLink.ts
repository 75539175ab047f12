/*
 * Turns a link into an open running screen: what follows the scheme is percent-decoded, read as a
 * JSON object and checked, and its app_id is fetched as a game. Foreign links and users who aren't
 * logged in end it silently; later failures are caught and logged.
 */
import { fetchAccGameItem } from '#app/accelerator/engine/vpn/fetchAccelerated.ts'
import { openAccRunningScreen } from '#app/accelerator/screens/running/openAccRunningScreen.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { logger } from '#app/arch/logger.ts'
import { FormatException, isJsonMap, readJson } from '#app/arch/records/readJson.ts'
import { notBlankStr } from '#app/arch/texts.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'

const scheme = 'brimloacc://'

/** Accelerates the game that a link of the accelerator names. Others are nobody's business here. */
export async function handleDeeplink(context: ViewContext, link: string): Promise<void> {
  if (!link.toLowerCase().startsWith(scheme) || !IBrimloAuthService.get.hasLoggedIn) return
  try {
    const message = readJson(decodeURIComponent(link.slice(scheme.length)))
    if (!isJsonMap(message)) throw new FormatException('The link holds no JSON object')
    const { protocol_type, app_id, from_scheme } = message
    if (String(protocol_type).toLowerCase() !== 'openacc') {
      throw new Error(`不支持的协议类型: ${protocol_type}`)
    }
    // A number will do as well: 42 becomes '42'.
    const id = String(app_id ?? '')
    if (!notBlankStr(id)) throw new Error('缺少 app_id 参数')
    const game = await fetchAccGameItem(id)
    const schemeToOpen = from_scheme == null ? undefined : String(from_scheme)
    // The view may have gone during the fetch. This waits until the screen closes, so refusals
    // from there are logged too.
    if (context.mounted) await openAccRunningScreen(context, { game, schemeToOpen })
  } catch (error) {
    logger.e('A link was not opened', error)
  }
}
