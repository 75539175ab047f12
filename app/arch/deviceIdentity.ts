import { remember } from '#app/arch/remember.ts'
import { platform } from '#app/platform/platform.ts'

/** The phone's lasting id. Asked once: a later user doesn't change it. */
export const getDeviceUniqueId = remember(async (userId?: string): Promise<string> => {
  const id = await platform.brimlo_security.getDeviceUniqueId({ user_id: userId ?? null })
  if (!id) throw new Error('Could not get device unique')
  return id
})

/** Whether the application runs here for the first time. */
export async function isNewDevice(): Promise<boolean> {
  // The phone knows only once it has made the id.
  await getDeviceUniqueId()
  return (await platform.brimlo_security.isNewDevice()) ?? false
}

/** Tells the phone's native side who uses it, so that all report the same. "-1" is nobody. */
export async function androidResetDeviceIdAndBrimloId(
  deviceId: string,
  userId: string,
): Promise<void> {
  const ids = { device_id: deviceId, user_id: userId }
  const done = await platform.brimlo_security.androidResetDeviceIdAndBrimloId(ids)
  if (done !== true) throw new Error('重置deviceId和brimloId失败')
}
