/*
 * Packs the log directory into a temporary zip, uploads it and tells the provider the address. A
 * failure in one of these steps is logged and not thrown, which suits a caller that doesn't wait
 * for the result.
 */
import { unwrap } from '#app/arch/Either.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { logDirectory } from '#app/arch/initLogger.ts'
import { logger } from '#app/arch/logger.ts'
import { notBlankStr } from '#app/arch/texts.ts'
import { brimloApiClient } from '#app/http/clients.ts'
import { platform } from '#app/platform/platform.ts'
import { uploadFiles } from '#app/services/upload/uploadFiles.ts'

/** Uploads the log files of a signed-in user; failures go to the log. */
export async function reportLogs(): Promise<void> {
  if (!IBrimloAuthService.get.hasLoggedIn) {
    logger.w('Skipped uploading logs.')
    return
  }
  const { temporary } = await platform.files.folders()
  // Some file systems refuse colons in names, so 10:20:30 becomes 10-20-30.
  const archive = `${temporary}/${new Date().toISOString().replaceAll(':', '-')}.zip`
  try {
    await platform.files.zip(await logDirectory(), archive)
    const [url] = await uploadFiles([archive], { scope: 'develop' })
    if (!notBlankStr(url)) return
    const answer = await brimloApiClient.postResult('/account/mobile_upload_log/', { log_url: url })
    if (unwrap(answer).status !== 'ok') throw new Error('The provider refused them')
    logger.d(`Uploaded logs: ${archive}`)
  } catch (error) {
    logger.e('The logs were not uploaded', error)
  } finally {
    // The early return and a failure pass through here too.
    await platform.files.remove(archive)
  }
}
