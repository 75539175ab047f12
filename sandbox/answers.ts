import type { OutgoingHttpHeaders } from 'node:http'

type Status =
  | 'ok'
  | 'failed'
  | 'login'
  | 'relogin'
  | 'expired'
  | 'ignore'
  | 'name_verify'
  | 'show_captcha'
  | 'need_bind_phone'
  | 'need_alipay_verify'
  | 'lack_token'
  | 'protocol'
  | 'pay_password'
  | 'verify_pay'
  | 'without_pass'
  | 'alert'

/** The form of every API answer. */
export class Envelope {
  readonly status: Status
  readonly msg: string
  readonly version = '1.0'
  /** A message for the application to run, as JSON text. */
  readonly protocol: string | null
  readonly result: unknown

  constructor(
    status: Status,
    {
      msg = '',
      protocol = null,
      result = null,
    }: { msg?: string; protocol?: string | null; result?: unknown } = {},
  ) {
    this.status = status
    this.msg = msg
    this.protocol = protocol
    this.result = result
  }
}

/** An answer without an envelope: a page, a picture, an HTTP error. */
export class PlainAnswer {
  readonly code: number
  readonly headers: Readonly<OutgoingHttpHeaders>
  readonly body: string | Uint8Array

  constructor(
    code: number,
    body: string | Uint8Array = '',
    headers: Readonly<OutgoingHttpHeaders> = {},
  ) {
    this.code = code
    this.headers = headers
    this.body = body
  }
}
