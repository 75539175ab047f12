import { IBrimloRouteNavigator } from '#app/arch/IBrimloRouteNavigator.ts'
import type { OpenRouterPathProtocol } from '#app/protocol/messages/navigation.ts'

/** Carries out the message that opens a page by its path. */
export async function openRouterPath({
  path = '',
  params = {},
}: OpenRouterPathProtocol): Promise<void> {
  const absolute = path.startsWith('/') ? path : `/${path}`
  await IBrimloRouteNavigator.get.push(absolute, { queryParameters: params, object: params })
}
