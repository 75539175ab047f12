/** How values of one kind are read and written. */
export interface Kind<T> {
  /** Reads a present value; `undefined` when it can't be read as this kind. */
  readonly read: (value: unknown) => T | undefined
  /** Values of this type are read as they stand, without a call. */
  readonly plain?: 'string' | 'number' | 'boolean'
  /** The JSON form, where it isn't the value itself. */
  write?(value: T): unknown
  /** Stands for an unreadable value; without one, an unreadable value fails the whole reading. */
  readonly fallback?: T
  /** Whether `null` is a value like others in a list; elsewhere it always means "absent". */
  readonly takesNull?: boolean
}

declare const single: unique symbol
declare const several: unique symbol

/** A record, named through a function so that records can contain themselves. */
export interface OneOf<Thunk> {
  readonly [single]: Thunk
}

export interface ListOf<Element> {
  readonly [several]: Element
}

type Made<Element> =
  Element extends Kind<infer T>
    ? T
    : Element extends () => infer Read
      ? Read extends abstract new (
          ...args: never[]
        ) => infer Instance
        ? Instance
        : Read extends { fromJson(json: never): infer Member }
          ? Member
          : never
      : never

type Resolved<T> =
  T extends OneOf<infer Thunk> ? Made<Thunk> : T extends ListOf<infer E> ? readonly Made<E>[] : T

/** What can stand for a value. Only an empty list for a list: its records may still be undeclared. */
type Substitute<T> = T extends ListOf<unknown> ? readonly [] : Resolved<T>

/** Marks a missing or unreadable value that fails the whole reading. */
export const fails = Symbol('fails')
type Fails = typeof fails

/** The type of a row's value. */
export type ValueOf<Row> =
  Row extends Field<infer T, infer Missing, infer Unreadable>
    ? Resolved<T> | Exclude<Missing | Unreadable, Fails>
    : never

/** Names of the rows whose value is never missing. */
export type Needed<Table> = {
  [Name in keyof Table]: Table[Name] extends Field<infer _, infer Missing, infer _>
    ? Fails extends Missing
      ? Name
      : never
    : never
}[keyof Table]

interface Rules {
  readonly missing: unknown
  readonly unreadable: unknown
  /** What is written for a value that is absent: nothing, `null` or an empty text. */
  readonly absent: undefined | null | ''
  /** The key it is written under, where that isn't the first one. */
  readonly writtenKey?: string
}

/** One row of a record's table. Each rule gives a new row. */
export class Field<T, Missing = undefined, Unreadable = never> {
  declare protected readonly types: [T, Missing, Unreadable]
  /** Where the value stands; the first key that is present is read, the first of all written. */
  readonly keys: readonly string[]
  readonly kind: Kind<unknown>
  readonly rules: Rules

  constructor(keys: string | readonly string[], kind: Kind<unknown>, rules?: Rules) {
    this.keys = typeof keys === 'string' ? [keys] : keys
    this.kind = kind
    this.rules = rules ?? {
      missing: undefined,
      unreadable: 'fallback' in kind ? kind.fallback : fails,
      absent: undefined,
    }
  }

  /** A missing value becomes this one. */
  or(value: Substitute<T>): Field<T, never, Unreadable> {
    return this.#with({ missing: value })
  }

  /** A missing value fails the whole reading. */
  must(): Field<T, Fails, Unreadable> {
    return this.#with({ missing: fails })
  }

  /** An unreadable value becomes this one, in place of the kind's own fallback. */
  unreadable<Value extends Substitute<T> | undefined>(
    value: Value,
  ): Field<T, Missing, Value & undefined> {
    return this.#with({ unreadable: value })
  }

  /** An unreadable value fails the whole reading. */
  mustRead(): Field<T, Missing> {
    return this.#with({ unreadable: fails })
  }

  /** An absent value is written as `null`. */
  writeNull(): Field<T, Missing, Unreadable> {
    return this.#with({ absent: null })
  }

  /** An absent value is written as an empty text. */
  writeEmpty(): Field<T, Missing, Unreadable> {
    return this.#with({ absent: '' })
  }

  /** It is written under another key than the one that is read first. */
  writeAs(writtenKey: string): Field<T, Missing, Unreadable> {
    return this.#with({ writtenKey })
  }

  #with<M, U>(rules: Partial<Rules>): Field<T, M, U> {
    return new Field(this.keys, this.kind, { ...this.rules, ...rules })
  }
}
