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

/** Any class whose `fromJson` gives such a record, for tables that pick a member of a family. */
export type ReaderOf<T> = (new (...values: never[]) => T) & Pick<RecordClass<unknown>, 'fromJson'>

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
  readonly writtenKey: string
  /** Keys whose value counts before that of the key under which the row was found. */
  readonly preferred?: readonly string[]
}

/** A table, sorted once for all readings. */
interface Rows<Table = Fields> {
  readonly table: Table
  readonly all: readonly Row[]
  readonly byKey: ReadonlyMap<string, Row>
  /** Rows whose key belongs to another one already. */
  readonly others: readonly Row[]
  readonly needed: readonly Row[]
}

const reading = Symbol('reading')

/** What all records share. */
class Base {
  static readonly [rowsOf]: Rows = sortRows({});
  [name: string]: unknown

  constructor(values: Readonly<Record<string, unknown>> = {}, from?: typeof reading) {
    const { all, byKey, others, needed } = new.target[rowsOf]
    // What stands for a missing value stands on the prototype.
    if (from === reading) {
      // Answers leave out most of what a record can hold: going by their keys is twice as fast.
      for (const key in values) {
        const row = byKey.get(key)
        const value = values[key]
        if (row === undefined || value === null) continue
        if (row.preferred?.some((other) => isPresent(values[other]))) continue
        this[row.name] = typeof value === row.plain ? value : readValue(row, value)
      }
      for (const row of others) {
        const value = [row.key, ...row.otherKeys].map((key) => values[key]).find(isPresent)
        if (value !== undefined) this[row.name] = readValue(row, value)
      }
    } else {
      for (const { name } of all) if (isPresent(values[name])) this[name] = values[name]
    }
    for (const { name, key } of needed) {
      if (!(name in this)) throw new FormatException(`"${key}" is missing`)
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
    for (const { name, writtenKey, write, absent } of this.#rows) {
      const value = this[name]
      if (value !== undefined && value !== null) {
        json[writtenKey] = write ? write(value as never) : toJsonValue(value)
      } else if (absent !== undefined) {
        json[writtenKey] = absent
      }
    }
    return json as JsonMap
  }

  /** So that `JSON.stringify` writes a record as it should be. */
  toJSON(): JsonMap {
    return this.toJson()
  }

  equals(other: unknown): boolean {
    if (this === other) return true
    if (!(other instanceof Base) || other.constructor !== this.constructor) return false
    return this.#rows.every(({ name }) => sameValue(this[name], other[name]))
  }

  copyWith(changes: object): unknown {
    const copy = new (this.constructor as typeof Base)({ ...this, ...changes })
    // What was read as absent stays so, whatever stands for a missing value.
    for (const name of Object.keys(this)) if (!(name in changes)) copy[name] = this[name]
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
  const rows = sortRows({ ...Parent[rowsOf].table, ...table })
  class Made extends Parent {
    static override readonly [rowsOf] = rows
  }
  for (const { name, missing } of rows.all) {
    if (missing !== undefined && missing !== fails) Made.prototype[name] = missing
  }
  return Made
}

function sortRows(table: Fields): Rows {
  const all = Object.entries(table).map(toRow)
  const byKey = new Map<string, Row>()
  const others: Row[] = []
  for (const row of all) {
    const { key, otherKeys } = row
    if ([key, ...otherKeys].some((each) => byKey.has(each))) {
      others.push(row)
      continue
    }
    byKey.set(key, row)
    for (const [rank, other] of otherKeys.entries()) {
      byKey.set(other, { ...row, preferred: [key, ...otherKeys.slice(0, rank)] })
    }
  }
  return { table, all, byKey, others, needed: all.filter(({ missing }) => missing === fails) }
}

function toRow([name, { keys, kind, rules }]: [string, Fields[string]]): Row {
  const [key = name, ...otherKeys] = keys
  // Records inside fail by throwing; their row may have a stand-in for that.
  const canThrow = rules.unreadable !== fails && !('fallback' in kind)
  const read = canThrow ? orNothing(kind.read) : kind.read
  const { plain, write } = kind
  return { name, key, otherKeys, read, plain, write, writtenKey: key, ...rules }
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

function readValue(row: Row, value: unknown): unknown {
  const read = row.read(value)
  if (read !== undefined) return read
  if (row.unreadable === fails) throw new FormatException(`"${row.key}" is not readable`)
  return row.unreadable
}

function isPresent(value: unknown): boolean {
  return value !== undefined && value !== null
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
