/*
 * Records the options that analytics start with, and does nothing more.
 */
import type { ServiceFactory } from '#device/Phone.ts'

export const analytics: ServiceFactory<'analytics'> = (phone) => ({
  initialize(options) {
    phone.record('analytics.initialize', options)
  },
})
