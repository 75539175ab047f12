import { mimeTypeOf } from '#app/arch/mimeTypeOf.ts'
import { platform } from '#app/platform/platform.ts'
import { fileAddress } from '#app/platform/surroundings.ts'
import type { Upload } from '#app/services/upload/uploadBatch.ts'

/** The short video of a live picture. */
export interface LiveVideo {
  readonly info: object
  readonly upload: Upload
}

const mostMegabytes = 20
const patience = 5000

/** Nothing when the file isn't there; one that is too large or too long fails. */
export async function readLiveVideo(path: string): Promise<LiveVideo | undefined> {
  const file = await platform.files.stat(path)
  if (!file) return undefined
  if (file.size > mostMegabytes * 2 ** 20) throw new Error(`只能选择${mostMegabytes}M以内的实况图`)
  const duration = await readDuration(fileAddress(path))
  const complaint = livePhotoVideoDurationValidationMessage(duration)
  if (complaint) throw new Error(complaint)
  const mimetype = mimeTypeOf(path) ?? 'video/quicktime'
  return {
    info: { mimetype, fsize: file.size, duration: Math.ceil(duration) },
    upload: { mimeType: mimetype, content: path },
  }
}

/** Why a live picture with a video of so many seconds can't be taken, if it can't. */
export function livePhotoVideoDurationValidationMessage(seconds: number): string | undefined {
  if (!(seconds > 0)) return '无法读取实况图，请重新选择'
  return seconds > 5 ? '只能选择5秒内的实况图' : undefined
}

/** Seconds; 0 when the video can't be read. */
function readDuration(address: string): Promise<number> {
  return new Promise((resolve) => {
    const video = document.createElement('video')
    const end = () => {
      clearTimeout(timer)
      resolve(video.duration || 0)
      video.removeAttribute('src')
      video.load()
    }
    const timer = setTimeout(end, patience)
    video.preload = 'metadata'
    video.crossOrigin = 'anonymous'
    video.onloadedmetadata = end
    video.onerror = end
    video.src = address
  })
}
