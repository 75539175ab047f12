import { lookup } from 'node:dns/promises'
import { isWithin } from '#app/platform/hosts.ts'
import { PlatformException } from '#app/platform/PlatformException.ts'
import type { Provider, ServiceFactory } from '#device/Phone.ts'

export const names: ServiceFactory<'names'> = ({ owner, provider }) => ({
  async lookup(host) {
    const addresses = owner.online && host ? await findAddresses(provider, host) : []
    if (addresses.length === 0) throw new PlatformException('not_found', `No address for "${host}"`)
    return addresses
  },
})

/** IPv4 addresses of a host name, none for one that isn't known. */
export async function findAddresses(provider: Provider, host: string): Promise<string[]> {
  if (provider.local && isWithin(host, provider.domain)) return ['127.0.0.1']
  const found = await lookup(host, { all: true, family: 4 }).catch(() => [])
  // An address in place of a name comes back as it is, of whatever family.
  return found.filter(({ family }) => family === 4).map(({ address }) => address)
}
