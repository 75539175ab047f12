import { Notifier } from '#app/arch/providers/Notifier.ts'
import { provider } from '#app/arch/providers/provider.ts'

interface BlockChanges {
  readonly addAppIds?: readonly string[]
  readonly deleteAppIds?: readonly string[]
}

const none: ReadonlySet<string> = new Set()

/** The provider keeps no list of blocked games, so there are none, and it takes no change. */
class BlockedGames extends Notifier<ReadonlySet<string>> {
  protected build(): ReadonlySet<string> {
    return none
  }

  /** Answers whether the provider agreed. */
  async updateGameBlockList(_changes: BlockChanges): Promise<boolean> {
    return false
  }
}

/** Games whose covers the signed-in user doesn't want to see, by id. */
export const blockedGames = provider('blockedGames', BlockedGames)
