/*
 * Gives the application its SQLite databases. A statement is checked by its first word, then
 * prepared on a connection that is opened at first use and kept by name until the session ends.
 * Whole numbers go in as integers and come back as plain numbers where these can hold them.
 */
import Database from 'better-sqlite3'
import type { SqlRow, SqlValue } from '#app/platform/contract/storage.ts'
import { PlatformException } from '#app/platform/PlatformException.ts'
import type { ServiceFactory } from '#device/Phone.ts'
import { folders, isPlainName, realPath } from '#device/paths.ts'

/** Others, such as ATTACH and VACUUM INTO, reach files outside the application's folders. */
const allowed = /^\s*(SELECT|WITH|INSERT|REPLACE|UPDATE|DELETE|CREATE|ALTER|DROP)\b/i

export const database: ServiceFactory<'database'> = ({ data }, session) => {
  const connections = new Map<string, Database.Database>()
  session.onEnd(() => {
    for (const connection of connections.values()) connection.close()
  })

  const open = (name: string): Database.Database => {
    const known = connections.get(name)
    if (known) return known
    if (!isPlainName(name)) throw new PlatformException('refused', 'Not the name of a database')
    const connection = new Database(realPath(data, `${folders.databases}/${name}`))
    // Kept before the settings below, so that the session closes it even if one of them throws.
    connections.set(name, connection)
    // Integers are read as bigint; as plain numbers, large ones would lose digits before fromSql
    // sees them.
    connection.defaultSafeIntegers()
    connection.pragma('journal_mode = WAL')
    return connection
  }

  const prepare = (name: string, sql: string) => {
    // Comes before open, so a refused statement creates no file.
    if (!allowed.test(sql)) throw new PlatformException('refused', 'Not a statement on tables')
    return open(name).prepare<unknown[], Record<string, unknown>>(sql)
  }

  return {
    run: (name, sql, values) => prepare(name, sql).run(toSql(values)).changes,
    // Loads all rows at once, and throws for a statement that returns none by its nature, such as
    // CREATE.
    query: (name, sql, values) => prepare(name, sql).all(toSql(values)).map(fromSql),
  }
}

/** The engine takes a plain number for a real one, which a text column would keep as "5.0". */
function toSql(values: readonly SqlValue[] | undefined | null): unknown[] {
  // 5 becomes 5n; 0.5 and 1e300 stay as they are.
  return (values ?? []).map((value) =>
    typeof value === 'number' && Number.isSafeInteger(value) ? BigInt(value) : value,
  )
}

function fromSql(row: Record<string, unknown>): SqlRow {
  const entries = Object.entries(row).map(([column, value]) => {
    if (typeof value !== 'bigint') return [column, value]
    const number = Number(value)
    // 9007199254740993 would round to a number outside the safe range, so its exact digits are
    // given as text.
    return [column, Number.isSafeInteger(number) ? number : String(value)]
  })
  return Object.fromEntries(entries)
}
