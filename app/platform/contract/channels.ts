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
  /**
   * Starts the VPN worker, which ends an earlier one, and shows the ongoing notification that tells
   * of it. Answers true once the worker runs; false without the VPN permission.
   */
  startVpnService(start: {
    acc_id: string
    notification_title: string
    notification_description: string
    channel_name: string
    payload: string
  }): boolean | null
  /** Ends the worker and its notification; does nothing when none runs. */
  stopVpnService(): void
  /**
   * Sends the running worker to this loopback port, where `TcpGroup.listen` lets nobody else in; an
   * earlier connection of the worker ends. Answers before it has come. Fails with "not_found" at
   * once when none runs. What both say to each other stands in `vpnWorker.ts`.
   */
  connectControlChannel(to: { port: number }): void
  /** Addresses as texts; some may hold a port, and be none that a resolver takes. */
  getSystemDNSServer(): unknown[] | null
  getNetworkInfo(): { isp?: string; network?: string } | null
  /** Package names; only the application's own one when the owner withholds the list. */
  getUserInstalledApks(): unknown[] | null
  toAppDetailsSetting(): void
  /** Whether a tap on the ongoing notification opened the application. */
  needOpenRunningScreen(): boolean | null
  /** A text with the JSON object {"pkey", "brimlo_id"}; the id is "-1" without a login. */
  getPlatformLoginStatus(): string | null
  clearPlatformLoginStatus(): void
  /** Hears taps on the ongoing notification while the application runs. */
  listen(calls: Handle<{ vpn_service_notification(): null }>): void
}

export interface VpnPermissionChannel {
  checkVpnPermission(): boolean
  /** Asks the owner. */
  requestVpnPermission(): boolean
}

export interface TranslationBallChannel {
  /** The ball belongs to the phone: it stays when the application starts anew. */
  isTranslationBallShowing(): boolean | null
  stop(): void
  /** Whether the application may see which one is in front. */
  isRunningPackageOptionOpen(): boolean | null
  /** Whether it may draw over others. */
  commonROMPermissionCheck(): boolean | null
  startUsageAccessSetting(): void
  /** Asks for the right to draw over others if need be; without it, no ball shows. */
  requestStartTranslationBall(request: {
    currentPackages: readonly string[]
    currentLanguage: string
  }): void
  setAppContext(context: { brimlo_id: string; pkey: string; qzt_token: string }): void
  /** Answers one text for each token, in their order. */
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
