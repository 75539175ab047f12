import { createReadStream } from 'node:fs'
import { stat } from 'node:fs/promises'
import type { IncomingMessage, OutgoingHttpHeaders, ServerResponse } from 'node:http'
import { extname } from 'node:path'
import { pipeline } from 'node:stream/promises'

const contentTypes: Readonly<Record<string, string>> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.jpeg': 'image/jpeg',
  '.gif': 'image/gif',
  '.webp': 'image/webp',
  '.mp4': 'video/mp4',
  '.woff2': 'font/woff2',
}

/** Answers a request with a file, or with the part of it that was asked for. */
export async function sendFile(
  request: IncomingMessage,
  response: ServerResponse,
  file: string | undefined,
  headers: OutgoingHttpHeaders,
): Promise<void> {
  const found = file ? await stat(file).catch(() => undefined) : undefined
  if (!file || !found?.isFile()) {
    response.writeHead(404).end()
    return
  }
  const [start, end] = readRange(request.headers.range, found.size)
  const partial = end - start + 1 < found.size
  response.writeHead(partial ? 206 : 200, {
    'content-type': contentTypes[extname(file).toLowerCase()] ?? 'application/octet-stream',
    'content-length': end - start + 1,
    'accept-ranges': 'bytes',
    ...(partial && { 'content-range': `bytes ${start}-${end}/${found.size}` }),
    'x-content-type-options': 'nosniff',
    ...headers,
  })
  if (found.size === 0) response.end()
  // Either side may go in the middle; the other one sees an answer that breaks off.
  else await pipeline(createReadStream(file, { start, end }), response).catch(() => {})
}

/** First and last byte asked for; the whole file when the range says nothing usable. */
function readRange(range: string | undefined, size: number): [number, number] {
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(range ?? '') ?? []
  const start = Number(first ?? 0)
  const end = last ? Math.min(Number(last), size - 1) : size - 1
  return start <= end ? [start, end] : [0, size - 1]
}
