interface Compression {
  readonly type: 'image/jpeg' | 'image/png'
  /** From 0 to 100. */
  readonly quality: number
  /** Shrinks the picture as far as neither side gets shorter than this; it never grows. */
  readonly minWidth?: number
  readonly minHeight?: number
}

/** The picture at an address, upright; nothing when it can't be read. */
export async function loadImage(address: string): Promise<HTMLImageElement | undefined> {
  try {
    const image = new Image()
    image.crossOrigin = 'anonymous'
    image.src = address
    await image.decode()
    return image
  } catch {
    return undefined
  }
}

/** Writes a picture anew. */
export async function compressImage(
  image: HTMLImageElement,
  { type, quality, minWidth = Infinity, minHeight = Infinity }: Compression,
): Promise<{ readonly bytes: Uint8Array; readonly width: number; readonly height: number }> {
  const { naturalWidth, naturalHeight } = image
  const scale = Math.min(1, Math.max(minWidth / naturalWidth, minHeight / naturalHeight))
  const width = Math.round(naturalWidth * scale)
  const height = Math.round(naturalHeight * scale)
  const canvas = new OffscreenCanvas(width, height)
  const context = canvas.getContext('2d')
  if (!context) throw new Error('图片压缩失败')
  context.imageSmoothingQuality = 'high'
  if (type === 'image/jpeg') {
    // What is transparent would turn black.
    context.fillStyle = 'white'
    context.fillRect(0, 0, width, height)
  }
  context.drawImage(image, 0, 0, width, height)
  const blob = await canvas.convertToBlob({ type, quality: quality / 100 })
  return { bytes: new Uint8Array(await blob.arrayBuffer()), width, height }
}
