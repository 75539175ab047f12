import { randomUUID } from 'node:crypto'
import { readJsonFile } from '#device/StoredFile.ts'
import { writeWholeSync } from '#device/writeWhole.ts'

/** The id in this file; made, and new, when there is none yet. */
export function keptId(path: string): { readonly id: string; readonly isNew: boolean } {
  const kept = readJsonFile<{ id: string }>(path)
  if (kept) return { id: kept.id, isNew: false }
  const id = randomUUID().replaceAll('-', '')
  writeWholeSync(path, JSON.stringify({ id }))
  return { id, isNew: true }
}
