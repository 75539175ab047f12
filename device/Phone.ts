import { mkdirSync } from 'node:fs'
import { join } from 'node:path'
import type { AnyService, Contract, Service } from '#app/platform/Contract.ts'
import type { SecurityChannel } from '#app/platform/contract/channels.ts'
import type { ShownAddresses } from '#app/platform/contract/phone.ts'
import type { Preference } from '#app/platform/contract/storage.ts'
import type { Transport } from '#app/platform/wire.ts'
import { type Login, Owner } from '#device/Owner.ts'
import { folders } from '#device/paths.ts'
import { Session } from '#device/Session.ts'
import { StoredFile } from '#device/StoredFile.ts'
import { services } from '#device/services.ts'
import { TranslationBall } from '#device/TranslationBall.ts'
import { VpnService } from '#device/vpn/VpnService.ts'
import { removeDrafts } from '#device/writeWhole.ts'

/** The provider that the phone talks to: its domain, and where its hosts really are. */
export interface Provider {
  /** Its hosts are this domain and everything below it. */
  readonly domain: string
  /** Ports of this machine that stand for the hosts of a provider played here. */
  readonly local?: { readonly http: number; readonly https: number }
  /** Certificate that the phone trusts for it, as PEM. */
  readonly certificate?: string
  /** Signs requests as a provider played here expects it. The real one's way is not known. */
  readonly sign?: (parts: Parameters<SecurityChannel['getZKey']>[0]) => string
}

export interface PhoneOptions {
  /** Folder that holds everything the phone keeps. */
  readonly data: string
  readonly provider: Provider
  readonly login?: Login | null
  readonly apps?: readonly string[]
  /** Hands web links to this machine's browser, besides writing them down. */
  readonly openLinks?: boolean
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
  readonly openLinks: boolean
  readonly owner: Owner
  readonly preferences: StoredFile<Readonly<Record<string, Preference>>>
  readonly vpn = new VpnService(this)
  readonly ball = new TranslationBall()
  readonly acts: Act[] = []
  /** Set by the server that serves the application. */
  addresses: ShownAddresses = { files: '', media: '' }
  readonly #cleaning: NodeJS.Timeout
  #running: Session | undefined

  constructor({ data, provider, login = null, apps = [], openLinks = false }: PhoneOptions) {
    this.data = data
    this.provider = provider
    this.openLinks = openLinks
    for (const folder of Object.values(folders)) {
      mkdirSync(join(data, 'files', folder), { recursive: true, mode: 0o700 })
    }
    // What an earlier run left can wait until the application is on screen.
    const started = Date.now()
    this.#cleaning = setTimeout(() => void removeDrafts(data, started), 10_000).unref()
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
        service.then(
          (ready) => made.set(group, ready),
          () => {},
        )
      }
      return made.get(group)
    })
    this.#running = session
    return session
  }

  /** Ends the application and its acceleration, and waits until its preferences are kept. */
  async close(): Promise<void> {
    clearTimeout(this.#cleaning)
    this.#running?.end()
    await Promise.all([this.vpn.stop(), this.preferences.settle()])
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
  return factory(phone, session) as AnyService
}
