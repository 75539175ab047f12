/*
 * Waits for the privacy consent, gathers facts about phone and application, and writes them into
 * the query and the user-agent header of requests to the provider's own hosts. It must run before
 * signRequest, which reads the imei parameter back out of the address.
 */
import { androidResetDeviceIdAndBrimloId, getDeviceUniqueId } from '#app/arch/deviceIdentity.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { IDeviceInfo } from '#app/arch/IDeviceInfo.ts'
import { logger } from '#app/arch/logger.ts'
import { getBuildNumber, getVersionNumberWithDebugOverride } from '#app/arch/packageInfo.ts'
import { ensurePrivacyPolicyAccepted } from '#app/arch/privacy.ts'
import { getDefaultUserAgent } from '#app/arch/userAgent.ts'
import { prepareOwn, setQuery } from '#app/http/interceptors/prepareOwn.ts'

/** Says which phone and which application ask, once the user agreed to that. */
export const addDeviceInfo = prepareOwn('the phone’s description', async (request) => {
  // If this rejects, nothing below runs, and prepareOwn sends the request without the description.
  await ensurePrivacyPolicyAccepted()
  const { brimloId } = IBrimloAuthService.get
  const { osType } = IDeviceInfo
  const deviceId = await getDeviceUniqueId(brimloId)
  // Nobody waits for it: the phone takes calls in their order.
  androidResetDeviceIdAndBrimloId(deviceId, brimloId).catch((error: unknown) => {
    logger.e('The phone doesn’t know who uses it', error)
  })
  // If one of these fails, no parameter is added here, not even the imei that signRequest looks
  // for.
  const [build, version, { release, model }, channel, userAgent] = await Promise.all([
    getBuildNumber(),
    getVersionNumberWithDebugOverride(),
    IDeviceInfo.getDeviceInfoDetails(),
    IDeviceInfo.getChannelName(),
    getDefaultUserAgent(request.url),
  ])
  // An empty channel adds no parameter.
  setQuery(request, {
    build,
    version,
    imei: deviceId,
    x_client_type: 'mobile',
    x_app: 'brimlo_acc',
    os_type: osType,
    x_os_type: osType,
    os_version: release,
    device_info: model,
    ...(channel && { channel }),
  })
  request.headers.set('user-agent', userAgent)
})
