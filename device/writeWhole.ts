import { randomUUID } from 'node:crypto'
import { renameSync, rmSync, writeFileSync } from 'node:fs'
import { mkdir, open, readdir, rename, rm, stat, writeFile } from 'node:fs/promises'
import { dirname, join } from 'node:path'

/** Replaces a file's content so that a crash at any moment leaves the old or the new one, whole. */
export async function writeWhole(
  path: string,
  content: string | Uint8Array | AsyncIterable<Uint8Array>,
): Promise<void> {
  const folder = dirname(path)
  await mkdir(folder, { recursive: true, mode: 0o700 })
  const draft = nameDraft(folder)
  try {
    const file = await open(draft, 'w', 0o600)
    try {
      await writeFile(file, content)
      await file.sync()
    } finally {
      await file.close()
    }
    await rename(draft, path)
  } catch (error) {
    await rm(draft, { force: true })
    throw error
  }
}

/** `writeWhole` at once, in a folder that is there, for what is small and rare. */
export function writeWholeSync(path: string, content: string): void {
  const draft = nameDraft(dirname(path))
  try {
    writeFileSync(draft, content, { mode: 0o600, flush: true })
    renameSync(draft, path)
  } catch (error) {
    rmSync(draft, { force: true })
    throw error
  }
}

function nameDraft(folder: string): string {
  return join(folder, `.${randomUUID()}.new`)
}

/** Whether a file of this name is one that `writeWhole` hasn't finished. */
export function isDraft(name: string): boolean {
  return /^\.[0-9a-f-]{36}\.new$/.test(name)
}

/** Removes what a crash left unfinished, in a folder and all below it. */
export async function removeDrafts(folder: string, before: number): Promise<void> {
  // Others work here at the same time: what has gone by the time it's looked at is no failure.
  for (const entry of await readdir(folder, { withFileTypes: true }).catch(() => [])) {
    const path = join(folder, entry.name)
    if (entry.isDirectory()) await removeDrafts(path, before)
    if (!isDraft(entry.name)) continue
    const found = await stat(path).catch(() => undefined)
    if (found && found.mtimeMs < before) await rm(path).catch(() => {})
  }
}
