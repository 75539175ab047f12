import { createHash } from 'node:crypto'
import type { FeatureFactory } from '#sandbox/Feature.ts'

export const auth: FeatureFactory = () => ({
  'GET /account/logout': { login: true, handle: () => null },

  /** A device keeps its token. */
  'POST /rc/box_data/callback': ({ form, query }) => ({
    brimlo_token: createHash('sha256')
      .update(form.box_data ?? query.imei ?? '')
      .digest('base64url'),
  }),
})
