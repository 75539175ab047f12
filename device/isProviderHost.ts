/*
 * Matches the provider's domain and its subdomains; the dot keeps `notexample.com` out of
 * `example.com`.
 */
import type { Provider } from '#device/Phone.ts'

export function isProviderHost({ domain }: Provider, host: string): boolean {
  const name = host.toLowerCase()
  return name === domain || name.endsWith(`.${domain}`)
}
