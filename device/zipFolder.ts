/*
 * Streams the archive while it is built: each file is read, packed and yielded in turn, so no more
 * than one file's content is held at a time. What the closing directory must say of each file is
 * gathered on the way and comes out after the last one. The offsets in it count the bytes yielded
 * before.
 */
import { readdir, readFile, stat } from 'node:fs/promises'
import { basename, join, sep } from 'node:path'
import { promisify } from 'node:util'
import { crc32, deflateRaw } from 'node:zlib'

const version = 20
const utf8Names = 0x0800
const deflated = 8

/** The files of a folder, and of those in it, as a zip archive that unpacks into one folder. */
export async function* zipFolder(folder: string): AsyncGenerator<Uint8Array> {
  const directory: Buffer[] = []
  // Where the next file's part begins. A first file with a name of 5 bytes and 10 packed bytes
  // takes 4 + 26 + 5 + 10, so the second begins at 45.
  let end = 0
  for (const name of (await readdir(folder, { recursive: true })).sort()) {
    const path = join(folder, name)
    const file = await stat(path)
    if (!file.isFile()) continue
    const content = await readFile(path)
    const packed = await promisify(deflateRaw)(content)
    // Zip names use slashes on every system, hence the split at `sep`.
    const fullName = Buffer.from([basename(folder), ...name.split(sep)].join('/'))
    // Stands both before the file and in the directory, and has to be the same in both.
    const described = Buffer.concat([
      numbers(2, version, utf8Names, deflated, dosTime(file.mtime), dosDate(file.mtime)),
      numbers(4, crc32(content), packed.length, content.length),
      numbers(2, fullName.length, 0),
    ])
    const parts = [numbers(4, 0x04034b50), described, fullName, packed]
    yield* parts
    const start = [numbers(4, 0x02014b50), numbers(2, version)]
    const place = [numbers(2, 0, 0, 0), numbers(4, 0, end)]
    directory.push(Buffer.concat([...start, described, ...place, fullName]))
    end += parts.reduce((size, part) => size + part.length, 0)
  }
  const index = Buffer.concat(directory)
  yield index
  yield numbers(4, 0x06054b50)
  yield numbers(2, 0, 0, directory.length, directory.length)
  yield numbers(4, index.length, end)
  yield numbers(2, 0)
}

/**
 * Little-endian. `writeUIntLE` throws for a value that doesn't fit, so 65536 files end in an error
 * and not in a wrong count.
 */
function numbers(size: 2 | 4, ...values: readonly number[]): Buffer {
  const bytes = Buffer.alloc(size * values.length)
  for (const [at, value] of values.entries()) bytes.writeUIntLE(value, at * size, size)
  return bytes
}

/** Hours, minutes and every second second. */
function dosTime(date: Date): number {
  // 13:45:31 gives 13 · 2048 + 45 · 32 + 15 = 28079; the odd second is lost.
  return (date.getHours() << 11) | (date.getMinutes() << 5) | (date.getSeconds() >> 1)
}

function dosDate(date: Date): number {
  return ((date.getFullYear() - 1980) << 9) | ((date.getMonth() + 1) << 5) | date.getDate()
}
