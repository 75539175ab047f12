import { strictNumber } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'
import { Protocol } from '#app/protocol/Protocol.ts'

export class VibrateProtocol extends record(
  {
    /** Milliseconds to wait before. */
    delay: strictNumber('delay'),
    /** The pattern: one, or several shocks. */
    type: strictNumber('type'),
  },
  Protocol,
) {
  override readonly kind = 'vibrate'
}
