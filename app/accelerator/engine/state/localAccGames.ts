/*
 * Finds out which of the installed apps are games that can be accelerated, and keeps the outcome
 * in one cache file. A signed-in user gets the stored games first while a search runs behind them;
 * with none stored, the build waits for the search. The search sends the names of the installed
 * packages, joined by commas, and turns its failures into an empty list.
 */
import { getLocalGameList } from '#app/accelerator/engine/data/accRepository.ts'
import { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import {
  type AccGameItemContent,
  toAccGameItemContents,
} from '#app/accelerator/engine/state/AccGameItemContent.ts'
import { getUserInstalledApks } from '#app/accelerator/engine/vpn/installedApps.ts'
import { unwrap } from '#app/arch/Either.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { logger } from '#app/arch/logger.ts'
import { AsyncNotifier } from '#app/arch/providers/AsyncNotifier.ts'
import { provider } from '#app/arch/providers/provider.ts'
import { FormatException, readJson } from '#app/arch/records/readJson.ts'
import { platform } from '#app/platform/platform.ts'
import { brimloUserInfoController } from '#app/services/auth/brimloUserInfoController.ts'

type Games = readonly AccGameItemContent[]

class LocalAccGames extends AsyncNotifier<Games> {
  protected async build(): Promise<Games> {
    // Reduced to a boolean, so a changed name or avatar makes no difference to this list.
    const isSignedIn = this.watch(brimloUserInfoController(), (user) => user !== undefined)
    if (!isSignedIn) return []
    const known = await this.#toContents(await readKnownGames())
    // A missing, damaged or empty file all arrive here as an empty list.
    if (known.length === 0) return this.#find()
    void this.#refreshBehind()
    return known
  }

  async #refreshBehind(): Promise<void> {
    const games = await this.#find()
    // An empty list may also mean that the request failed, so it must not replace the known games.
    // The sign-in is asked about again because the user may have left during the search.
    if (games.length > 0 && IBrimloAuthService.get.hasLoggedIn) this.update(() => games)
  }

  async #find(): Promise<Games> {
    return this.#toContents(await findGames())
  }

  #toContents(games: readonly AccGameItem[]): Promise<Games> {
    return toAccGameItemContents(games, this.container)
  }
}

/** Installed games that can be accelerated: those known from last time, soon those of now. */
export const localAccGames = provider('localAccGames', LocalAccGames)

/** None when the provider names none or can't be asked; then what is known stays known. */
async function findGames(): Promise<readonly AccGameItem[]> {
  try {
    const packages = await getUserInstalledApks()
    // An empty answer and one without a list both end as [].
    const { list = [] } = unwrap(await getLocalGameList(packages.join(','))) ?? {}
    // An empty list never overwrites the file. keepGames logs its own errors, so the games found
    // are returned even when they can't be stored.
    if (list.length > 0) await keepGames(list)
    return list
  } catch (error) {
    logger.e('从网络刷新失败', error)
    return []
  }
}

async function keepGames(games: readonly AccGameItem[]): Promise<void> {
  try {
    await platform.files.writeText(await cachePath(), JSON.stringify(games))
  } catch (error) {
    logger.e('保存缓存到磁盘失败', error)
  }
}

async function readKnownGames(): Promise<readonly AccGameItem[]> {
  try {
    const path = await cachePath()
    if (!(await platform.files.stat(path))) return []
    const games = readJson(await platform.files.readText(path))
    return Array.isArray(games) ? games.map((game) => AccGameItem.fromJson(game)) : []
  } catch (error) {
    // The distinction only chooses the log message: text that is no valid JSON or record, or a
    // file that couldn't be read.
    const isDamaged = error instanceof FormatException
    logger.e(isDamaged ? '解析磁盘缓存失败' : '从磁盘加载缓存失败', error)
    return []
  }
}

async function cachePath(): Promise<string> {
  return `${(await platform.files.folders()).cache}/local_acc_games_cache`
}
