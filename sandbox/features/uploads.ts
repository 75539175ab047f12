/*
 * Plays an object storage and the API in front of it, with one map from path to object as the
 * state they share. Signing comes first and puts an entry without content under a fresh path. A
 * PUT to that path, carrying the authorization handed out for it, fills the entry and yields a
 * request id, which the callback compares. From then on a GET serves the content.
 */
import { randomUUID } from 'node:crypto'
import { extname } from 'node:path'
import { Envelope, PlainAnswer } from '#sandbox/answers.ts'
import type { FeatureFactory } from '#sandbox/Feature.ts'
import { Refusal } from '#sandbox/Refusal.ts'

interface FileInfo {
  readonly mimetype: string | null
  readonly fsize: number
  readonly name?: string
  /** The video of a live picture, which is stored behind it. */
  readonly live_info?: FileInfo & { readonly duration: number }
}

/**
 * Created at signing with `info` and `authorization`; a successful PUT sets the other two fields
 * together.
 */
interface StoredObject {
  readonly info: FileInfo
  readonly authorization: string
  /** Names the request that brought the content. */
  requestId?: string
  /**
   * Missing until the upload has succeeded, and until then a GET answers 404.
   */
  content?: Uint8Array
}

const sessionToken = 'sandbox-storage-session'

/** An object storage and the API that lets users put files there. */
export const uploads: FeatureFactory = ({ hosts }) => {
  // Replaces only a leading "img": "img.example" becomes "storage.example".
  const storage = hosts.pictures.replace(/^img/, 'storage')
  const objects = new Map<string, StoredObject>()

  return {
    'POST /bbs/app/api/qcloud/cos/upload/direct_sign': {
      login: true,
      handle({ form }) {
        const described: readonly FileInfo[] = JSON.parse(form.file_infos ?? '[]')
        // A live picture takes two places, its video right behind it. For a live A and a plain B,
        // the answer lists keys for A, A's video and B, in this order.
        const infos = described.flatMap((info) =>
          info.live_info ? [info, info.live_info] : [info],
        )
        // Checked before anything is stored, so one bad size, even that of a video, refuses the
        // whole batch.
        if (!form.scope || infos.length === 0 || !infos.every(({ fsize }) => fsize > 0)) {
          return new Envelope('failed', { msg: '上传参数错误' })
        }
        const signed = infos.map((info) => {
          // "a.jpg" keeps its ".jpg"; without a name the key has no extension.
          const key = `/upload/${randomUUID()}${extname(info.name ?? '')}`
          const object = { info, authorization: `q-signature=${randomUUID()}` }
          objects.set(key, object)
          return { key, ...object }
        })
        return {
          authorization_list: signed.map(({ authorization }) => authorization),
          host: hosts.pictures,
          keys: signed.map(({ key }) => key),
          cos_host: storage,
          credentials: { session_token: sessionToken },
          bucket: 'sandbox',
        }
      },
    },

    'PUT /upload/*': {
      open: true,
      handle({ path, headers, body }) {
        const object = objects.get(path)
        const isAllowed =
          object?.authorization === headers.authorization &&
          headers['x-cos-security-token'] === sessionToken
        // `object` needs its own test: for an unknown path and a missing header, both sides of the
        // comparison above are undefined and thus equal.
        if (!object || !isAllowed) return new PlainAnswer(403)
        // Refused before the entry is touched, so content from an earlier PUT stays.
        if (body.length !== object.info.fsize) return new PlainAnswer(400)
        object.requestId = randomUUID()
        object.content = body
        return new PlainAnswer(200, '', { 'x-cos-request-id': object.requestId })
      },
    },

    'POST /bbs/app/api/qcloud/cos/upload/callback': {
      login: true,
      handle({ form }) {
        const keys: readonly string[] = JSON.parse(form.keys ?? '[]')
        const ids: readonly string[] = JSON.parse(form.request_ids ?? '[]')
        // Keys and ids are paired by position. A second PUT replaces the id, after which the first
        // one no longer matches.
        const known = keys.every((key, at) => objects.get(key)?.requestId === ids[at])
        if (!known) throw new Refusal('文件不存在')
        return null
      },
    },

    'GET /upload/*': {
      open: true,
      handle({ path }) {
        const { info, content } = objects.get(path) ?? {}
        if (!content) return new PlainAnswer(404)
        return new PlainAnswer(200, content, {
          'content-type': info?.mimetype ?? 'application/octet-stream',
          'access-control-allow-origin': '*',
        })
      },
    },

    'POST /account/mobile_upload_log/': {
      login: true,
      handle({ form }) {
        const { protocol, host, pathname } = new URL(String(form.log_url))
        // `host` includes a port unless it is the default one of the protocol.
        const isHere = protocol === 'https:' && host === hosts.pictures && objects.has(pathname)
        return isHere ? null : new Envelope('failed', { msg: '日志不存在' })
      },
    },
  }
}
