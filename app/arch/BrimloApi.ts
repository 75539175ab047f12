import { BrimloAccKeyValues } from '#app/arch/BrimloAccKeyValues.ts'
import type { ApiBases } from '#app/platform/hosts.ts'
import { hosts } from '#app/platform/surroundings.ts'

/** The provider's addresses, of the one that the settings name: the real one or the one for tests. */
export function currentApi(): ApiBases {
  return BrimloAccKeyValues.apiMode.get() === 1 ? hosts().test : hosts().production
}

type Parameters = Readonly<Record<string, string>>

/** The address of a page or call of the API; parameters win over those that the path names. */
export function createApiUrl(path: string, parameters?: Parameters): URL {
  return join(currentApi().api, path, parameters)
}

export function createWebUrl(path: string, parameters?: Parameters): URL {
  return join(currentApi().web, path, parameters)
}

function join(base: string, path: string, parameters: Parameters = {}): URL {
  const url = new URL(base + path)
  for (const [name, value] of Object.entries(parameters)) url.searchParams.set(name, value)
  return url
}
