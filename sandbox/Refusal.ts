/** A request that didn't pass a check. The message goes to the client. */
export class Refusal extends Error {
  override readonly name = 'Refusal'
}
