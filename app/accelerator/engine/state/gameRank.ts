/*
 * Fetches the ranked games anew with each build; a failed answer makes the build fail, while an
 * answer without a list counts as an empty ranking.
 */
import { fetchGameRankList } from '#app/accelerator/engine/data/fetchGameRankList.ts'
import type { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import { unwrap } from '#app/arch/Either.ts'
import { AsyncNotifier } from '#app/arch/providers/AsyncNotifier.ts'
import { provider } from '#app/arch/providers/provider.ts'

class GameRank extends AsyncNotifier<readonly AccGameItem[]> {
  async build(): Promise<readonly AccGameItem[]> {
    return unwrap(await fetchGameRankList()).list ?? []
  }
}

/** The ranked games that can be accelerated. */
export const gameRank = provider('gameRank', GameRank)
