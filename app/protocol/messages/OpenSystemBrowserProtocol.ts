/*
 * Message of kind `openSystemBrowser` whose single field of its own is `url`, a text.
 */
import { text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'
import { Protocol } from '#app/protocol/Protocol.ts'

export class OpenSystemBrowserProtocol extends record({ url: text('url') }, Protocol) {
  override readonly kind = 'openSystemBrowser'
}
