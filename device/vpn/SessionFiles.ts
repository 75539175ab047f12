import { appendFileSync, mkdirSync } from 'node:fs'
import { join } from 'node:path'
import Database from 'better-sqlite3'
import type { GatewayConfiguration } from '#app/platform/contract/vpnWorker.ts'
import { addToHistory } from '#device/vpn/startHistory.ts'
import type { Tally } from '#device/vpn/Tally.ts'

/** What the worker keeps of a session, for those who look into a complaint. */
export class SessionFiles {
  readonly #log: string
  readonly #database: Database.Database

  constructor(folder: string, configuration: GatewayConfiguration) {
    for (const name of ['session', 'log']) {
      mkdirSync(join(folder, name), { recursive: true, mode: 0o700 })
    }
    // The id comes from outside: no separator may lead elsewhere.
    const id = encodeURIComponent(configuration.session_id)
    this.#log = join(folder, 'log', `gateway.log.${id}`)
    this.#database = new Database(join(folder, 'session', `${id}.db3`))
    this.#database.pragma('journal_mode = WAL')
    this.#database.exec(
      'CREATE TABLE IF NOT EXISTS seconds (at INTEGER, ping INTEGER, loss INTEGER)',
    )
    addToHistory(folder, configuration)
  }

  log(message: string): void {
    appendFileSync(this.#log, `${new Date().toISOString()} ${message}\n`, { mode: 0o600 })
  }

  addSecond({ ping, loss }: Tally): void {
    const insert = this.#database.prepare('INSERT INTO seconds VALUES (?, ?, ?)')
    insert.run(Date.now(), ping ?? null, loss)
  }

  /** Moves into the database itself what still waits beside it. */
  flush(): void {
    this.#database.pragma('wal_checkpoint(TRUNCATE)')
  }

  close(): void {
    this.#database.close()
  }
}
