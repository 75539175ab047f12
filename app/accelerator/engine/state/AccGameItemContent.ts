/*
 * Turns games from the API into what a list displays, filling the gaps with fallbacks. For each
 * game it looks up the region that was chosen earlier and combines it with the regions the game
 * offers.
 */
import type {
  AccGameItem,
  AccGameRankListItemTagsItem,
} from '#app/accelerator/engine/records/AccGameItem.ts'
import { gameDefaultRegion } from '#app/accelerator/engine/state/gameDefaultRegion.ts'
import { placeholderString } from '#app/arch/converters.ts'
import type { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import { mustNotBlank } from '#app/arch/texts.ts'

/** A game as lists show it, with the region in which it will be accelerated. */
export interface AccGameItemContent {
  readonly value: AccGameItem
  readonly title: string
  readonly icon: string
  readonly score: string | undefined
  readonly tags: readonly AccGameRankListItemTagsItem[]
  readonly regionId: string
  readonly regionName: string
  readonly hasMultipleRegions: boolean
  /** The badge of a game that is accelerated for free. */
  readonly freeUrl: string | undefined
}

export function toAccGameItemContents(
  games: readonly AccGameItem[] = [],
  container: ProviderContainer,
): Promise<AccGameItemContent[]> {
  // The lookups run side by side, yet the result keeps the order of the games. A single failing
  // lookup rejects the whole list.
  return Promise.all(games.map((game) => toAccGameItemContent(game, container)))
}

async function toAccGameItemContent(
  game: AccGameItem,
  container: ProviderContainer,
): Promise<AccGameItemContent> {
  const { regionList: regions = [], freeUrl } = game.accInfo ?? {}
  // Waits until the stored choice for this appid has been read. Without one the game's first
  // region applies, and a game without regions is labelled 默认.
  const chosen = await container.notifier(gameDefaultRegion({ appid: game.appid })).settled()
  const region = chosen ?? regions[0]
  return {
    value: game,
    title: placeholderString(game.name),
    icon: game.icon ?? '',
    score: mustNotBlank(game.scoreNew),
    tags: game.tags ?? [],
    regionId: region?.regionId ?? '',
    regionName: region?.regionName ?? '默认',
    hasMultipleRegions: regions.length > 1,
    freeUrl,
  }
}
