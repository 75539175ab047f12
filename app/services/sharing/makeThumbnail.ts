/*
 * Turns a shared picture, whether bytes or an address, into a small JPEG. The icon steps in when
 * there is no picture or it can't be loaded, and null comes back when the icon fails too.
 */
import { BrimloCacheManager } from '#app/arch/BrimloCacheManager.ts'
import type { ImageUnion } from '#app/domain/sharing/SharingObject.ts'
import icon from '#app/icon.svg'
import { fileAddress } from '#app/platform/surroundings.ts'
import { compressImage, loadImage } from '#app/ui/images/compressImage.ts'

/** A small JPEG picture of what is shared, or the application's icon. */
export async function makeThumbnail(picture?: ImageUnion): Promise<Uint8Array | null> {
  const image = (picture && (await load(picture))) ?? (await loadImage(icon))
  if (!image) return null
  const small = { type: 'image/jpeg', quality: 80, minWidth: 200, minHeight: 200 } as const
  return (await compressImage(image, small)).bytes
}

async function load(picture: ImageUnion): Promise<HTMLImageElement | undefined> {
  if ('url' in picture) {
    // A failed fetch counts as no picture, so the share goes on with the icon.
    const file = await BrimloCacheManager.getSingleFile(picture.url).catch(() => undefined)
    return file === undefined ? undefined : loadImage(fileAddress(file))
  }
  const address = URL.createObjectURL(new Blob([picture.bytes as BlobPart]))
  try {
    // Without this await the address would be revoked before the picture has loaded.
    return await loadImage(address)
  } finally {
    URL.revokeObjectURL(address)
  }
}
