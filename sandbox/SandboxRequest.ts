import type { IncomingHttpHeaders, IncomingMessage } from 'node:http'
import { buffer } from 'node:stream/consumers'
import type { Login } from '#device/Owner.ts'
import { findUser } from '#sandbox/users.ts'

export type Fields = Readonly<Record<string, string | undefined>>

/** A request as the features read it and the log keeps it. */
export class SandboxRequest {
  readonly method: string
  readonly host: string
  /** As the address spells it, without the query. */
  readonly path: string
  readonly query: Fields
  readonly headers: IncomingHttpHeaders
  /** What was sent; of an encrypted body, what it held. */
  body: Buffer

  constructor({ method = 'GET', url = '/', headers }: IncomingMessage, body: Buffer) {
    const [path = '', query] = url.split(/\?(.*)/s)
    this.method = method
    this.host = (headers.host ?? '').replace(/:\d+$/, '')
    this.path = path
    this.query = Object.fromEntries(new URLSearchParams(query))
    this.headers = headers
    this.body = body
  }

  get cookies(): Fields {
    const pairs = (this.headers.cookie ?? '').split(/; */)
    return Object.fromEntries(pairs.map((pair) => pair.split(/=(.*)/s).slice(0, 2)))
  }

  get json(): unknown {
    return JSON.parse(this.body.toString())
  }

  /** The body's fields, whether they came as a form or as JSON, which is what encrypted bodies hold. */
  get form(): Fields {
    const text = this.body.toString()
    if (!text.startsWith('{')) return Object.fromEntries(new URLSearchParams(text))
    const fields = Object.entries(JSON.parse(text) as object)
    return Object.fromEntries(
      fields.map(([name, value]) => [
        name,
        typeof value === 'string' ? value : JSON.stringify(value),
      ]),
    )
  }

  get user(): Login | undefined {
    return findUser(this.cookies.pkey) ?? findUser(this.query.pkey)
  }
}

export async function readRequest(incoming: IncomingMessage): Promise<SandboxRequest> {
  return new SandboxRequest(incoming, await buffer(incoming))
}
