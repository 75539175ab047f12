/*
 * Serves the phone's file calls from real files below the data folder. The paths of a call are
 * first turned into real ones, then its task goes through one queue that all calls of this service
 * share, and what the task throws leaves as a file failure. Reads that find nothing differ by
 * call: an entry becomes null, while the contents fail.
 */
import { appendFile, mkdir, open, readdir, readFile, rename, rm, stat } from 'node:fs/promises'
import { basename, dirname, join } from 'node:path'
import type { FileEntry } from '#app/platform/contract/storage.ts'
import { fileFailure } from '#device/fileFailure.ts'
import { PathQueue } from '#device/PathQueue.ts'
import type { ServiceFactory } from '#device/Phone.ts'
import { folders, realPath } from '#device/paths.ts'
import { isDraft, writeWhole } from '#device/writeWhole.ts'
import { zipFolder } from '#device/zipFolder.ts'

export const files: ServiceFactory<'files'> = ({ data }) => {
  const queue = new PathQueue(join(data, 'files'))

  const run = async <T>(
    paths: readonly string[],
    task: (...real: string[]) => Promise<T>,
  ): Promise<T> => {
    // Stands outside the try, so a path that realPath refuses never enters the queue and its error
    // is not translated.
    const real = paths.map((path) => realPath(data, path))
    try {
      return await queue.run(real, () => task(...real))
    } catch (error) {
      throw fileFailure(error)
    }
  }

  return {
    folders: () => folders,
    stat: (path) => run([path], readEntry),

    list: (path) =>
      run([path], async (real) => {
        const names = (await readdir(real)).filter((name) => !isDraft(name)).sort()
        const entries = await Promise.all(names.map((name) => readEntry(join(real, name))))
        // A name whose target is gone, such as a dangling link, reads as null and drops out
        // instead of failing the whole list.
        return entries.filter((entry) => entry !== null)
      }),

    readText: (path) => run([path], (real) => readFile(real, 'utf8')),
    readBytes: (path, start, length) =>
      run([path], (real) => readPart(real, start ?? 0, length ?? Number.POSITIVE_INFINITY)),

    writeText: (path, text) => run([path], (real) => writeWhole(real, text)),
    writeBytes: (path, bytes) => run([path], (real) => writeWhole(real, bytes)),

    appendText: (path, text) =>
      run([path], async (real) => {
        // The mode counts only when the append creates the file.
        const append = () => appendFile(real, text, { mode: 0o600 })
        await append().catch(async (error: NodeJS.ErrnoException) => {
          // Appending creates a missing file but not a missing folder, so this code means the
          // folder: make it and try once more.
          if (error.code !== 'ENOENT') throw error
          await makeFolder(dirname(real))
          await append()
        })
      }),

    createFolder: (path) => run([path], makeFolder),

    rename: (from, to) => run([from, to], rename),
    remove: (path) => run([path], (real) => rm(real, { recursive: true, force: true })),
    zip: (folder, archive) => run([folder, archive], (from, to) => writeWhole(to, zipFolder(from))),
  }
}

async function makeFolder(path: string): Promise<void> {
  await mkdir(path, { recursive: true, mode: 0o700 })
}

async function readEntry(path: string): Promise<FileEntry | null> {
  try {
    const found = await stat(path)
    return {
      name: basename(path),
      kind: found.isDirectory() ? 'folder' : 'file',
      size: found.size,
      modified: found.mtimeMs,
    }
  } catch (error) {
    const { code } = error as NodeJS.ErrnoException
    // ENOTDIR comes when a file stands where the path needs a folder, so nothing can exist there
    // either.
    if (code === 'ENOENT' || code === 'ENOTDIR') return null
    throw error
  }
}

async function readPart(path: string, start: number, length: number): Promise<Uint8Array> {
  const file = await open(path)
  try {
    const { size } = await file.stat()
    // With size 10, start 8 and length 5 this takes 2 bytes; with start 12 it takes none.
    const bytes = Buffer.allocUnsafe(Math.min(length, Math.max(0, size - start)))
    const { bytesRead } = await file.read(bytes, 0, bytes.length, start)
    // The buffer was not zeroed, so a short read must not hand out the rest of it.
    return bytes.subarray(0, bytesRead)
  } finally {
    await file.close()
  }
}
