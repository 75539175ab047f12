import { type Field, fails, type ValueOf } from '#app/arch/records/Field.ts'
import { FormatException, isJsonMap, type JsonMap } from '#app/arch/records/readJson.ts'
import { sameValue } from '#app/arch/records/sameValue.ts'

type Values<Table> = { readonly [Name in keyof Table]: ValueOf<Table[Name]> }

/** What a constructor takes: fields that can be missing may be left out. */
type Given<Table> = Partial<Values<Table>>

export interface RecordMethods<Table> {
  /** The JSON form, keys in the order of the table. */
  toJson(): JsonMap
  /** By value, deep; records of different classes differ. */
  equals(other: unknown): boolean
  /** A copy with the named fields replaced; a field named as `undefined` becomes absent. */
  copyWith(changes: Given<Table>): this
}

export interface RecordClass<Table> {
  new (values?: Given<Table>): Values<Table> & RecordMethods<Table>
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
  readonly write: ((value: never) => unknown) | undefined
  readonly missing: unknown
  readonly unreadable: unknown
  readonly absent: undefined | null | ''
}

const reading = Symbol('reading')

/**
 * The base class of a record: reader, writer, equality, copy and text form from one table.
 *
 *     export class Region extends record({ id: text('region_id'), name: text('region_name') }) {}
 */
export function record<Table>(table: Table): RecordClass<Table> {
  const rows = Object.entries(table as Record<string, Field<unknown>>).map(toRow)
  const { byKey, others } = sortRows(rows)

  class Base {
    constructor(values: Record<string, unknown> = {}, from?: typeof reading) {
      const self = this as Record<string, unknown>
      if (from === reading) {
        // Answers leave out most of what a record can hold: going by their keys is twice as fast.
        for (const key in values) {
          const row = byKey.get(key)
          const value = values[key]
          if (row !== undefined && value !== null) self[row.name] = readValue(row, value)
        }
        for (const row of others) self[row.name] = readField(row, values as JsonMap)
      } else {
        for (const { name, missing } of rows) {
          const value = values[name] ?? (missing === fails ? undefined : missing)
          if (value !== undefined) self[name] = value
        }
      }
    }

    static fromJson(json: unknown): unknown {
      if (!isJsonMap(json)) throw new FormatException(`${this.name}: not a JSON object`)
      return new this(json, reading)
    }

    toJson(): JsonMap {
      const json: Record<string, unknown> = {}
      for (const { name, key, write, absent } of rows) {
        const value = (this as Record<string, unknown>)[name]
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
      return rows.every(({ name }) =>
        sameValue(
          (this as Record<string, unknown>)[name],
          (other as unknown as Record<string, unknown>)[name],
        ),
      )
    }

    copyWith(changes: Record<string, unknown>): unknown {
      const Class = this.constructor as new (values: object) => unknown
      return new Class({ ...this, ...changes })
    }

    toString(): string {
      const fields = rows.map(
        ({ name }) => `${name}: ${(this as Record<string, unknown>)[name] ?? null}`,
      )
      return `${this.constructor.name}(${fields.join(', ')})`
    }
  }

  return Base as unknown as RecordClass<Table>
}

function toRow([name, { keys, kind, rules }]: [string, Field<unknown>]): Row {
  const [key = name, ...otherKeys] = keys
  return { name, key, otherKeys, read: kind.read, write: kind.write, ...rules }
}

/** Rows that one key decides, and those that need a look at the whole object. */
function sortRows(rows: readonly Row[]): { byKey: ReadonlyMap<string, Row>; others: Row[] } {
  const byKey = new Map<string, Row>()
  const others: Row[] = []
  for (const row of rows) {
    const isPlain = row.missing === undefined && row.otherKeys.length === 0 && !byKey.has(row.key)
    if (isPlain) byKey.set(row.key, row)
    else others.push(row)
  }
  return { byKey, others }
}

function readField(row: Row, json: JsonMap): unknown {
  let value = json[row.key]
  for (const key of row.otherKeys) value ??= json[key]
  if (value !== undefined && value !== null) return readValue(row, value)
  if (row.missing === fails) throw new FormatException(`"${row.key}" is missing`)
  return row.missing
}

function readValue(row: Row, value: unknown): unknown {
  const read = row.read(value)
  if (read !== undefined) return read
  if (row.unreadable === fails) throw new FormatException(`"${row.key}" is not readable`)
  return row.unreadable
}

function toJsonValue(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value
  if (Array.isArray(value)) return value.map(toJsonValue)
  return 'toJson' in value && typeof value.toJson === 'function' ? value.toJson() : value
}
