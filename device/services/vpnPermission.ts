/*
 * Turns the owner's VPN permission into yes or no, as it stands or after asking.
 */
import type { ServiceFactory } from '#device/Phone.ts'

export const vpnPermission: ServiceFactory<'vpn_permission'> = ({ owner }) => ({
  checkVpnPermission: () => owner.permission('vpn') === 'granted',
  requestVpnPermission: () => owner.ask('vpn') === 'granted',
})
