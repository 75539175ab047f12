import { pipeline, type Readable, type Transform } from 'node:stream'
import { createBrotliDecompress, createGunzip, createInflate } from 'node:zlib'
import { findHeader, type Headers } from '#device/http/headers.ts'

const decoders = new Map<string, () => Transform>([
  ['gzip', createGunzip],
  ['deflate', createInflate],
  ['br', createBrotliDecompress],
])

/** What a request says that it accepts. */
export const knownEncodings = [...decoders.keys()].join(', ')

/** A body without the server's packing, and the headers that still hold for it. */
export function decodeBody(body: Readable, headers: Headers): { body: Readable; headers: Headers } {
  const decoder = decoders.get(findHeader(headers, 'content-encoding')?.toLowerCase() ?? '')
  if (!decoder || findHeader(headers, 'content-length') === '0') return { body, headers }
  return {
    // The reader hears of failures.
    body: pipeline(body, decoder(), () => {}),
    headers: headers.filter(([name]) => !/^content-(encoding|length)$/i.test(name)),
  }
}
