import { mkdirSync } from 'node:fs'
import { join } from 'node:path'
import type { AnyService, Contract, Service } from '#app/platform/Contract.ts'
import type { Preference } from '#app/platform/contract/storage.ts'
import type { Transport } from '#app/platform/wire.ts'
import { type Login, Owner } from '#device/Owner.ts'
import { folders } from '#device/paths.ts'
import { Session } from '#device/Session.ts'
import { StoredFile } from '#device/StoredFile.ts'
import { services } from '#device/services.ts'

/** The provider that the phone talks to: its domain, and where its hosts really are. */
export interface Provider {
  /** Its hosts are this domain and everything below it. */
  readonly domain: string
  /** Ports of this machine that stand for the hosts of a provider played here. */
  readonly local?: { readonly http: number; readonly https: number }
  /** Certificate that the phone trusts for it, as PEM. */
  readonly certificate?: string
}

export interface PhoneOptions {
  /** Folder that holds everything the phone keeps. */
  readonly data: string
  readonly provider: Provider
  readonly login?: Login | null
  readonly apps?: readonly string[]
}

/** Something the phone can only write down: a vibration, a link it has no application for. */
export interface Act {
  readonly what: string
  readonly details: unknown
}

/** Makes one group of the contract for one running application. */
export type ServiceFactory<Name extends keyof Contract> = (
  phone: Phone,
  session: Session,
) => Service<Contract[Name]>

/** A phone that lives as long as its data folder. It runs one application at a time. */
export class Phone {
  readonly data: string
  readonly provider: Provider
  readonly owner: Owner
  readonly preferences: StoredFile<Readonly<Record<string, Preference>>>
  readonly acts: Act[] = []
  #running: Session | undefined

  constructor({ data, provider, login = null, apps = [] }: PhoneOptions) {
    this.data = data
    this.provider = provider
    for (const folder of Object.values(folders)) {
      mkdirSync(join(data, 'files', folder), { recursive: true, mode: 0o700 })
    }
    this.owner = new Owner(data, { login, apps })
    this.preferences = new StoredFile(join(data, 'preferences.json'), {})
  }

  /** Runs the application at the other end of `transport`; one that ran before is over. */
  run(transport: Transport): Session {
    this.#running?.end()
    const made = new Map<string, Promise<AnyService | undefined> | AnyService | undefined>()
    const session = new Session(transport, (group) => {
      if (!made.has(group)) {
        const service = make(group, this, session)
        made.set(group, service)
        // From now on without a detour, so that calls run as they come.
        if (service instanceof Promise)
          void service.then(
            (ready) => made.set(group, ready),
            () => {},
          )
      }
      return made.get(group)
    })
    this.#running = session
    return session
  }

  close(): void {
    this.#running?.end()
  }

  /** Writes down what a desktop can't do, for tests and for the owner's panel. */
  record(what: string, details: unknown = null): void {
    this.acts.push({ what, details })
  }
}

async function make(
  group: string,
  phone: Phone,
  session: Session,
): Promise<AnyService | undefined> {
  if (!Object.hasOwn(services, group)) return undefined
  const factory = (await services[group as keyof typeof services]()) as ServiceFactory<never>
  return factory(phone, session) as unknown as AnyService
}
