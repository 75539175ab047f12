import type { ShownAddresses } from '#app/platform/contract/phone.ts'
import { isWithin, type ProviderHosts, providerHosts } from '#app/platform/hosts.ts'
import { platform } from '#app/platform/platform.ts'

let provider: ProviderHosts | undefined
let providerDomain: string | undefined
let addresses: ShownAddresses | undefined

/** Asks the phone once, at start-up, for what other code must know without waiting. */
export async function loadSurroundings(): Promise<void> {
  const [domain, shown] = await Promise.all([platform.info.provider(), platform.info.addresses()])
  provider = providerHosts(domain)
  providerDomain = domain
  addresses = shown
}

export function hosts(): ProviderHosts {
  return loaded(provider)
}

/** Whether an address is the provider's own: only such ones learn who the user is. */
export function isBrimloHost(url: string | URL): boolean {
  return isWithin(new URL(url).hostname, loaded(providerDomain))
}

/** Where the page finds one of the application's files. */
export function fileAddress(path: string): string {
  return loaded(addresses).files + path.split('/').map(encodeURIComponent).join('/')
}

/** Where the page finds a picture, video or sound of the network, with bytes that it may read. */
export function mediaAddress(url: string): string {
  return loaded(addresses).media + encodeURIComponent(url)
}

function loaded<T>(value: T | undefined): T {
  if (value === undefined) throw new Error('Call loadSurroundings() first')
  return value
}
