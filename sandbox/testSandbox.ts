import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { request } from 'undici'
import { makeNonce } from '#app/platform/nonce.ts'
import { zKey } from '#sandbox/signature.ts'
import { type Sandbox, startSandbox } from '#sandbox/startSandbox.ts'

/** A sandbox for one test: `await using sandbox = await testSandbox()`. */
export async function testSandbox(): Promise<Sandbox & AsyncDisposable> {
  const data = mkdtempSync(join(tmpdir(), 'sandbox-'))
  const sandbox = await startSandbox({ data })
  return Object.assign(sandbox, {
    async [Symbol.asyncDispose]() {
      await sandbox.close()
      rmSync(data, { recursive: true, force: true })
    },
  })
}

interface Question {
  readonly query?: Readonly<Record<string, string>>
  readonly headers?: Readonly<Record<string, string>>
  /** Fields of a form; makes the request a POST. */
  readonly form?: Readonly<Record<string, string>>
}

/** Asks the sandbox without a phone. */
export async function ask(
  { provider }: Sandbox,
  path: string,
  { query = {}, headers = {}, form }: Question = {},
) {
  const {
    statusCode,
    headers: answered,
    body,
  } = await request(
    `http://127.0.0.1:${provider.local.http}${path}?${new URLSearchParams(query)}`,
    {
      method: form ? 'POST' : 'GET',
      headers: { host: `api.${provider.domain}`, ...headers },
      body: form && new URLSearchParams(form).toString(),
    },
  )
  const bytes = Buffer.from(await body.arrayBuffer())
  return {
    code: statusCode,
    headers: answered,
    bytes,
    get envelope() {
      return JSON.parse(bytes.toString())
    },
  }
}

/** The query of a request that is signed as the application signs it. */
export function signed(
  path: string,
  seconds = Math.floor(Date.now() / 1000),
  nonce = makeNonce(seconds),
) {
  const parts = { imei: 'device-1', brimlo_id: '7', nonce, _time: String(seconds) }
  const zkey = zKey({
    path,
    timestamp: parts._time,
    nonce: parts.nonce,
    deviceId: parts.imei + parts.brimlo_id,
  })
  return { ...parts, zkey }
}
