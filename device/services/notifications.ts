/*
 * Answers from the owner's permission whether notifications are on, passes cancellations to the
 * owner, and merely records requests to open settings.
 */
import type { ServiceFactory } from '#device/Phone.ts'

export const notifications: ServiceFactory<'notifications'> = (phone) => ({
  enabled: () => phone.owner.permission('notification') === 'granted',

  cancel(id) {
    phone.owner.cancel(id)
  },

  openSettings() {
    phone.record('notifications.openSettings')
  },

  openGeneralSettings() {
    phone.record('notifications.openGeneralSettings')
  },
})
