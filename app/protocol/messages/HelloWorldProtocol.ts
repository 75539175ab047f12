import { text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'
import { Protocol } from '#app/protocol/Protocol.ts'

/** Does nothing but log; stands for page events that concern nobody here. */
export class HelloWorldProtocol extends record({ message: text('message') }, Protocol) {
  override readonly kind = 'helloWorld'
}
