/*
 * Reads how a permission stands, or asks the owner for it.
 */
import type { ServiceFactory } from '#device/Phone.ts'

export const permissions: ServiceFactory<'permissions'> = ({ owner }) => ({
  status: (kind) => owner.permission(kind),
  request: (kind) => owner.ask(kind),
})
