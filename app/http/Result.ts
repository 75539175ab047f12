import { FormatException, isJsonMap, type Json } from '#app/arch/records/readJson.ts'

const statuses = [
  'ok',
  'failed',
  'login',
  'relogin',
  'expired',
  'ignore',
  'name_verify',
  'show_captcha',
  'need_bind_phone',
  'need_alipay_verify',
  'lack_token',
  'protocol',
  'pay_password',
  'verify_pay',
  'without_pass',
  'alert',
] as const

export type ResultStatus = (typeof statuses)[number]

/** What the provider's APIs answer. */
export interface Result<T = Json> {
  /** `ignore` for a missing or unknown one. */
  readonly status: ResultStatus
  /** Meant for the user. */
  readonly msg: string
  readonly version: string
  /** A protocol message to run. */
  readonly protocol: string | undefined
  readonly result: T | undefined
}

/** Reads an answer's envelope; what it holds goes through `decode`. */
export function readResult<T>(json: unknown, decode: (result: Json) => T): Result<T> {
  if (!isJsonMap(json)) throw new FormatException('The answer is no JSON object')
  const { status, result = null } = json
  return {
    status: statuses.find((known) => known === status) ?? 'ignore',
    msg: textOf(json.msg) ?? '',
    version: textOf(json.version) ?? '',
    protocol: textOf(json.protocol),
    result: result === null ? undefined : decode(result),
  }
}

function textOf(value: Json | undefined): string | undefined {
  if (value === undefined || value === null) return undefined
  if (typeof value !== 'string') throw new FormatException('The answer’s texts are no texts')
  return value
}
