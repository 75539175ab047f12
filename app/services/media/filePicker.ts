import { mimeTypeOf } from '#app/arch/mimeTypeOf.ts'
import { platform } from '#app/platform/platform.ts'
import { fileAddress } from '#app/platform/surroundings.ts'
import { type SizedImageItem, uploadImages } from '#app/services/upload/uploadImages.ts'
import { compressImage, loadImage } from '#app/ui/images/compressImage.ts'
import { toast } from '#app/ui/overlay/toast.tsx'

interface MultiImageOptions {
  /** From 0 to 100; absent keeps the pictures as they are. */
  readonly imageQuality?: number
  readonly limit?: number
}

/** Lets the user pick a picture. Answers the path of a copy, nothing when they cancelled. */
export async function pickImage(): Promise<string | undefined> {
  const [path] = await platform.media.pick({ limit: 1 })
  return path
}

/** The same for several; the limit isn't binding. */
export async function pickMultiImage({
  imageQuality,
  limit = 0,
}: MultiImageOptions = {}): Promise<string[]> {
  const paths = await platform.media.pick(limit >= 2 ? { limit } : {})
  if (imageQuality !== undefined) await reduce(paths, imageQuality)
  return paths
}

/** Lets the user pick pictures and videos. */
export async function pickMultipleMedia(): Promise<string[]> {
  const paths = await platform.media.pick({ videos: true })
  await reduce(paths, 80)
  return paths
}

/** Lets the user pick pictures for stickers and uploads them. */
export async function pickAndUploadImages(): Promise<SizedImageItem[]> {
  const limit = 9
  const paths = await pickMultiImage({ imageQuality: 80, limit })
  if (paths.length > limit) void toast.warning(`文件数量超过限制（${limit}个）`)
  const kept = paths.slice(0, limit)
  const images = kept.filter((path) => mimeTypeOf(path)?.startsWith('image'))
  if (images.length < kept.length) void toast.warning('仅包含图片')
  if (images.length === 0) return []
  return toast.withLoading(() => uploadImages(images, { source: 'meme_sticker' }))
}

/** Writes photos in a lower quality. Other pictures have none to lower, or could lose their motion. */
async function reduce(paths: readonly string[], quality: number): Promise<void> {
  for (const path of paths) {
    if (mimeTypeOf(path) !== 'image/jpeg') continue
    const image = await loadImage(fileAddress(path))
    if (!image) continue
    const { bytes } = await compressImage(image, { type: 'image/jpeg', quality })
    await platform.files.writeBytes(path, bytes)
  }
}
