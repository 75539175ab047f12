import type { Notifier } from '#app/arch/providers/Notifier.ts'
import type { Kind } from '#app/arch/records/Field.ts'

/** One provider with one set of arguments. */
export interface ProviderRef<N extends Notifier<unknown, unknown> = Notifier<unknown, unknown>> {
  /** The same for all references that mean the same thing. */
  readonly key: string
  readonly provider: Provider<N>
  readonly args: object
}

export interface Provider<N extends Notifier<unknown, unknown> = Notifier<unknown, unknown>> {
  readonly name: string
  readonly keepAlive: boolean
  readonly create: () => N
}

type ArgsOf<N> = N extends Notifier<unknown, infer Args> ? Args : never

/** How each argument is read. Absent ones read as the kind's fallback: '' or 0 or `false`. */
type Kinds<Args> = { readonly [Name in keyof Args]-?: Kind<Args[Name]> }

/** Arguments as callers have them: an id may come as a number or a text. */
type Loose<Args> = { readonly [Name in keyof Args]?: string | number | boolean | null | undefined }

type NotifierClass<N> = (new () => N) & { readonly keepAlive: boolean }

/**
 * Declares a provider. A notifier with arguments declares how they are read, so that 5 and "5" meet
 * in one: `provider('gameDetails', GameDetails, { appId: text })`.
 */
export function provider<N extends Notifier<unknown, unknown>>(
  name: string,
  notifier: NotifierClass<N>,
  ...kinds: object extends ArgsOf<N> ? [] : [Kinds<ArgsOf<N>>]
): (...args: object extends ArgsOf<N> ? [] : [Loose<ArgsOf<N>>]) => ProviderRef<N> {
  const declared: Provider<N> = {
    name,
    keepAlive: notifier.keepAlive,
    create: () => new notifier(),
  }
  const readers = Object.entries((kinds[0] ?? {}) as Record<string, Kind<unknown>>)
  return (...given) => {
    const loose = (given[0] ?? {}) as Record<string, unknown>
    const args: Record<string, unknown> = {}
    for (const [key, { read, fallback }] of readers) {
      const value = loose[key]
      args[key] = (value === undefined || value === null ? undefined : read(value)) ?? fallback
    }
    const key = readers.length > 0 ? `${name} ${JSON.stringify(Object.values(args))}` : name
    return { key, provider: declared, args }
  }
}
