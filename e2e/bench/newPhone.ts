import { mkdtempSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

/** The data folder of a new phone, whose user has agreed to the policies. */
export function newPhone(): string {
  const data = mkdtempSync(join(tmpdir(), 'phone-'))
  writeFileSync(join(data, 'preferences.json'), JSON.stringify({ privacyStatus: ['bool', true] }))
  return data
}
