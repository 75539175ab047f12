import { logger } from '#app/arch/logger.ts'
import { mimeTypeOf } from '#app/arch/mimeTypeOf.ts'
import { platform } from '#app/platform/platform.ts'
import { fileAddress } from '#app/platform/surroundings.ts'
import { type LiveVideo, readLiveVideo } from '#app/services/upload/liveVideo.ts'
import { uploadBatch } from '#app/services/upload/uploadBatch.ts'
import { compressImage, loadImage } from '#app/ui/images/compressImage.ts'
import { readImageSize } from '#app/ui/images/readImageSize.ts'

export interface SizedImageItem {
  /** Pixels; 0 when they can't be told. */
  readonly width: number
  readonly height: number
  readonly url: string
  /** The path that it had on the phone. */
  readonly name: string
  /** Bytes. */
  readonly fsize: number
  /** The video of a live picture. */
  readonly liveUrl?: string
}

interface ImageOptions {
  readonly scope?: string
  /** The part of the application that it is for. */
  readonly source?: string
  /** Videos of live pictures, by the picture's path. */
  readonly livePhotoVideoFiles?: ReadonlyMap<string, string>
}

const mostMegabytes = 10

/** Uploads pictures of the phone; large ones are made smaller before. */
export async function uploadImages(
  paths: readonly string[],
  { scope, source, livePhotoVideoFiles }: ImageOptions = {},
): Promise<SizedImageItem[]> {
  if (paths.length === 0) return []
  const started = paths.map((path) => prepare(path, livePhotoVideoFiles?.get(path)))
  await Promise.allSettled(started)
  const images = await Promise.all(started)

  const infos = images.map(({ info }) => info)
  // The video of a live picture follows it at once.
  const uploads = images.flatMap(({ upload, video }) => (video ? [upload, video.upload] : upload))
  const urls = (await uploadBatch(infos, uploads, { scope, source })).values()
  const nextUrl = () => urls.next().value ?? ''
  return images.map(({ info: { width, height, name, fsize }, video }) => ({
    ...{ width, height, url: nextUrl(), name, fsize },
    ...(video && { liveUrl: nextUrl() }),
  }))
}

async function prepare(path: string, videoPath: string | undefined) {
  const mimeType = mimeTypeOf(path)
  const { bytes, width, height } = await readPicture(path, mimeType)
  logger.i(`Uploading ${path}: ${bytes.length} bytes, ${width} × ${height}`)
  if (bytes.length > mostMegabytes * 2 ** 20) {
    throw new Error(`图片大小超出限制（${mostMegabytes}M）`)
  }
  const video: LiveVideo | undefined = videoPath ? await readLiveVideo(videoPath) : undefined
  const info = {
    mimetype: mimeType ?? null,
    width,
    height,
    fsize: bytes.length,
    name: path,
    ...(video && { live_info: video.info }),
  }
  return { info, upload: { mimeType, content: bytes }, video }
}

/** What is uploaded of a picture: JPEG and PNG files are written anew, others stay as they are. */
async function readPicture(path: string, mimeType: string | undefined) {
  if (mimeType === 'image/jpeg' || mimeType === 'image/png') {
    const image = await loadImage(fileAddress(path))
    if (image) {
      const target = calculateTargetSize(image.naturalWidth, image.naturalHeight)
      return compressImage(image, { type: mimeType, quality: 95, ...target })
    }
  }
  return { bytes: await platform.files.readBytes(path), ...(await readImageSize(path)) }
}

/** The shorter side gets 1080 pixels, unless the longer one would be too long for a picture then. */
function calculateTargetSize(width: number, height: number) {
  const scale = Math.min(16383 / Math.max(width, height), 1080 / Math.min(width, height))
  return { minWidth: Math.round(width * scale), minHeight: Math.round(height * scale) }
}
