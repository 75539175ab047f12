import { platform } from '#app/platform/platform.ts'
import { fileAddress } from '#app/platform/surroundings.ts'
import { loadImage } from '#app/ui/images/compressImage.ts'
import { type ImageSize, readHeicSize } from '#app/ui/images/readHeicSize.ts'

/** How large a picture file is when it is shown upright, in pixels; 0 when it can't be read. */
export async function readImageSize(path: string): Promise<ImageSize> {
  const image = await loadImage(fileAddress(path))
  if (image) return { width: image.naturalWidth, height: image.naturalHeight }
  // Cameras write a format that browsers can't draw; its head tells enough.
  return readHeicSize(await platform.files.readBytes(path, 0, 64 * 1024))
}
