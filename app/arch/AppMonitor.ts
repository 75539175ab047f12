import { AppEvent, type AppEventObserver } from '#app/arch/AppEvent.ts'
import { getDeviceUniqueId } from '#app/arch/deviceIdentity.ts'
import { Flavor } from '#app/arch/Flavor.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { IDeviceInfo } from '#app/arch/IDeviceInfo.ts'
import { logger } from '#app/arch/logger.ts'
import { maskSecrets } from '#app/arch/maskSecrets.ts'
import { getRawVersionNumber } from '#app/arch/packageInfo.ts'
import { crashReportKey, crashReportProject } from '#app/platform/keys.ts'
import { platform } from '#app/platform/platform.ts'
import { hosts } from '#app/platform/surroundings.ts'

/** Something that went wrong and that nobody took care of. */
export interface Failure {
  readonly type: string
  readonly message: string
  readonly stack: string | undefined
}

let isRunning = false

/** An error that comes with each frame would be told sixty times a second. */
const told = new Set<string>()

/** Reports to the maker what went wrong, from the user's consent on. */
export const AppMonitor: AppEventObserver = {
  async onAppEvent(event) {
    if (event !== AppEvent.privacyAgreedAtStartup) return
    await platform.crashReports.initialize({
      dsn: `https://${crashReportKey}@${hosts().monitor}/${crashReportProject}`,
      sendDefaultPii: true,
      debug: Flavor.isTest,
    })
    isRunning = true
    await platform.analytics.initialize({ channel: await findChannel() })
  },
}

/** Sends a report, once for the same failure. Never fails itself. */
export async function reportFailure({ type, message, stack = '' }: Failure): Promise<void> {
  const [value, calls] = [maskSecrets(message), maskSecrets(stack)]
  const text = type + value + calls
  if (!isRunning || told.has(text)) return
  told.add(text)
  try {
    await platform.crashReports.capture({
      event_id: crypto.randomUUID().replaceAll('-', ''),
      timestamp: Date.now() / 1000,
      platform: 'javascript',
      exception: { values: [{ type, value }] },
      extra: { stack: calls },
      ...(await describeSurroundings()),
    })
  } catch (error) {
    logger.w('A failure was not reported', error)
  }
}

async function describeSurroundings() {
  const userId = IBrimloAuthService.get.brimloId
  const [deviceId, { model, release }, channel, version] = await Promise.all([
    getDeviceUniqueId(userId),
    IDeviceInfo.getDeviceInfoDetails(),
    findChannel(),
    getRawVersionNumber(),
  ])
  return {
    release: version,
    user: { id: userId, data: { device_id: deviceId } },
    contexts: {
      channel,
      device: { model, device_unique_identifier: deviceId },
      os: { name: IDeviceInfo.osType, version: release },
    },
  }
}

/** Empty when the phone doesn't know: reports go out all the same. */
async function findChannel(): Promise<string> {
  return (await IDeviceInfo.getChannelName().catch(() => null)) ?? ''
}
