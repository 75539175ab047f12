import { type Field, fails, type Needed, type ValueOf } from '#app/arch/records/Field.ts'
import { FormatException, isJsonMap, type JsonMap } from '#app/arch/records/readJson.ts'
import { sameValue } from '#app/arch/records/sameValue.ts'

type Fields = Readonly<Record<string, Field<unknown, unknown, unknown>>>

type Values<Table> = { readonly [Name in keyof Table]: ValueOf<Table[Name]> }

/** What a constructor takes: fields that can be missing may be left out. */
type Given<Table> = Partial<Values<Table>> & Pick<Values<Table>, Needed<Table>>

interface RecordMethods<Table> {
  /** The JSON form, keys in the order of the table. */
  toJson(): JsonMap
  /** By value, deep; records of different classes differ. */
  equals(other: unknown): boolean
  /** A copy with the named fields replaced; a field named as `undefined` becomes absent. */
  copyWith(changes: Partial<Values<Table>>): this
}

const rowsOf = Symbol('rows')

export interface RecordClass<Table, Inherited = unknown> {
  new (
    ...values: Needed<Table> extends never ? [Given<Table>?] : [Given<Table>]
  ): Values<Table> & RecordMethods<Table> & Inherited
  readonly [rowsOf]: Rows<Table>
  /** Reads a JSON object; a rule of the table that it breaks is a `FormatException`. */
  fromJson<Class extends new (...args: never[]) => unknown>(
    this: Class,
    json: unknown,
  ): InstanceType<Class>
}

/** A row as the reading loop needs it. */
interface Row {
  readonly name: string
  readonly key: string
  readonly otherKeys: readonly string[]
  readonly read: (value: unknown) => unknown
  readonly plain: string | undefined
  readonly write: ((value: never) => unknown) | undefined
  readonly missing: unknown
  readonly unreadable: unknown
  readonly absent: undefined | null | ''
}

/** A table, sorted once for all readings. */
interface Rows<Table = Fields> {
  readonly table: Table
  readonly all: readonly Row[]
  /** Rows that one key decides. */
  readonly byKey: ReadonlyMap<string, Row>
  /** Rows that need a look at the whole object. */
  readonly others: readonly Row[]
}

const reading = Symbol('reading')

/** What all records share. */
class Base {
  static readonly [rowsOf]: Rows = sortRows({});
  [name: string]: unknown

  constructor(values: Readonly<Record<string, unknown>> = {}, from?: typeof reading) {
    const { all, byKey, others } = new.target[rowsOf]
    if (from === reading) {
      // Answers leave out most of what a record can hold: going by their keys is twice as fast.
      for (const key in values) {
        const row = byKey.get(key)
        const value = values[key]
        if (row === undefined || value === null) continue
        this[row.name] = typeof value === row.plain ? value : readValue(row, value)
      }
      for (const row of others) this[row.name] = readField(row, values)
    } else {
      for (const row of all) {
        const value = values[row.name] ?? whenMissing(row)
        if (value !== undefined) this[row.name] = value
      }
    }
  }

  static fromJson(json: unknown): unknown {
    if (!isJsonMap(json)) throw new FormatException(`${this.name}: not a JSON object`)
    return new this(json, reading)
  }

  get #rows(): readonly Row[] {
    return (this.constructor as typeof Base)[rowsOf].all
  }

  toJson(): JsonMap {
    const json: Record<string, unknown> = {}
    for (const { name, key, write, absent } of this.#rows) {
      const value = this[name]
      if (value !== undefined && value !== null) {
        json[key] = write ? write(value as never) : toJsonValue(value)
      } else if (absent !== undefined) {
        json[key] = absent
      }
    }
    return json as JsonMap
  }

  equals(other: unknown): boolean {
    if (this === other) return true
    if (!(other instanceof Base) || other.constructor !== this.constructor) return false
    return this.#rows.every(({ name }) => sameValue(this[name], other[name]))
  }

  copyWith(changes: object): unknown {
    const copy = new (this.constructor as typeof Base)({ ...this, ...changes })
    // What was read as absent stays so, whatever stands for a missing value.
    for (const { name } of this.#rows) if (!(name in changes)) copy[name] = this[name]
    return copy
  }

  toString(): string {
    const fields = this.#rows.map(({ name }) => `${name}: ${toText(this[name])}`)
    return `${this.constructor.name}(${fields.join(', ')})`
  }
}

/**
 * The base class of a record: reader, writer, equality, copy and text form from one table.
 *
 *     export class Region extends record({ id: text('region_id'), name: text('region_name') }) {}
 *
 * With a `parent` it is a kind of that record: its rows come first, its methods are inherited.
 */
export function record<Table extends Fields>(table: Table): RecordClass<Table>
export function record<Table extends Fields, Above, Parent>(
  table: Table,
  parent: (abstract new (...args: never[]) => Parent) & { readonly [rowsOf]: Rows<Above> },
): RecordClass<Omit<Above, keyof Table> & Table, Parent>
export function record(table: Fields, parent: unknown = Base): unknown {
  const Parent = parent as typeof Base
  return class extends Parent {
    static override readonly [rowsOf] = sortRows({ ...Parent[rowsOf].table, ...table })
  }
}

function sortRows(table: Fields): Rows {
  const all = Object.entries(table).map(toRow)
  const byKey = new Map<string, Row>()
  const others: Row[] = []
  for (const row of all) {
    const isPlain = row.missing === undefined && row.otherKeys.length === 0 && !byKey.has(row.key)
    if (isPlain) byKey.set(row.key, row)
    else others.push(row)
  }
  return { table, all, byKey, others }
}

function toRow([name, { keys, kind, rules }]: [string, Fields[string]]): Row {
  const [key = name, ...otherKeys] = keys
  // Records inside fail by throwing; their row may have a stand-in for that.
  const canThrow = rules.unreadable !== fails && !('fallback' in kind)
  const read = canThrow ? orNothing(kind.read) : kind.read
  return { name, key, otherKeys, read, plain: kind.plain, write: kind.write, ...rules }
}

function orNothing(read: Row['read']): Row['read'] {
  return (value) => {
    try {
      return read(value)
    } catch (error) {
      if (error instanceof FormatException) return undefined
      throw error
    }
  }
}

function readField(row: Row, json: Readonly<Record<string, unknown>>): unknown {
  let value = json[row.key]
  for (const key of row.otherKeys) value ??= json[key]
  return value === undefined || value === null ? whenMissing(row) : readValue(row, value)
}

function readValue(row: Row, value: unknown): unknown {
  const read = row.read(value)
  if (read !== undefined) return read
  if (row.unreadable === fails) throw new FormatException(`"${row.key}" is not readable`)
  return row.unreadable
}

function whenMissing(row: Row): unknown {
  if (row.missing === fails) throw new FormatException(`"${row.key}" is missing`)
  return row.missing
}

function toJsonValue(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value
  if (Array.isArray(value)) return value.map(toJsonValue)
  return 'toJson' in value && typeof value.toJson === 'function' ? value.toJson() : value
}

function toText(value: unknown): string {
  if (Array.isArray(value)) return `[${value.map(toText).join(', ')}]`
  return isJsonMap(value) && !(value instanceof Base) ? JSON.stringify(value) : `${value ?? null}`
}
