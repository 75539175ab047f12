/*
 * Checks that `FrameReader` restores what `makeFrame` wrote however the bytes are cut, and that it
 * refuses an oversized length.
 */
import { expect, test } from 'vitest'
import { FrameReader, makeFrame } from '#app/platform/FrameReader.ts'

test('frames cut at any byte come out whole and in order', () => {
  // The empty text is a bare header; the repeated one takes 420 bytes, so its length fills two
  // header bytes.
  const texts = ['', '{"id":1}', '加速'.repeat(70), ...Array.from({ length: 300 }, String)]
  const stream = texts.flatMap((text) => [...makeFrame(text)])
  for (const size of [1, 3, 5, 64, stream.length]) {
    const reader = new FrameReader()
    const read: string[] = []
    for (let at = 0; at < stream.length; at += size) {
      const bodies = reader.read(Uint8Array.from(stream.slice(at, at + size)))
      read.push(...bodies.map((body) => new TextDecoder().decode(body)))
    }
    expect(read, `in pieces of ${size}`).toEqual(texts)
  }
})

test('a frame that no worker would send is refused at its length', () => {
  // These four bytes announce 4278190080; no body has to arrive.
  expect(() => new FrameReader().read(Uint8Array.from([255, 0, 0, 0]))).toThrow()
})
