/**
 * Tells a MIME type from a file's ending through a fixed table; an ending that the table lacks
 * gives undefined.
 */
const types = new Map(
  Object.entries({
    avif: 'image/avif',
    bmp: 'image/bmp',
    gif: 'image/gif',
    heic: 'image/heic',
    heif: 'image/heif',
    jpeg: 'image/jpeg',
    jpg: 'image/jpeg',
    png: 'image/png',
    svg: 'image/svg+xml',
    webp: 'image/webp',
    '3gp': 'video/3gpp',
    avi: 'video/x-msvideo',
    mkv: 'video/x-matroska',
    mov: 'video/quicktime',
    mp4: 'video/mp4',
    webm: 'video/webm',
    json: 'application/json',
    log: 'text/plain',
    txt: 'text/plain',
    zip: 'application/zip',
  }),
)

/** What the ending of a file's name says that it holds. */
export function mimeTypeOf(path: string): string | undefined {
  // "Photo.JPG" gives "JPG", looked up as "jpg"; a path without an ending gives "", which is no
  // key of the table.
  const ending = /\.(\w+)$/.exec(path)?.[1] ?? ''
  return types.get(ending.toLowerCase())
}
