import { mimeTypeOf } from '#app/arch/mimeTypeOf.ts'
import { platform } from '#app/platform/platform.ts'
import { type UploadOptions, uploadBatch } from '#app/services/upload/uploadBatch.ts'

interface FileOptions extends UploadOptions {
  /** Of all the files; their names tell otherwise. */
  readonly mime?: string
  /** More to tell the provider about each file. */
  readonly params?: Readonly<Record<string, unknown>>
}

/** Uploads files of the phone as they are. Answers their addresses, in order. */
export async function uploadFiles(
  paths: readonly string[],
  { mime, params, ...options }: FileOptions = {},
): Promise<string[]> {
  if (paths.length === 0) return []
  const uploads = paths.map((path) => ({
    mimeType: mime ?? mimeTypeOf(path) ?? 'application/octet-stream',
    content: path,
  }))
  const infos = await Promise.all(
    uploads.map(async ({ mimeType, content }) => ({
      mimetype: mimeType,
      fsize: (await platform.files.stat(content))?.size ?? 0,
      name: content.split('/').at(-1),
      ...params,
    })),
  )
  return uploadBatch(infos, uploads, options)
}
