import { createHmac } from 'node:crypto'
import type { SecurityChannel } from '#app/platform/contract/channels.ts'
import { nonceAlphabet } from '#app/platform/nonce.ts'
import { sameText } from '#device/sameText.ts'
import { Refusal } from '#sandbox/Refusal.ts'
import type { ReplayGuard } from '#sandbox/ReplayGuard.ts'
import type { SandboxRequest } from '#sandbox/SandboxRequest.ts'

/** Opens nothing but this sandbox. */
const signingKey = 'Zx81mQv0-sandbox-signing-5tLr2'

/**
 * The signature "zkey" of a request, as the phone's security channel makes it: `path` ends in "/",
 * and `deviceId` is the device's id followed directly by the user's.
 */
export function zKey({
  path,
  timestamp,
  nonce,
  deviceId,
}: Parameters<SecurityChannel['getZKey']>[0]): string {
  return createHmac('sha256', signingKey)
    .update([path, timestamp, nonce, deviceId].join('\n'))
    .digest('hex')
}

export function checkSignature({ path, query }: SandboxRequest, guard: ReplayGuard): void {
  const { zkey = '', nonce = '', _time = '', brimlo_id = '' } = query
  const device = query.imei ?? query.device_id ?? ''
  const expected = zKey({
    path: path.endsWith('/') ? path : `${path}/`,
    timestamp: _time,
    nonce,
    deviceId: device + brimlo_id,
  })
  if (!sameText(zkey, expected)) throw new Refusal('签名错误')
  guard.check(nonce, _time)
  const alphabet = nonceAlphabet(Number(_time))
  const isOfThatDay = [...nonce].every((character) => alphabet.includes(character))
  if (nonce.length !== alphabet.length || !isOfThatDay) throw new Refusal('签名错误')
}
