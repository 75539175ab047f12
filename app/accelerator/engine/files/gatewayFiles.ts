import { GatewayReportEvent } from '#app/accelerator/engine/records/GatewayConfig.ts'
import { logger } from '#app/arch/logger.ts'
import { FormatException, type Json, readJson } from '#app/arch/records/readJson.ts'
import { notBlankStr } from '#app/arch/texts.ts'
import { platform } from '#app/platform/platform.ts'

/** The files that the VPN worker keeps of its sessions. */

/** Paths of a session's files, its log at the end. */
export async function findGatewayCachedFiles(sessionId: string): Promise<string[]> {
  if (!notBlankStr(sessionId)) return []
  const folder = await runtimeDirectory()
  const [log] = await findFiles(`${folder}/log`, sessionId)
  return [...(await findFiles(`${folder}/session`, sessionId)), ...(log ? [log] : [])]
}

/** The worker's starts, the latest first. */
export async function getGatewayStartHistory(): Promise<GatewayReportEvent[]> {
  const path = `${await runtimeDirectory()}/gateway_statistics_history.json`
  if (!(await platform.files.stat(path))) throw new Error('没有日志')
  const entries = await readHistory(path, await platform.files.readText(path))
  return entries.map((entry) => GatewayReportEvent.fromJson(entry))
}

async function runtimeDirectory(): Promise<string> {
  return `${(await platform.files.folders()).cache}/gateway`
}

async function findFiles(folder: string, part: string): Promise<string[]> {
  if (!(await platform.files.stat(folder))) return []
  const entries = await platform.files.list(folder)
  const found = entries.filter(({ kind, name }) => kind === 'file' && name.includes(part))
  return found.map(({ name }) => `${folder}/${name}`)
}

/** A history that can't be read makes room for a new one. */
async function readHistory(path: string, text: string): Promise<readonly Json[]> {
  try {
    const entries = readJson(text)
    if (!Array.isArray(entries)) throw new FormatException('The history is no list')
    return entries
  } catch (error) {
    // Not a word of it: it holds what users sign in with.
    logger.f(`Error reading gateway start history of ${text.length} characters`, error)
    await platform.files.remove(path)
    throw new Error('没有可用的日志')
  }
}
