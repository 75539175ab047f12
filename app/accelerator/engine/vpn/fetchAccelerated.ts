/*
 * Asks the repository for a game's routes or details and opens the answer, so that callers get a
 * record or a rejected promise.
 */
import { getDomainAndRoute, getGameDetailsV2 } from '#app/accelerator/engine/data/accRepository.ts'
import type { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import type { DomainAndRouteResult } from '#app/accelerator/engine/records/DomainAndRouteResult.ts'
import { unwrap } from '#app/arch/Either.ts'

/** What of a game's traffic is to be accelerated in a region. */
export async function fetchDomainAndRoute(
  accId: string | undefined,
  regionId: string | undefined,
): Promise<DomainAndRouteResult> {
  const routes = unwrap(await getDomainAndRoute(accId, regionId))
  // An opened answer can still hold nothing; that fails here, so callers needn't check for
  // undefined.
  if (!routes) throw new Error('获取加速域名失败')
  return routes
}

export async function fetchAccGameItem(id: string): Promise<AccGameItem> {
  const game = unwrap(await getGameDetailsV2(id))
  if (!game) throw new Error('获取游戏详情失败')
  return game
}
