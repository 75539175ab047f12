/*
 * Reports a connection for as long as the phone's VPN runs.
 */
import type { ServiceFactory } from '#device/Phone.ts'

export const platformService: ServiceFactory<'brimlo_platform_service'> = ({ vpn }) => ({
  isAccConnected: () => vpn.isRunning,
})
