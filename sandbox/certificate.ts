import { generateKeyPairSync, X509Certificate } from 'node:crypto'
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { writeWhole } from '#device/writeWhole.ts'
import { selfSignedCertificate } from '#sandbox/selfSignedCertificate.ts'

const day = 86_400_000

interface ServerIdentity {
  /** Private key and certificate, as PEM. */
  readonly secret: string
  /** The certificate alone, for those who are to trust it. */
  readonly certificate: string
}

/** The identity kept in this folder for a domain and all hosts directly below it; made when missing. */
export async function serverIdentity(folder: string, domain: string): Promise<ServerIdentity> {
  const path = join(folder, 'server.pem')
  const kept = await readIdentity(path).catch(() => undefined)
  if (kept && Date.parse(kept.certificate.validTo) - Date.now() > 30 * day) {
    return { secret: kept.secret, certificate: kept.certificate.toString() }
  }
  const keys = generateKeyPairSync('ec', { namedCurve: 'P-256' })
  const certificate = selfSignedCertificate(keys, [domain, `*.${domain}`], 365)
  const secret = keys.privateKey.export({ type: 'pkcs8', format: 'pem' }) + certificate
  await writeWhole(path, secret)
  return { secret, certificate }
}

async function readIdentity(path: string) {
  const secret = await readFile(path, 'utf8')
  return { secret, certificate: new X509Certificate(secret) }
}
