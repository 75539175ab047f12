/*
 * Reads the id and its newness once, when the service is made, so both answers stay the same until
 * it is made anew.
 */
import { join } from 'node:path'
import { keptId } from '#device/keptId.ts'
import type { ServiceFactory } from '#device/Phone.ts'

export const security: ServiceFactory<'brimlo_security'> = ({ data, provider }) => {
  const { id, isNew } = keptId(join(data, 'device.json'))
  return {
    getDeviceUniqueId: () => id,
    isNewDevice: () => isNew,
    // A provider that doesn't sign leads to null.
    getZKey: (parts) => provider.sign?.(parts) ?? null,
    // Nothing else of this phone reports who uses it.
    androidResetDeviceIdAndBrimloId: () => true,
  }
}
