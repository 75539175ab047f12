import { feedbackPost } from '#app/accelerator/engine/data/accRepository.ts'
import {
  findGatewayCachedFiles,
  getGatewayStartHistory,
} from '#app/accelerator/engine/files/gatewayFiles.ts'
import type { GatewayReportEvent } from '#app/accelerator/engine/records/GatewayConfig.ts'
import { placeholderString } from '#app/arch/converters.ts'
import { unwrap } from '#app/arch/Either.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { logger } from '#app/arch/logger.ts'
import { notBlankStr } from '#app/arch/texts.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { toastError } from '#app/http/toastError.ts'
import { platform } from '#app/platform/platform.ts'
import { uploadFiles } from '#app/services/upload/uploadFiles.ts'
import { toast } from '#app/ui/overlay/toast.tsx'
import { showBrimloBottomSelector } from '#app/ui/sheet/showBrimloBottomSelector.tsx'

/** Of a larger log only the end is uploaded. */
const largestLog = 10 * 1024 * 1024

/** Lets the user pick a start of the accelerator and sends what was logged of it. Never fails. */
export async function uploadGatewayLogs(context: ViewContext): Promise<void> {
  try {
    if (!IBrimloAuthService.get.hasLoggedIn) throw new Error('请先登录后再上传日志')
    const history = await getGatewayStartHistory()
    if (!context.mounted) return
    const options = history.map((event) => ({
      label: `${placeholderString(event.config.game.name)} ${event.timestamp}`,
      value: event,
    }))
    const { value } = (await showBrimloBottomSelector(context, options)) ?? {}
    if (!value) return
    await toast.withLoading(() => uploadGatewayStart(value))
    void toast.success('日志上传成功')
  } catch (error) {
    logger.e('The logs were not uploaded', error)
    toastError(error)
  }
}

/** What there may be of a start, and the field of the feedback that says where it is. */
const kinds: readonly [field: string, mime: string, isIt: (path: string) => boolean][] = [
  ['log_file_url', 'text/plain', (path) => path.includes('.log.')],
  ['session_file_url', 'application/octet-stream', (path) => path.endsWith('.db3')],
  ['session_wal_file_url', 'application/octet-stream', (path) => path.endsWith('.db3-wal')],
]

/** Uploads the files of one start, and files a feedback that names them. */
export async function uploadGatewayStart({ sessionId, config }: GatewayReportEvent): Promise<void> {
  const files = await findGatewayCachedFiles(sessionId)
  const urls: Record<string, string> = {}
  for (const [field, mime, isIt] of kinds) {
    const path = files.find(isIt)
    const url = path && (await upload(path, mime))
    if (notBlankStr(url)) urls[field] = url
  }

  const { accId } = config.game.accInfo ?? {}
  const { brimloId } = IBrimloAuthService.get
  const answer = unwrap(await feedbackPost(accId, brimloId, config.regionId, sessionId, urls))
  if (answer.status === 'ok') return
  logger.e(`The feedback was refused: ${answer.msg}`)
  throw new Error('日志上传失败')
}

async function upload(path: string, mime: string): Promise<string | undefined> {
  const { size = 0 } = (await platform.files.stat(path)) ?? {}
  const [kib, mib] = [size / 1024, size / 1024 ** 2].map((amount) => amount.toFixed(2))
  logger.i(`Uploading log file: ${path}, Size: ${size} bytes (${kib} KB, ${mib} MB)`)
  // Half a database would be none.
  const end = mime === 'text/plain' && size > largestLog ? await copyEnd(path, size) : undefined
  try {
    const [url] = await uploadFiles([end ?? path], { mime, scope: 'develop' })
    return url
  } finally {
    if (end) await platform.files.remove(end)
  }
}

/** A file with the newest part of a large log, unless that can't be made. */
async function copyEnd(path: string, size: number): Promise<string | undefined> {
  try {
    const bytes = await platform.files.readBytes(path, size - largestLog, largestLog)
    const end = `${(await platform.files.folders()).temporary}/truncated_log.log`
    await platform.files.writeBytes(end, bytes)
    logger.i(`Log file truncated from ${size} bytes to ${largestLog} bytes`)
    return end
  } catch (error) {
    logger.e('Failed to truncate log file', error)
    return undefined
  }
}
