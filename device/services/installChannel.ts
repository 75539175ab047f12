/*
 * Gives the same channel name on every call.
 */
import type { ServiceFactory } from '#device/Phone.ts'

export const installChannel: ServiceFactory<'vasdolly_provider'> = () => ({
  getChannelName: () => 'desktop',
})
