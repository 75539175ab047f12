/*
 * Passes starting, stopping and the control channel on to the phone's VPN, and answers questions
 * about the machine and the owner. A tap on the acceleration is told in two ways: as an event to
 * handles that listen, and as a yes to whoever asks later.
 */
import { getServers } from 'node:dns'
import type { ServiceFactory } from '#device/Phone.ts'
import { packageName } from '#device/services/info.ts'

export const vpnService: ServiceFactory<'vpn_service_plugin'> = (phone, session) => {
  const { owner, vpn } = phone
  // Kept for this run of the application: the next one wasn't opened by the tap.
  let wasTapped = false

  return {
    startVpnService: ({ notification_title, notification_description, payload }) =>
      vpn.start(notification_title, notification_description, payload),
    stopVpnService: () => vpn.stop(),
    connectControlChannel: ({ port }) => vpn.connect(port),

    getSystemDNSServer: () => getServers(),
    // Several connections become one text with spaces between them, and none an empty text.
    getNetworkInfo: () => ({ network: owner.connectivity.join(' ') }),

    getUserInstalledApks: () =>
      owner.ask('appList') === 'granted' ? [...owner.apps] : [packageName],
    toAppDetailsSetting() {
      phone.record('vpn_service_plugin.toAppDetailsSetting')
    },

    needOpenRunningScreen() {
      // Once a tap was found the answer stays yes, and `||=` no longer asks the owner.
      wasTapped ||= owner.take('accelerationTap') !== null
      return wasTapped
    },
    listen(calls) {
      const stop = owner.listen('accelerationTap', () => {
        session.tell(calls, 'vpn_service_notification')
      })
      session.onClose(calls, stop)
    },

    getPlatformLoginStatus() {
      // Stands in for a missing login, so the JSON has both fields either way.
      const { pkey, brimlo_id } = owner.login ?? { pkey: '', brimlo_id: '-1' }
      return JSON.stringify({ pkey, brimlo_id })
    },
    clearPlatformLoginStatus() {
      owner.setLogin(null)
    },
  }
}
