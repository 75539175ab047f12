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

/** A log is uploaded from here on, counted from its end. */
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

/** Uploads the files of one start, and files a feedback that names them. */
export async function uploadGatewayStart({ sessionId, config }: GatewayReportEvent): Promise<void> {
  const files = await findGatewayCachedFiles(sessionId)
  const urls: Record<string, string> = {}
  const upload = async (key: string, mime: string, path: string | undefined) => {
    if (!path) return
    await logSize(path)
    const [url] = await uploadFiles([path], { mime, scope: 'develop' })
    if (notBlankStr(url)) urls[key] = url
  }
  const log = files.find((path) => path.includes('.log.'))
  await upload('log_file_url', 'text/plain', log && (await cutLog(log)))
  for (const [key, ending] of [
    ['session_file_url', '.db3'],
    ['session_wal_file_url', '.db3-wal'],
  ] as const) {
    const path = files.find((file) => file.endsWith(ending))
    await upload(key, 'application/octet-stream', path)
  }

  const { accId } = config.game.accInfo ?? {}
  const { brimloId } = IBrimloAuthService.get
  const answer = unwrap(await feedbackPost(accId, brimloId, config.regionId, sessionId, urls))
  if (answer.status === 'ok') return
  logger.e(`The feedback was refused: ${answer.msg}`)
  throw new Error('日志上传失败')
}

async function logSize(path: string): Promise<void> {
  const { size = 0 } = (await platform.files.stat(path)) ?? {}
  const [kib, mib] = [size / 1024, size / 1024 ** 2].map((amount) => amount.toFixed(2))
  logger.i(`Uploading log file: ${path}, Size: ${size} bytes (${kib} KB, ${mib} MB)`)
}

/** The log itself, or a file with the newest part of a large one. */
async function cutLog(path: string): Promise<string> {
  const { size = 0 } = (await platform.files.stat(path)) ?? {}
  if (size <= largestLog) return path
  try {
    const end = await platform.files.readBytes(path, size - largestLog, largestLog)
    const cut = `${(await platform.files.folders()).temporary}/truncated_log.log`
    await platform.files.writeBytes(cut, end)
    logger.i(`Log file truncated from ${size} bytes to ${largestLog} bytes`)
    return cut
  } catch (error) {
    logger.e('Failed to truncate log file', error)
    return path
  }
}
