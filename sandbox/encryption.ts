import {
  constants,
  createCipheriv,
  createDecipheriv,
  createHash,
  createPrivateKey,
  privateDecrypt,
  privateEncrypt,
  randomBytes,
} from 'node:crypto'
import { gunzipSync } from 'node:zlib'
import { aesBodyVector, answerKey, desBodyVector } from '#app/platform/keys.ts'
import { desKey } from '#device/desKey.ts'
import { Refusal } from '#sandbox/Refusal.ts'
import type { Fields } from '#sandbox/SandboxRequest.ts'

/** The private half of the application's `serverPublicKey`: a test key that protects nothing. */
const privateKey = createPrivateKey(`-----BEGIN PRIVATE KEY-----
MIICdwIBADANBgkqhkiG9w0BAQEFAASCAmEwggJdAgEAAoGBAPKGPFMRVM/dae7S
jXQwxVb/SDPpl/3LQQBgCMwAhOILqDU6nyN+/4TPtb+pvwxtswwkIQvAPUFaOu+e
ghJDgex8rJPqwvzNnMRbf4HtqxQWQkwj8Ph2lKLb6kteS+IVgM3CAsF84u5/3bhN
dxsKu09dHq3laKUJvP8alIKgx89lAgMBAAECgYBwSVROxXx2DTaJu3SAsj/76o/8
cQ/NErkSumP4R9k+a1VC59Rcc+VMEXs9tRLeZz/5xBSEw0nZIzScUtA4ModJFyjJ
lnrnZu10keonhoYawdq4VPKzQ8eJoIFeatLmwazPVYb1FVzMkiLZG/YIcEMzeOnb
4LhjBaY/6Gt12YfxNQJBAPnhmlxUbaFiQV/jw9/beRbOC+vRf/h3HjNLxpmsv6Tj
TBW/YHK+gD9NyyXkriaLKxNX6ckHUlogv4sMGrBoHUcCQQD4doPz2xVwRewrrxnv
J4yN5fHPS2ZQySERyOxJbqJuSlPMfVXQ3YlEgdOIjXgz5Ou8IILFVbDTBIGmRGCS
2lPzAkEApBTKIXqnCmPUfby38BTTrG/cUBsfJu5A/HnzjRFsPj+qxFUIZhBFckwI
63cAC/sya988em6+WsRKQmnOVKvpHQJBAJrFeLzWpCwj4lHz6TvIbw2VR2PRnBKG
t0rU1huIBzacpkajbGmHFpLOLG7LcS0iVJYDynISRuuryvc/cMkJp3ECQBfxK4kW
8abIuPe0miK8MoYwjNSZcR1svfod0bn0wBOPLb/xdGVGXd4Ge36nh8d1CTY9aAFB
GSBQBDExw4HhY7k=
-----END PRIVATE KEY-----`)

/** What an encrypted body held; `time` is the query's "time_", which its "sid" seals. */
export function openBody({ key = '', data = '', sid }: Fields, time: string): Buffer {
  if (sid !== md5(key + time) + md5(data)) throw new Refusal('请求数据校验失败')
  try {
    const bodyKey = unseal(Buffer.from(key, 'base64'))
    const cipher =
      bodyKey.length === 8
        ? createDecipheriv('des-ede3-cbc', desKey(bodyKey), desBodyVector)
        : createDecipheriv('aes-128-cbc', bodyKey, aesBodyVector)
    return gunzipSync(Buffer.concat([cipher.update(data, 'base64'), cipher.final()]))
  } catch {
    throw new Refusal('请求数据解密失败')
  }
}

/** Removes the PKCS#1 v1.5 padding by hand, as Node.js refuses to. */
function unseal(sealed: Buffer): Buffer {
  const block = privateDecrypt({ key: privateKey, padding: constants.RSA_NO_PADDING }, sealed)
  const end = block.indexOf(0, 2)
  if (block.readUInt16BE() !== 2 || end < 10) throw new Error('Not a sealed key')
  return block.subarray(end + 1)
}

/** An answer's result as the accelerator's API hides it: base64 in lines. */
export function encipherResult(result: unknown): string {
  const cipher = createCipheriv('aes-128-cbc', answerKey, answerKey)
  const text = cipher.update(JSON.stringify(result), 'utf8', 'base64') + cipher.final('base64')
  return text.replace(/.{76}/g, '$&\n')
}

/** A script for the application to run in web pages, which only the provider can have sealed. */
export function sealScript(script: string): { p1: string; p2: string; p3: string } {
  const key = randomBytes(8)
  const cipher = createCipheriv('des-ede3-cbc', desKey(key), desBodyVector)
  return {
    p1: cipher.update(script, 'utf8', 'base64') + cipher.final('base64'),
    p2: md5(script),
    p3: privateEncrypt(privateKey, key).toString('base64'),
  }
}

function md5(text: string): string {
  return createHash('md5').update(text).digest('hex')
}
