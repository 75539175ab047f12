/*
 * Searches the provider's games for one keyword and turns the hits into the contents that the
 * lists show. Nothing is caught here, so a failed search fails the build. The keyword goes out as
 * given; a blank one isn't held back.
 */
import { searchGame } from '#app/accelerator/engine/data/accRepository.ts'
import {
  type AccGameItemContent,
  toAccGameItemContents,
} from '#app/accelerator/engine/state/AccGameItemContent.ts'
import { unwrap } from '#app/arch/Either.ts'
import { AsyncNotifier } from '#app/arch/providers/AsyncNotifier.ts'
import { provider } from '#app/arch/providers/provider.ts'
import { text } from '#app/arch/records/fields.ts'

class SearchedAccGames extends AsyncNotifier<readonly AccGameItemContent[], { keyword: string }> {
  protected async build(): Promise<readonly AccGameItemContent[]> {
    return toAccGameItemContents(unwrap(await searchGame(this.args.keyword)), this.container)
  }
}

/** What the provider finds for a word. */
export const searchedAccGames = provider('searchedAccGames', SearchedAccGames, { keyword: text })
