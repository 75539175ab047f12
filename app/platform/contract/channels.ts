import type { Handle } from '#app/platform/wire.ts'

/**
 * The application's own native side and the makers' kits, each under its channel's name. Method
 * names, arguments and answers are those of the native code, to the letter; only bytes stand beside
 * the map that they belong to.
 */

export interface SecurityChannel {
  getDeviceUniqueId(ids: { user_id: string | null }): string | null
  getZKey(parts: {
    path: string
    timestamp: string
    nonce: string
    deviceId: string
  }): string | null
  isNewDevice(): boolean | null
  androidResetDeviceIdAndBrimloId(ids: { device_id: string; user_id: string }): boolean | null
}

export interface PlatformServiceChannel {
  isAccConnected(): boolean | null
}

export interface VpnServiceChannel {
  startVpnService(start: {
    acc_id: string
    notification_title: string
    notification_description: string
    channel_name: string
    payload: string
  }): boolean | null
  stopVpnService(): void
  /** The running worker connects to this loopback port; fails at once when none runs. */
  connectControlChannel(to: { port: number }): void
  getSystemDNSServer(): unknown[] | null
  getNetworkInfo(): { isp?: string; network?: string } | null
  getUserInstalledApks(): unknown[] | null
  toAppDetailsSetting(): void
  needOpenRunningScreen(): boolean | null
  /** A text with the JSON object {"pkey", "brimlo_id"}. */
  getPlatformLoginStatus(): string | null
  clearPlatformLoginStatus(): void
  listen(calls: Handle<{ vpn_service_notification(): null }>): void
}

export interface VpnPermissionChannel {
  checkVpnPermission(): boolean
  requestVpnPermission(): boolean
}

export interface TranslationBallChannel {
  isTranslationBallShowing(): boolean | null
  stop(): void
  isRunningPackageOptionOpen(): boolean | null
  commonROMPermissionCheck(): boolean | null
  startUsageAccessSetting(): void
  requestStartTranslationBall(request: {
    currentPackages: readonly string[]
    currentLanguage: string
  }): void
  setAppContext(context: { brimlo_id: string; pkey: string; qzt_token: string }): void
  listen(calls: Handle<{ translate(request: { tokens: unknown[] }): Promise<string[]> }>): void
}

export interface SystemProxyChannel {
  /** "address:port", or nothing. */
  getSystemProxy(): string | null
}

export interface FraudChannel {
  create(options: {
    organization: string
    appId: string
    publicKeyAndroid: string
    publicKeyIOS: string
    publicKeyHarmony: string
  }): boolean | null
  getDeviceId(): string | null
}

export interface PaymentChannel {
  pay(order: { orderInfo: string; loading: boolean }): Record<string, unknown> | null
}

export interface FaceVerificationChannel {
  startVerify(request: { certifyId: string; options: null }): void
}

export interface InstallChannel {
  getChannelName(): string | null
}

export interface PlatformToolsChannel {
  desDecrypt(data: Uint8Array, key: Uint8Array): Uint8Array | null
}

export interface UserAgentChannel {
  getPlatformUserAgent(): string | null
}

export interface PhoneNumberChannel {
  registerSDK(keys: { appKey: string; appSecret: string }): unknown
  uploadPrivacyStatus(consent: { status: true }): unknown
  preVerify(limit: { timeout: number }): PhoneNumberAnswer | null
  verify(limit: { timeout: number }): PhoneNumberAnswer | null
}

export interface PhoneNumberAnswer {
  readonly ret: Record<string, unknown> | null
  readonly err: Record<string, unknown> | null
}

export interface WeChatChannel {
  register(ids: { appId: string; universalLink: string }): boolean
  isInstalled(): boolean
  authorize(request: { scopes: readonly string[]; state: string }): boolean
  shareWebPage(
    page: {
      /** 0 a chat, 1 the moments. */
      scene: 0 | 1
      url: string
      title: string
      description: string
    },
    thumbnail: Uint8Array | null,
  ): boolean
  shareImage(image: { scene: 0 | 1; uri: string }, thumbnail: Uint8Array | null): boolean
  launchMiniProgram(program: { username: string; path: string | null }): boolean
  pay(order: Record<string, string>): boolean
  listen(
    responses: Handle<{
      authorized(errorCode: number, code: string | null): void
      paid(errorCode: number): void
    }>,
  ): void
}

export interface QqChannel {
  setPermissionGranted(granted: boolean): void
  register(ids: { appId: string; universalLink: string }): boolean
  isInstalled(): boolean
}

export interface CrashReports {
  initialize(options: { dsn: string; sendDefaultPii: boolean; debug: boolean }): void
  capture(event: Record<string, unknown>): void
}

export interface AnalyticsChannel {
  initialize(options: { channel: string }): void
}
