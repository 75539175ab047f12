/*
 * Turns each kind of picture source into a new temporary file. Bytes and downloads get their
 * ending from their content, a copied file keeps the one it has. Failures of reading, writing or
 * downloading reach the caller.
 */
import { downloadFile } from '#app/arch/downloadFile.ts'
import { platform } from '#app/platform/platform.ts'
import type { ImageSource } from '#app/ui/images/BrimloImage.tsx'
import { BrimloImageResource } from '#app/ui/images/BrimloImageResource.ts'

/**
 * Keeps names apart when two pictures are saved within one millisecond.
 */
let saved = 0

/** Writes a picture into the phone's temporary folder, to save or share it. Answers its path. */
export async function saveImageProviderToFile(
  picture: Exclude<ImageSource, { asset: string }>,
): Promise<string> {
  const { temporary } = await platform.files.folders()
  const path = `${temporary}/image_${Date.now()}_${++saved}`
  if ('bytes' in picture) return write(path + pictureExtension(picture.bytes), picture.bytes)
  if ('file' in picture) {
    const extension = /\.\w+$/.exec(picture.file)?.[0] ?? ''
    return write(path + extension, await platform.files.readBytes(picture.file))
  }
  // The type is known only once the bytes are there, so the file is loaded without an ending and
  // renamed after its first 12 bytes are read.
  await download(picture.src, path)
  const named = path + pictureExtension(await platform.files.readBytes(path, 0, 12))
  await platform.files.rename(path, named)
  return named
}

async function write(path: string, bytes: Uint8Array): Promise<string> {
  await platform.files.writeBytes(path, bytes)
  return path
}

async function download(src: string, toFile: string): Promise<void> {
  // Stays the reason when no address may be fetched and the loop never runs; otherwise the last
  // failure is told.
  let failure: unknown = 'It has no address'
  for (const url of BrimloImageResource.parse(src).addresses('light')) {
    try {
      // Without `await` a rejection would pass by the `catch`, and the backup would not be tried.
      return await downloadFile(url, toFile)
    } catch (error) {
      failure = error
    }
  }
  throw new Error(`Failed to download image: ${failure}`)
}

/** The ending that belongs to the first bytes of a picture. */
function pictureExtension(bytes: Uint8Array): string {
  const start = String.fromCharCode(...bytes.subarray(0, 12))
  if (start.length < 12) return '.png'
  if (start.startsWith('\xff\xd8\xff')) return '.jpg'
  if (start.startsWith('GIF')) return '.gif'
  // The four bytes after RIFF can be anything, even a line break, which "." matches only with the
  // `s` flag.
  return /^RIFF.{4}WEBP/s.test(start) ? '.webp' : '.png'
}
