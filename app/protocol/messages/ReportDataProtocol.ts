import { record } from '#app/arch/records/record.ts'
import { Protocol } from '#app/protocol/Protocol.ts'

/** Asks for all that was tracked to be sent now. */
export class ReportDataProtocol extends record({}, Protocol) {
  override readonly kind = 'reportData'
}
