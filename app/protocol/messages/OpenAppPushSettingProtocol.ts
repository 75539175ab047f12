/*
 * Message of kind `openAppPushSetting`, carrying one text, `source`, read from the key `source`.
 */
import { text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'
import { Protocol } from '#app/protocol/Protocol.ts'

export class OpenAppPushSettingProtocol extends record({ source: text('source') }, Protocol) {
  override readonly kind = 'openAppPushSetting'
}
