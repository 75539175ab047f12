import { flag, text } from '#app/arch/records/fields.ts'
import type { JsonMap } from '#app/arch/records/readJson.ts'
import { record } from '#app/arch/records/record.ts'
import { type ProtocolType, wireKeyOf } from '#app/protocol/protocolTypes.ts'

/**
 * A message of the application's command language. Pages, links, server-described views and the
 * application's own code produce them; the runner of its kind carries one out.
 *
 *     export class HelloWorldProtocol extends record({ message: text('message') }, Protocol) {
 *       override readonly kind = 'helloWorld'
 *     }
 */
export abstract class Protocol extends record({
  openSource: text('open_source'),
  pageIdentifier: text('page_identifier'),
  /** Whether the user must be signed in first. */
  needLogin: flag('need_login').or(false),
  /** The page it came from. */
  pSrc: text('p_src'),
}) {
  abstract readonly kind: ProtocolType

  toJsonWithProtocolType(): JsonMap {
    const json = this.toJson()
    return 'protocol_type' in json ? json : { ...json, protocol_type: wireKeyOf(this.kind) }
  }

  /** The message as a link that this application reads. */
  override toString(): string {
    return `brimlo://${JSON.stringify(this.toJsonWithProtocolType())}`
  }
}
