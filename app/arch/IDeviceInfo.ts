import { remember } from '#app/arch/remember.ts'
import { platform } from '#app/platform/platform.ts'

/** The phone, as requests and reports describe it. */
export const IDeviceInfo = {
  osType: 'Android',
  /** Model, brand, the system's version and more. */
  getDeviceInfoDetails: remember(() => platform.info.device()),
  /** The store that the application was installed from, if it is known. */
  getChannelName: remember(() => platform.vasdolly_provider.getChannelName()),
}
