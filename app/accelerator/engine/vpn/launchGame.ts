import type { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import {
  getUserInstalledApks,
  getUserInstalledApksFromDisk,
} from '#app/accelerator/engine/vpn/installedApps.ts'
import { logger } from '#app/arch/logger.ts'
import { notBlankStr } from '#app/arch/texts.ts'
import { platform } from '#app/platform/platform.ts'

/** Fails unless the game is on the phone, where that can be known. */
export async function ensureCanStart(game: AccGameItem): Promise<void> {
  if (game.accApks.length === 0) throw new Error('没有可以加速的APP')
  const { androidPackages } = game
  if (!androidPackages?.length) return
  const isThere = (installed: readonly string[]) =>
    androidPackages.some(({ name }) => name !== undefined && installed.includes(name))
  // It may have been installed since the packages were last seen.
  if (isThere(getUserInstalledApksFromDisk()) || isThere(await getUserInstalledApks())) return
  throw new Error('请先安装游戏后加速')
}

export async function canLaunchGame(game: AccGameItem): Promise<boolean> {
  try {
    const link = launchTarget(game)
    if (link) return await platform.launcher.canOpen(link)
    const name = game.androidPackages?.[0]?.name
    return notBlankStr(name) && (await platform.launcher.isInstalled(name))
  } catch (error) {
    logger.e('Error checking if can launch app', error)
    return false
  }
}

export async function launchGame(game: AccGameItem): Promise<void> {
  const link = launchTarget(game)
  const name = game.androidPackages?.[0]?.name
  if (link) await openLink(link)
  else if (notBlankStr(name)) await platform.launcher.openPackage(name)
  else throw new Error('无可用的启动目标')
}

/** Opens a link outside the application. Never fails. */
export async function openLink(link: string): Promise<void> {
  try {
    await platform.launcher.open(link, 'external')
  } catch (error) {
    logger.e('A link was not opened', error)
  }
}

/** Schemes that lead to the phone or the web, never to a game. */
const commonSchemes = new Set(
  'about content data file geo http https intent javascript mailto market sms smsto tel'.split(' '),
)

/** The link by which a game opens, if it has one of its own. */
function launchTarget({ accInfo }: AccGameItem): string | undefined {
  const link = accInfo?.launchProtocol
  const scheme = /^([a-z][a-z\d+.-]*):/i.exec(link ?? '')?.[1]?.toLowerCase()
  return scheme && !commonSchemes.has(scheme) ? link : undefined
}
