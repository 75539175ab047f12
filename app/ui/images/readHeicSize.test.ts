/*
 * Builds small HEIC files box by box and reads their size back, whole, turned and cut short. The
 * pictures have no real content, since only the boxes that describe them are read.
 */
import { expect, test } from 'vitest'
import { readHeicSize } from '#app/ui/images/readHeicSize.ts'

function box(type: string, ...parts: readonly Uint8Array[]): Buffer {
  const head = Buffer.alloc(8)
  // The length counts the 8 bytes of the head, too: a box with one byte inside says 9.
  head.writeUInt32BE(8 + parts.reduce((sum, { length }) => sum + length, 0))
  head.write(type, 4)
  return Buffer.concat([head, ...parts])
}

function numbers(...values: readonly number[]): Buffer {
  const bytes = Buffer.alloc(4 * values.length)
  for (const [at, value] of values.entries()) bytes.writeUInt32BE(value, 4 * at)
  return bytes
}

function picture(quarterTurns: number): Buffer {
  // The largest size stands in the middle, so taking the first or the last would fail.
  const sizes = [numbers(0, 512, 512), numbers(0, 4032, 3024), numbers(0, 320, 240)]
  const properties = sizes.map((size) => box('ispe', size))
  const turn = box('irot', Buffer.of(quarterTurns))
  const meta = box('meta', numbers(0), box('iprp', box('ipco', ...properties, turn)))
  return Buffer.concat([box('ftyp', Buffer.from('heic')), meta, box('mdat', numbers(1, 2, 3))])
}

test('reads the size of the whole picture as it is shown', () => {
  expect(readHeicSize(picture(0))).toEqual({ width: 4032, height: 3024 })
  expect(readHeicSize(picture(3))).toEqual({ width: 3024, height: 4032 })
  const nothing = { width: 0, height: 0 }
  // These cut the file before a full head, right after `ftyp`, and inside `meta`.
  for (const length of [0, 7, 12, 40]) {
    expect(readHeicSize(picture(0).subarray(0, length))).toEqual(nothing)
  }
  expect(readHeicSize(Buffer.from('<svg xmlns="http://www.w3.org/2000/svg"/>'))).toEqual(nothing)
})
