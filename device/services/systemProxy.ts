/*
 * Hands out the owner's proxy setting as it stands at each call.
 */
import type { ServiceFactory } from '#device/Phone.ts'

export const systemProxy: ServiceFactory<'system_proxy_native'> = ({ owner }) => ({
  getSystemProxy: () => owner.systemProxy,
})
