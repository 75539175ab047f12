import { toBase64 } from '#app/arch/crypto/base64.ts'
import { md5Convert } from '#app/arch/crypto/md5.ts'
import { rsaEncrypt } from '#app/arch/crypto/rsa.ts'
import { aesBodyVector, desBodyVector } from '#app/platform/keys.ts'

/** A text that only the provider can open. */
export interface PostEncryptParamsObj {
  /** What is sent as the body. */
  readonly body: { readonly key: string; readonly data: string; readonly sid: string }
  /** Seconds since the epoch; goes beside the body, as the parameter "time_". */
  readonly time: string
}

export function aesEncryptData(text: string): Promise<PostEncryptParamsObj> {
  return seal(text, randomText(16), async (bytes, bodyKey) => {
    const key = await crypto.subtle.importKey('raw', encode(bodyKey), 'AES-CBC', false, ['encrypt'])
    const algorithm = { name: 'AES-CBC', iv: encode(aesBodyVector) }
    return new Uint8Array(await crypto.subtle.encrypt(algorithm, key, bytes))
  })
}

export function desEncryptData(text: string): Promise<PostEncryptParamsObj> {
  return seal(text, randomText(8), async (bytes, bodyKey) => {
    const { desEncrypt } = await import('#app/arch/crypto/des.ts')
    return desEncrypt(encode(bodyKey), desBodyVector, bytes)
  })
}

async function seal(
  text: string,
  bodyKey: string,
  encrypt: (bytes: Uint8Array<ArrayBuffer>, bodyKey: string) => Promise<Uint8Array>,
): Promise<PostEncryptParamsObj> {
  const zipped = new Blob([text]).stream().pipeThrough(new CompressionStream('gzip'))
  const bytes = new Uint8Array(await new Response(zipped).arrayBuffer())
  const data = toBase64(await encrypt(bytes, bodyKey))
  const key = await rsaEncrypt(bodyKey)
  const time = String(Math.floor(Date.now() / 1000))
  return { body: { key, data, sid: md5Convert(key + time) + md5Convert(data) }, time }
}

/** Any printable characters but the space. */
function randomText(length: number): string {
  const random = crypto.getRandomValues(new Uint32Array(length))
  return String.fromCharCode(...random.map((number) => 33 + (number % 94)))
}

function encode(text: string): Uint8Array<ArrayBuffer> {
  return new TextEncoder().encode(text)
}
