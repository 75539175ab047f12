import type { Login } from '#device/Owner.ts'
import { sameText } from '#device/sameText.ts'

/** The user whose login a phone holds from the start. */
export const testUser: Login = {
  brimlo_id: '21840316',
  pkey: 'MTc2NzE0NTYwMC4yMV8yMTg0MDMxNnNhbmRib3g=',
}

export function findUser(pkey: string | undefined): Login | undefined {
  return pkey && sameText(pkey, testUser.pkey) ? testUser : undefined
}
