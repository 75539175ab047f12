/*
 * Does no more with a touch effect than record it, a vibration with its pattern.
 */
import type { ServiceFactory } from '#device/Phone.ts'

export const touch: ServiceFactory<'touch'> = (phone) => ({
  lightImpact() {
    phone.record('touch.lightImpact')
  },

  vibrate(pattern) {
    phone.record('touch.vibrate', pattern)
  },
})
