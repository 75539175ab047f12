import { list, one, text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'
import { requestBytes } from '#app/arch/requestBytes.ts'
import { mustNotBlank } from '#app/arch/texts.ts'
import { brimloApiClient } from '#app/http/clients.ts'
import { toRemoteException } from '#app/http/toRemoteException.ts'

export interface UploadOptions {
  /** What the files are for; "bbs" where nothing is said. */
  readonly scope?: string
  /** Hears how much of a file has left, from 0 to 1; several files tell of themselves in turn. */
  readonly onProgress?: (fraction: number) => void
}

/** A file on its way. */
export interface Upload {
  readonly mimeType: string | undefined
  /** The content, or the path of the file that holds it. */
  readonly content: Uint8Array | string
}

class Credentials extends record({ sessionToken: text('session_token') }) {}

class CosUploadDirectSignResult extends record({
  authorizationList: list('authorization_list', text).or([]),
  /** Shows the stored files. */
  host: text('host').must(),
  keys: list('keys', text).or([]),
  /** Takes them. */
  cosHost: text('cos_host').must(),
  credentials: one('credentials', () => Credentials),
}) {}

const path = '/bbs/app/api/qcloud/cos/upload'

/**
 * Puts files into the object storage, past the provider, which signs for all of them at once and
 * hears when they are there. Answers their addresses. `infos` tell it what is to come.
 */
export async function uploadBatch(
  infos: readonly object[],
  uploads: readonly Upload[],
  { scope, source, onProgress }: UploadOptions & { readonly source?: string },
): Promise<string[]> {
  const signed = await sign({
    file_infos: JSON.stringify(infos),
    scope: mustNotBlank(scope) ?? 'bbs',
    source,
  })
  const { keys, authorizationList, cosHost, host, credentials } = signed
  if (keys.length !== uploads.length) {
    throw new Error('Keys of direct signature do not match the number of files.')
  }
  if (authorizationList.length !== keys.length) {
    throw new Error('Authorizations of direct signature do not match the number of files.')
  }

  const token = credentials?.sessionToken
  const puts = uploads.map(({ mimeType, content }, at) => {
    const headers: [string, string][] = [['Authorization', authorizationList[at] ?? '']]
    if (token) headers.push(['x-cos-security-token', token])
    if (mimeType) headers.push(['Content-Type', mimeType])
    return put(new URL(`https://${cosHost}${keys[at]}`), headers, content, onProgress)
  })
  await Promise.allSettled(puts)
  const requestIds = (await Promise.all(puts)).filter((id) => id !== undefined)
  if (requestIds.length !== keys.length) throw new Error('有文件上传失败了')
  await brimloApiClient.postResult(`${path}/callback`, {
    keys: JSON.stringify(keys),
    request_ids: JSON.stringify(requestIds),
  })
  return keys.map((key) => `https://${host}${key}`)
}

async function sign(form: object): Promise<CosUploadDirectSignResult> {
  const decode = (json: unknown) => CosUploadDirectSignResult.fromJson(json)
  const answer = await brimloApiClient.postModel(`${path}/direct_sign`, decode, form)
  const failure = 'Cannot get direct signature of cos.'
  if (!answer.ok) throw new Error(`${failure} ${answer.error}`)
  if (!answer.value) throw new Error(failure)
  return answer.value
}

/** Sends one file. Answers the storage's name for that request. */
async function put(
  url: URL,
  headers: readonly [string, string][],
  content: Upload['content'],
  onProgress: UploadOptions['onProgress'],
): Promise<string | undefined> {
  const isFile = typeof content === 'string'
  const request = {
    method: 'PUT',
    url: url.href,
    headers,
    bodyFile: isFile ? content : undefined,
    connectTimeout: 30_000,
    // A large file on a slow line takes its time.
    sendTimeout: 86_400_000,
    receiveTimeout: 60_000,
  }
  const sent = (bytes: number, total: number) => onProgress?.(bytes / total)
  const sending = requestBytes(request, isFile ? undefined : content, sent)
  const answer = await sending.catch((error: unknown) => {
    throw toRemoteException(error, { method: 'PUT', url })
  })
  if (answer.status !== 200) throw new Error(`文件上传失败: ${url}`)
  return answer.headers.find(([name]) => name.toLowerCase() === 'x-cos-request-id')?.[1]
}
