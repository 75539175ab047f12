/*
 * Puts four bytes of big-endian length before each body, so that `readFrames` can cut the stream
 * again wherever its chunks happen to fall.
 */
import type { Readable } from 'node:stream'
import { largestFrame } from '#app/platform/contract/vpnWorker.ts'

export function makeFrame(body: string | Uint8Array): Buffer {
  const bytes = Buffer.from(body as string)
  const length = Buffer.alloc(4)
  length.writeUInt32BE(bytes.length)
  return Buffer.concat([length, bytes])
}

/** Gives the bodies of a stream one by one. A length that nobody would send ends it. */
export function readFrames(stream: Readable, take: (body: string) => void): void {
  // Outlives the event: the length may be taken while its body is still on the way.
  let length: number | undefined
  stream.on('readable', () => {
    for (;;) {
      length ??= stream.read(4)?.readUInt32BE() as number | undefined
      if (length === undefined) return
      if (length > largestFrame) {
        stream.destroy()
        return
      }
      // `read(0)` gives null, which would pass for a body that hasn't arrived.
      const body: Buffer | null = length === 0 ? Buffer.alloc(0) : stream.read(length)
      if (!body) return
      length = undefined
      take(String(body))
    }
  })
}
