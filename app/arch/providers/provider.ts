import type { AnyNotifier, Notifier } from '#app/arch/providers/Notifier.ts'
import type { Kind } from '#app/arch/records/Field.ts'

/** One provider with one set of arguments. */
export interface ProviderRef<N extends AnyNotifier = AnyNotifier> {
  /** The same for all references that mean the same thing. */
  readonly key: string
  readonly provider: Provider<N>
  readonly args: object
}

export interface Provider<N extends AnyNotifier = AnyNotifier> {
  readonly name: string
  readonly keepAlive: boolean
  readonly create: () => N
}

type ArgsOf<N> = N extends Notifier<unknown, infer Args, unknown> ? Args : never

/** How each argument is read. Absent ones read as the kind's fallback: '' or 0 or `false`. */
type Kinds<Args> = { readonly [Name in keyof Args]-?: Kind<Args[Name]> }

/** Arguments as callers have them: an id may come as a number or a text. Flags may be left out. */
type Loose<Args> = {
  readonly [Name in keyof Args as Args[Name] extends boolean ? never : Name]: Given
} & {
  readonly [Name in keyof Args as Args[Name] extends boolean ? Name : never]?: Given
}
type Given = string | number | boolean | null | undefined

type NotifierClass<N> = (new () => N) & { readonly keepAlive: boolean }

let declarations = 0

/**
 * Declares a provider. A notifier with arguments declares how they are read, so that 5 and "5" meet
 * in one: `provider('gameDetails', GameDetails, { appId: text })`.
 */
export function provider<N extends AnyNotifier>(
  name: string,
  notifier: NotifierClass<N>,
  ...kinds: object extends ArgsOf<N> ? [] : [Kinds<ArgsOf<N>>]
): (...args: object extends ArgsOf<N> ? [] : [Loose<ArgsOf<N>>]) => ProviderRef<N> {
  const declared: Provider<N> = {
    name,
    keepAlive: notifier.keepAlive,
    create: () => new notifier(),
  }
  // Features are written apart, so two can choose the same name.
  const id = `${name} ${++declarations}`
  const readers = Object.entries((kinds[0] ?? {}) as Record<string, Kind<unknown>>)
  return (...given) => {
    const loose = (given[0] ?? {}) as Record<string, unknown>
    const args: Record<string, unknown> = {}
    for (const [key, { read, fallback }] of readers) {
      const value = loose[key]
      args[key] = (value === undefined || value === null ? undefined : read(value)) ?? fallback
    }
    return { key: id + JSON.stringify(Object.values(args)), provider: declared, args }
  }
}
