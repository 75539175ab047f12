/*
 * Ties six message names to the functions that carry them out, so that a message under one of
 * these names reaches its function. Nothing is kept here: the table lives behind registerRunner,
 * and a name gets its runner only once this function has been called.
 */
import { openNotificationSettings } from '#app/arch/notifications.ts'
import type {
  OpenAppPushSettingProtocol,
  OpenSystemBrowserProtocol,
} from '#app/protocol/messages/navigation.ts'
import type { OpenAppUrlProtocol } from '#app/protocol/messages/OpenAppUrlProtocol.ts'
import type { OpenSchemeProtocol } from '#app/protocol/messages/OpenSchemeProtocol.ts'
import type { OpenWXMiniProgramProtocol } from '#app/protocol/messages/OpenWXMiniProgramProtocol.ts'
import type { VibrateProtocol } from '#app/protocol/messages/VibrateProtocol.ts'
import { registerRunner } from '#app/protocol/ProtocolRunner.ts'
import {
  openAppUrl,
  openMiniProgram,
  openOutside,
  openScheme,
} from '#app/services/runners/openOutside.ts'
import { vibrate } from '#app/services/runners/vibrate.ts'

/** Runners of messages that need nothing but the phone. */
export function registerServiceRunners(): void {
  // openOutside takes a bare address, so the url is picked out of the message here; the other
  // functions are registered as they are.
  registerRunner<OpenSystemBrowserProtocol>('openSystemBrowser', ({ url }) => openOutside(url))
  registerRunner<OpenSchemeProtocol>('openScheme', openScheme)
  registerRunner<OpenAppUrlProtocol>('openAppURL', openAppUrl)
  registerRunner<OpenAppPushSettingProtocol>('openAppPushSetting', openNotificationSettings)
  registerRunner<OpenWXMiniProgramProtocol>('openWXMiniProgram', openMiniProgram)
  registerRunner<VibrateProtocol>('vibrate', vibrate)
}
