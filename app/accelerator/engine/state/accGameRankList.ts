import { getGameRankList } from '#app/accelerator/engine/data/accRepository.ts'
import {
  type AccGameItemContent,
  toAccGameItemContents,
} from '#app/accelerator/engine/state/AccGameItemContent.ts'
import { unwrap } from '#app/arch/Either.ts'
import { AttachableListContentMixin } from '#app/arch/lists/AttachableListContentMixin.ts'
import type { Page, PageStart } from '#app/arch/lists/PagedNotifier.ts'
import { provider } from '#app/arch/providers/provider.ts'
import { text } from '#app/arch/records/fields.ts'
import { mustNotBlank, notBlankStr } from '#app/arch/texts.ts'

export interface GameRankListResult {
  /** Orders that the user may choose, by the key that `changeFilter` takes. */
  readonly sortTypes: readonly { readonly key: string; readonly desc: string }[]
}

class GameRankList extends AttachableListContentMixin<
  AccGameItemContent,
  GameRankListResult,
  { sortType: string }
> {
  #chosen: string | undefined

  protected async loadPage({
    limit,
    lastval,
  }: PageStart): Promise<Page<AccGameItemContent, GameRankListResult>> {
    // By the provider's count: it may leave a game out of a page.
    const offset = Number(lastval ?? 0)
    const page = unwrap(await getGameRankList(limit, offset, mustNotBlank(this.#sortType)))
    const sortTypes = (page?.filters?.sortTypes ?? []).flatMap(({ key, desc = '' }) =>
      notBlankStr(key) ? { key, desc } : [],
    )
    return {
      items: await toAccGameItemContents(page?.list, this.container),
      attachment: { sortTypes },
      lastval: offset + limit,
    }
  }

  /** Shows the games in another order; when they can't be loaded, the former one stays. */
  async changeFilter(sortType: string): Promise<void> {
    const former = this.#sortType
    if (sortType === former) return
    this.#chosen = sortType
    try {
      await this.refresh()
    } catch (error) {
      if (this.#chosen === sortType) this.#chosen = former
      throw error
    }
  }

  get #sortType(): string {
    return this.#chosen ?? this.args.sortType
  }
}

/**
 * The provider's ranking, page by page; without a sort type in its usual order. The installed games
 * that are shown above it come and go by themselves: `localAccGames`.
 */
export const accGameRankList = provider('accGameRankList', GameRankList, { sortType: text })
