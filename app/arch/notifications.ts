import { platform } from '#app/platform/platform.ts'

/** Whether the phone shows this application's notifications. */
export async function isNotificationsAvailable(): Promise<boolean> {
  return (await platform.notifications.enabled()) ?? false
}

/** Opens the phone's settings for this application's notifications, else those for all. */
export async function openNotificationSettings(): Promise<void> {
  try {
    await platform.notifications.openSettings()
  } catch {
    await platform.notifications.openGeneralSettings()
  }
}
