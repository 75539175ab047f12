import type {
  AnalyticsChannel,
  CrashReports,
  FaceVerificationChannel,
  FraudChannel,
  InstallChannel,
  PaymentChannel,
  PhoneNumberChannel,
  PlatformServiceChannel,
  PlatformToolsChannel,
  QqChannel,
  SecurityChannel,
  SystemProxyChannel,
  TranslationBallChannel,
  UserAgentChannel,
  VpnPermissionChannel,
  VpnServiceChannel,
  WeChatChannel,
} from '#app/platform/contract/channels.ts'
import type {
  ConnectivityGroup,
  HttpGroup,
  NamesGroup,
  TcpGroup,
  UdpGroup,
} from '#app/platform/contract/network.ts'
import type {
  ClipboardGroup,
  InfoGroup,
  LauncherGroup,
  LifecycleGroup,
  LinksGroup,
  MediaGroup,
  NotificationsGroup,
  PermissionsGroup,
  ScreenGroup,
  TouchGroup,
} from '#app/platform/contract/phone.ts'
import type { DatabaseGroup, FilesGroup, PreferencesGroup } from '#app/platform/contract/storage.ts'
import type { WebCookiesGroup, WebViewGroup } from '#app/platform/contract/webView.ts'

/**
 * Everything the phone offers to the application. Both ends are typed from here: the application
 * calls `Platform`, the phone answers with `Service`. A group that a phone doesn't have fails with
 * the code "missing".
 */
export interface Contract {
  preferences: PreferencesGroup
  files: FilesGroup
  database: DatabaseGroup

  connectivity: ConnectivityGroup
  names: NamesGroup
  tcp: TcpGroup
  udp: UdpGroup
  http: HttpGroup

  lifecycle: LifecycleGroup
  info: InfoGroup
  permissions: PermissionsGroup
  notifications: NotificationsGroup
  links: LinksGroup
  launcher: LauncherGroup
  screen: ScreenGroup
  touch: TouchGroup
  clipboard: ClipboardGroup
  media: MediaGroup

  webView: WebViewGroup
  webCookies: WebCookiesGroup

  brimlo_security: SecurityChannel
  brimlo_platform_service: PlatformServiceChannel
  vpn_service_plugin: VpnServiceChannel
  vpn_permission: VpnPermissionChannel
  translation_ball_plugin: TranslationBallChannel
  system_proxy_native: SystemProxyChannel
  sm_fraud: FraudChannel
  alipay_sdk: PaymentChannel
  alipay_face_verify: FaceVerificationChannel
  vasdolly_provider: InstallChannel
  platform_tools_plugin: PlatformToolsChannel
  webview_useragent: UserAgentChannel
  'com.fly.fvverify.methodChannel': PhoneNumberChannel
  wechat: WeChatChannel
  qq: QqChannel
  crashReports: CrashReports
  analytics: AnalyticsChannel
}

type Method = (...args: never[]) => unknown

/** How the application sees a group: each call answers later. */
export type Remote<Group> = {
  readonly [M in keyof Group]: Group[M] extends (...args: infer Args) => infer Answer
    ? (...args: Args) => Promise<Answer>
    : never
}

/** How the phone writes a group: each method answers at once or later. */
export type Service<Group> = {
  readonly [M in keyof Group]: Group[M] extends (...args: infer Args) => infer Answer
    ? (...args: Args) => Answer | Promise<Answer>
    : never
}

export type Platform = { readonly [Name in keyof Contract]: Remote<Contract[Name]> }

/** Any group, seen only as methods by name. */
export type AnyService = Readonly<Record<string, Method | undefined>>
