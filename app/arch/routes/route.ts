import { BrimloRouteBase, type RouteValues } from '#app/arch/routes/BrimloRouteBase.ts'

/** Servers send ids as texts and as numbers. */
export type Id = string | number

type Write<T> = (value: T | undefined) => unknown

/** A row of a route's table: the key that an argument is written to, and how. */
class Parameter<T> {
  readonly key: string
  readonly write: Write<T>
  readonly always: boolean

  constructor(key: string, write: Write<T>, always: boolean) {
    this.key = key
    this.write = write
    this.always = always
  }
}

type Arguments<Table> = {
  readonly [Name in keyof Table]?: Table[Name] extends Parameter<infer T> ? T : never
}

/** The key is there even when its value isn't. */
export function always<T>(key: string, write: Write<T> = (value) => value) {
  return new Parameter(key, write, true)
}

/** The key is left out when there is no value. */
export function ifSet<T>(key: string, write: Write<T> = (value) => value) {
  return new Parameter(key, write, false)
}

/** A map with a table of its own. */
export function nested<Table extends object>(key: string, table: Table) {
  return always<Arguments<Table>>(key, (args) => writeTable(table, args))
}

/**
 * The base class of a route: its segment, the route above it, and what its arguments become in
 * `queryParameters` and `object`. A plain value in these tables stands under its own name.
 *
 *     export class AtRoute extends route('/at', MessageCenterModuleRoute, {
 *       name: always<string>('name'),
 *       message_type: '16',
 *     }) {}
 */
export function route<Query extends object = object, Extra extends object = object>(
  path: string,
  Parent?: new () => BrimloRouteBase,
  query?: Query,
  extra?: Extra,
) {
  return class extends BrimloRouteBase {
    readonly path = path
    override readonly parent = Parent && new Parent()
    override readonly queryParameters: RouteValues | undefined
    override readonly object: RouteValues | undefined

    constructor(args?: Arguments<Query & Extra>) {
      super()
      this.queryParameters = query && writeTable(query, args)
      this.object = extra && writeTable(extra, args)
    }
  }
}

function writeTable(table: object, args: RouteValues = {}): RouteValues {
  const values: Record<string, unknown> = {}
  for (const [name, row] of Object.entries(table)) {
    if (row instanceof Parameter) {
      const value = row.write(args[name])
      if (row.always || value !== undefined) values[row.key] = value
    } else {
      values[name] = row
    }
  }
  return values
}
