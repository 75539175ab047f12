import { type KeyObject, randomBytes, sign } from 'node:crypto'

/** Tags of the few ASN.1 types that a certificate is made of. */
const tags = {
  integer: 0x02,
  bitString: 0x03,
  octetString: 0x04,
  objectId: 0x06,
  utf8: 0x0c,
  utcTime: 0x17,
  sequence: 0x30,
  set: 0x31,
  dnsName: 0x82,
  version: 0xa0,
  extensions: 0xa3,
}

const ecdsaWithSha256 = der('sequence', der('objectId', Buffer.from('2a8648ce3d040302', 'hex')))
const commonName = der('objectId', Buffer.from('550403', 'hex'))
const subjectAltName = der('objectId', Buffer.from('551d11', 'hex'))

/**
 * A certificate for these host names, as PEM, signed with its own elliptic-curve key. Written out
 * here because the key that a library would ask for, RSA, costs every first start 100 ms.
 */
export function selfSignedCertificate(
  keys: { publicKey: KeyObject; privateKey: KeyObject },
  names: readonly [string, ...string[]],
  days: number,
): string {
  const name = der(
    'sequence',
    der('set', der('sequence', commonName, der('utf8', Buffer.from(names[0])))),
  )
  const hosts = names.map((host) => der('dnsName', Buffer.from(host)))
  const content = der(
    'sequence',
    der('version', der('integer', Buffer.of(2))),
    der('integer', Buffer.of(1), randomBytes(15)),
    ecdsaWithSha256,
    name,
    der('sequence', time(Date.now() - 86_400_000), time(Date.now() + days * 86_400_000)),
    name,
    keys.publicKey.export({ type: 'spki', format: 'der' }),
    der(
      'extensions',
      der(
        'sequence',
        der('sequence', subjectAltName, der('octetString', der('sequence', ...hosts))),
      ),
    ),
  )
  const signature = der('bitString', Buffer.of(0), sign('sha256', content, keys.privateKey))
  const base64 = der('sequence', content, ecdsaWithSha256, signature).toString('base64')
  const lines = base64.match(/.{1,64}/g) ?? []
  return ['-----BEGIN CERTIFICATE-----', ...lines, '-----END CERTIFICATE-----', ''].join('\n')
}

function der(tag: keyof typeof tags, ...parts: readonly Uint8Array[]): Buffer {
  const body = Buffer.concat(parts)
  const { length } = body
  const size =
    length < 0x80 ? [length] : length < 0x100 ? [0x81, length] : [0x82, length >> 8, length]
  return Buffer.concat([Buffer.of(tags[tag], ...size), body])
}

function time(at: number): Buffer {
  const digits = new Date(at).toISOString().replace(/\D/g, '')
  return der('utcTime', Buffer.from(`${digits.slice(2, 14)}Z`))
}
