import type { SqlValue } from '#app/platform/contract/storage.ts'
import { platform } from '#app/platform/platform.ts'

const database = 'brimlo.db'

type Row<Column extends string> = Readonly<Record<Column, SqlValue>>
/** Values by column; an absent one is NULL. */
type Values<Column extends string> = { readonly [Name in Column]?: SqlValue | undefined }

/**
 * A table of the application's one database, made when it is first used. `where` means the rows that
 * have all of these values.
 */
export class DatabaseTable<Column extends string> {
  readonly #name: string
  readonly #columns: Readonly<Record<Column, string>>
  readonly #primaryKeys: readonly string[]

  /** Columns with their SQL types and constraints; `primaryKeys` is for a key of several columns. */
  constructor(
    name: string,
    columns: Readonly<Record<Column, string>>,
    primaryKeys: readonly string[] = [],
  ) {
    this.#name = name
    this.#columns = columns
    this.#primaryKeys = primaryKeys
  }

  /** Adds a row, in place of one with the same primary key. */
  async insert(row: Values<Column>): Promise<void> {
    const columns = this.#columnsOf(row)
    const places = columns.map(() => '?').join(', ')
    await this.#run(
      `INSERT OR REPLACE INTO ${this.#name} (${columns.join(', ')}) VALUES (${places})`,
      row,
    )
  }

  /** Answers how many rows it changed. */
  async update(changes: Values<Column>, where: Values<Column>): Promise<number> {
    const set = this.#columnsOf(changes).map((column) => `${column} = ?`)
    const sql = `UPDATE ${this.#name} SET ${set.join(', ')} WHERE ${this.#match(where)}`
    return this.#run(sql, changes, where)
  }

  async query(where: Values<Column>): Promise<Row<Column>[]> {
    const sql = `SELECT * FROM ${this.#name} WHERE ${this.#match(where)}`
    await this.#create()
    return (await platform.database.query(database, sql, valuesOf(where))) as Row<Column>[]
  }

  /** Answers how many rows it removed. */
  async delete(where: Values<Column>): Promise<number> {
    return this.#run(`DELETE FROM ${this.#name} WHERE ${this.#match(where)}`, where)
  }

  async #run(sql: string, ...values: Values<Column>[]): Promise<number> {
    await this.#create()
    return platform.database.run(database, sql, values.flatMap(valuesOf))
  }

  async #create(): Promise<void> {
    const parts = Object.entries(this.#columns).map(([column, type]) => `${column} ${type}`)
    if (this.#primaryKeys.length > 0) parts.push(`PRIMARY KEY (${this.#primaryKeys.join(', ')})`)
    const sql = `CREATE TABLE IF NOT EXISTS ${this.#name} (${parts.join(', ')})`
    await platform.database.run(database, sql)
  }

  /** Unlike "=", IS also finds what is NULL. */
  #match(where: Values<Column>): string {
    const tests = this.#columnsOf(where).map((column) => `${column} IS ?`)
    return tests.join(' AND ')
  }

  /** Only declared names get into a statement, whatever else an object from outside holds. */
  #columnsOf(values: Values<Column>): string[] {
    const columns = Object.keys(values)
    if (columns.every((column) => Object.hasOwn(this.#columns, column))) return columns
    throw new Error(`${this.#name} doesn’t have all of these columns`)
  }
}

function valuesOf(row: Values<string>): SqlValue[] {
  return Object.values(row).map((value) => value ?? null)
}
