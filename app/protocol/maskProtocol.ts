import { maskSecrets } from '#app/arch/maskSecrets.ts'
import type { JsonMap } from '#app/arch/records/readJson.ts'

/** Hold what pages send and store: cookies, passwords, addresses with tokens. */
const privateKeys = ['headers', 'body', 'query', 'value']

const fromPrivateKey = new RegExp(`(${privateKeys.join('|')})\\b[^]*$`)

/** A message as logs and error reports may show it. */
export function maskProtocol(message: JsonMap): string {
  const text = JSON.stringify(message, (key, value) => (privateKeys.includes(key) ? '***' : value))
  return maskSecrets(text)
}

/** The same for a text that is no message: nothing from the first private key on. */
export function maskProtocolText(text: string): string {
  return maskSecrets(text.replace(fromPrivateKey, '$1***'))
}
