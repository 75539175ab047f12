import { text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'
import { Protocol } from '#app/protocol/Protocol.ts'

export class OpenWXMiniProgramProtocol extends record(
  {
    /** Names the mini program. */
    userName: text('userName'),
    /** A page of it; its first one otherwise. */
    path: text('path'),
  },
  Protocol,
) {
  override readonly kind = 'openWXMiniProgram'
}
