/*
 * Reports an advertisement in three steps: its monitor addresses one by one, then its protocol
 * message, then an event of the app's own. Failures in the first two steps are logged and not
 * thrown, so the event is tracked all the same. The host of an address decides which client asks
 * it, and device data is filled in only for the provider's redirects.
 */
import { getDeviceUniqueId } from '#app/arch/deviceIdentity.ts'
import { unwrap } from '#app/arch/Either.ts'
import { IDeviceInfo } from '#app/arch/IDeviceInfo.ts'
import { track } from '#app/arch/ITrackerService.ts'
import { logger } from '#app/arch/logger.ts'
import { getRawVersionNumber } from '#app/arch/packageInfo.ts'
import { notBlankStr } from '#app/arch/texts.ts'
import type { AdReport } from '#app/domain/ad/AdReport.ts'
import { brimloApiClient, rawApiClient } from '#app/http/clients.ts'
import { isBrimloHost } from '#app/platform/surroundings.ts'
import { getProtocolHandleByStr } from '#app/protocol/protocolService.ts'

/** Tells an advertisement's monitors, and the provider, that it was shown. */
export async function reportADItemShow(report: AdReport | undefined): Promise<void> {
  if (!report) return
  // Awaited one after the other, so a slow monitor delays the rest and the event.
  await reportWithUrls(report.adPm)
  await runProtocol(report.adPmPro)
  track({ path: '/ad/show', type: 'exposure', addition: report.reportAddition() })
}

/** The same for a tap on it. */
export async function reportADItemClick(report: AdReport | undefined): Promise<void> {
  if (!report) return
  await reportWithUrls(report.adCm)
  await runProtocol(report.adCmPro)
  track({ path: '/ad/click', type: 'click', addition: report.reportAddition() })
}

async function reportWithUrls(urls: readonly string[] = []): Promise<void> {
  for (const url of urls) {
    // A rejection becomes `false` here, so the loop goes on to the next address.
    const success = await request(url).then(
      () => true,
      (error: unknown) => {
        logger.e('An advertisement’s monitor was not told', error)
        return false
      },
    )
    logger.d(`reportWithUrls url:${url}, success:${success}`)
  }
}

/** What comes back doesn't matter: it is often a picture. */
async function request(text: string): Promise<void> {
  // Encoded first, so that the host is judged on the very address that is asked.
  const url = encodeUrl(text)
  const call = { options: { responseType: 'bytes' } } as const
  unwrap(
    isBrimloHost(url)
      ? await brimloApiClient.requestResponse('GET', await fillIn(url), call)
      : await rawApiClient.requestResponse('GET', url, call),
  )
}

/** Encodes what can't stand in an address, and nothing twice. */
function encodeUrl(text: string): string {
  // `a%20b` becomes `a%2520b` and then `a%20b` again; `100%` becomes `100%25` and stays so, as no
  // two hex digits follow.
  return encodeURI(text).replace(/%25([\da-f]{2})/gi, '%$1')
}

/**
 * Functions, so that a value is looked up only when an address contains its name.
 */
const placeholders = {
  __device_id__: () => getDeviceUniqueId(),
  __version__: getRawVersionNumber,
  __os_type__: () => IDeviceInfo.osType,
}

/** The provider's own redirects pass on what their goal wants to know. */
async function fillIn(url: string): Promise<string> {
  if (!url.includes('brimlo/ad/redirect')) return url
  let filled = url
  for (const [name, find] of Object.entries(placeholders)) {
    // Encoded because the address already is. That also turns `$` into `%24`, which `replaceAll`
    // would otherwise read as a pattern.
    if (url.includes(name)) filled = filled.replaceAll(name, encodeURIComponent(await find()))
  }
  return filled
}

async function runProtocol(text: string | undefined): Promise<void> {
  if (!notBlankStr(text)) return
  try {
    // Finding the handle and running it share the `try`, so a throw from either is only logged.
    await getProtocolHandleByStr(text).run()
  } catch (error) {
    logger.e('An advertisement’s protocol message failed', error)
  }
}
