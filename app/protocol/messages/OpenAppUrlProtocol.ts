import { text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'
import { Protocol } from '#app/protocol/Protocol.ts'

/** Opens a place in another application. */
export class OpenAppUrlProtocol extends record(
  {
    deepLink: text('deep_link'),
    /** The web page that stands in when no application takes the link. */
    url: text('url'),
  },
  Protocol,
) {
  override readonly kind = 'openAppURL'
}
