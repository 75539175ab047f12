/*
 * Keeps the region chosen for a game in a database table whose key is the appid. A build reads the
 * game's row and gives undefined both when there is none and when reading fails, so callers see no
 * error state from the database. A change writes the row and then becomes the new state.
 */
import { DatabaseTable } from '#app/arch/DatabaseTable.ts'
import { logger } from '#app/arch/logger.ts'
import { AsyncNotifier } from '#app/arch/providers/AsyncNotifier.ts'
import { provider } from '#app/arch/providers/provider.ts'
import { text } from '#app/arch/records/fields.ts'
import { blankStr } from '#app/arch/texts.ts'

const table = new DatabaseTable('game_acc_default_region', {
  appid: 'VARCHAR(64) PRIMARY KEY',
  region_id: 'VARCHAR(64) NOT NULL',
  region_name: 'TEXT NOT NULL',
})

export interface DefaultRegion {
  readonly regionId: string
  readonly regionName: string
}

class GameDefaultRegion extends AsyncNotifier<DefaultRegion | undefined, { appid: string }> {
  protected async build(): Promise<DefaultRegion | undefined> {
    try {
      const [row] = await table.query({ appid: this.args.appid })
      // Without a row the destructured value is undefined, and && passes that on.
      return row && { regionId: String(row.region_id), regionName: String(row.region_name) }
    } catch (error) {
      logger.e('The region of a game could not be read', error)
      return undefined
    }
  }

  /** Counts until the application ends even when it can't be stored. */
  async change(regionId: string, regionName: string): Promise<void> {
    const { appid } = this.args
    // A blank appid names no game: neither the table nor the state changes.
    if (blankStr(appid)) return
    const store = () => table.insert({ appid, region_id: regionId, region_name: regionName })
    // The write catches its own error, so load goes on to the second function, which gives the new
    // state.
    await this.load(
      () => store().catch((error) => logger.e('The region of a game was not stored', error)),
      () => ({ regionId, regionName }),
    )
  }
}

/** The region that the user chose for a game, if they did. */
export const gameDefaultRegion = provider('gameDefaultRegion', GameDefaultRegion, { appid: text })
