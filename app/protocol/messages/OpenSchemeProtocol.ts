import { text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'
import { Protocol } from '#app/protocol/Protocol.ts'

/** Opens another application. */
export class OpenSchemeProtocol extends record(
  {
    scheme: text('scheme'),
    /** Opened when nobody takes the first. */
    schemeUrl: text('scheme_url'),
  },
  Protocol,
) {
  override readonly kind = 'openScheme'
}
