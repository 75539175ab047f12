import { join } from 'node:path'
import type { GatewayConfiguration } from '#app/platform/contract/vpnWorker.ts'
import { readJsonFile } from '#device/StoredFile.ts'
import { writeWholeSync } from '#device/writeWhole.ts'

/** How many starts are remembered. */
const length = 20

/** Puts a start in front of those that the application can report, without the login key. */
export function addToHistory(folder: string, configuration: GatewayConfiguration): void {
  const path = join(folder, 'gateway_statistics_history.json')
  const start = {
    session_id: configuration.session_id,
    session: JSON.stringify({ ...configuration, password: '' }),
    timestamp: Math.floor(Date.now() / 1000),
  }
  writeWholeSync(path, JSON.stringify([start, ...readHistory(path)].slice(0, length)))
}

/** A broken history makes room for a new one. */
function readHistory(path: string): unknown[] {
  try {
    const history = readJsonFile(path)
    return Array.isArray(history) ? history : []
  } catch {
    return []
  }
}
