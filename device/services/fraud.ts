import { join } from 'node:path'
import { keptId } from '#device/keptId.ts'
import type { ServiceFactory } from '#device/Phone.ts'

/** Stands in for the maker's device check. */
export const fraud: ServiceFactory<'sm_fraud'> = ({ data }) => ({
  create: () => true,
  getDeviceId: () => keptId(join(data, 'fraud.json')).id,
})
