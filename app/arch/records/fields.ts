import { readBool, readText, tryDouble, tryInt } from '#app/arch/converters.ts'
import { Field, type Kind, type ListOf, type OneOf } from '#app/arch/records/Field.ts'
import { isJsonMap, type Json, type JsonMap } from '#app/arch/records/readJson.ts'

type Keys = string | readonly string[]

/** A kind whose unreadable values are absent. */
type Lenient<T> = Kind<T> & { readonly fallback: undefined }

/** A kind that is also the function that makes rows of it: `text('name')`, `list('tags', text)`. */
export type FieldKind<T> = Kind<T> & ((keys: Keys) => Field<T>)

function fieldKind<T>(kind: Kind<T>): FieldKind<T> {
  const makeField = (keys: Keys) => new Field<T>(keys, kind)
  return Object.assign(makeField, kind)
}

/** Tolerant kinds take what servers send: numeric texts, numbers for flags, "yes". */
export const text = fieldKind<string>({ read: readText, plain: 'string', fallback: '' })
export const int = fieldKind<number>({ read: tryInt, fallback: 0 })
export const real = fieldKind<number>({ read: tryDouble, plain: 'number', fallback: 0 })
export const flag = fieldKind<boolean>({ read: readBool, plain: 'boolean', fallback: false })

/** A flag that is written as 1 or 0. */
export const intFlag = fieldKind<boolean>({
  read: readBool,
  write: (value) => (value ? 1 : 0),
  fallback: false,
})

/** Strict kinds take only their own type; anything else fails the whole reading. */
export const strictText = fieldKind<string>({ read: typed('string') })
export const strictNumber = fieldKind<number>({ read: typed('number') })
/** A number, cut to a whole one. */
export const strictInt = fieldKind<number>({
  read: (value) => (typeof value === 'number' ? Math.trunc(value) : undefined),
})
export const strictFlag = fieldKind<boolean>({ read: typed('boolean') })

/** Any JSON value as it stands. */
export const json = fieldKind<Json>({ read: (value) => value as Json, takesNull: true })
export const jsonMap = fieldKind<JsonMap>({
  read: (value) => (isJsonMap(value) ? value : undefined),
})

/** Another record: `one('acc_info', () => AccInfo)`. */
export function one<Thunk extends () => unknown>(keys: Keys, record: Thunk): Field<OneOf<Thunk>> {
  return new Field(keys, nested(record))
}

/** A list of records or of plain values: `list('games', () => Game)`, `list('tags', text)`. */
export function list<Element extends Kind<unknown> | (() => unknown)>(
  keys: Keys,
  element: Element,
): Field<ListOf<Element>> {
  const { read, write, fallback, takesNull } = 'read' in element ? element : nested(element)
  return new Field(keys, {
    read: (values) => {
      if (!Array.isArray(values)) return undefined
      const out: unknown[] = []
      for (const value of values) {
        if (value === null && !takesNull) return undefined
        const item = read(value)
        if (item === undefined && fallback === undefined) return undefined
        out.push(item === undefined ? fallback : item)
      }
      return out
    },
    ...(write && { write: (values: readonly unknown[]) => values.map(write) }),
  } as Kind<unknown>)
}

/**
 * A member of an enumeration, given as members with their wire values. An unknown value is absent
 * unless the row says otherwise.
 */
export function choice<const Wire extends Readonly<Record<string, string | number>>>(
  keys: Keys,
  wire: Wire,
): Field<keyof Wire & string, undefined, undefined> {
  return custom(keys, choiceKind(wire))
}

export function choiceKind<const Wire extends Readonly<Record<string, string | number>>>(
  wire: Wire,
): Lenient<keyof Wire & string> {
  const members = new Map(Object.entries(wire).map(([member, value]) => [String(value), member]))
  return {
    read: (value) => members.get(String(value)),
    write: (member) => wire[member],
    fallback: undefined,
  }
}

/** A value with reading and writing of its own. */
export function custom<T>(keys: Keys, kind: Lenient<T>): Field<T, undefined, undefined>
export function custom<T>(keys: Keys, kind: Kind<T>): Field<T>
export function custom<T>(keys: Keys, kind: Kind<T>): unknown {
  return new Field(keys, kind)
}

function typed<T>(type: 'string' | 'number' | 'boolean'): (value: unknown) => T | undefined {
  return (value) => (typeof value === type ? (value as T) : undefined)
}

function nested(thunk: () => unknown): Kind<unknown> {
  const record = thunk as () => { fromJson(json: JsonMap): unknown }
  return { read: (value) => (isJsonMap(value) ? record().fromJson(value) : undefined) }
}
