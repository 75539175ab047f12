/**
 * The groups of the contract that this phone has, each loaded at its first call. A group that isn't
 * here fails with "missing".
 */
export const services = {
  // The values are functions, so importing this table loads none of the modules behind it. The key
  // is the name that calls and the ServiceFactory type use.
  alipay_sdk: async () => (await import('#device/services/alipay.ts')).alipay,
  analytics: async () => (await import('#device/services/analytics.ts')).analytics,
  // The property taken from the module is checked against its exports, so renaming an export there
  // without changing it here is a type error.
  brimlo_platform_service: async () =>
    (await import('#device/services/platformService.ts')).platformService,
  brimlo_security: async () => (await import('#device/services/security.ts')).security,
  clipboard: async () => (await import('#device/services/clipboard.ts')).clipboard,
  'com.fly.fvverify.methodChannel': async () =>
    (await import('#device/services/phoneNumber.ts')).phoneNumber,
  connectivity: async () => (await import('#device/services/connectivity.ts')).connectivity,
  crashReports: async () => (await import('#device/services/crashReports.ts')).crashReports,
  // The module imports better-sqlite3 at its top, so that library too waits until a database is
  // wanted.
  database: async () => (await import('#device/services/database.ts')).database,
  files: async () => (await import('#device/services/files.ts')).files,
  // Modules are cached once loaded: running an entry again gives the same factory, while the state
  // of a session lives in what the factory makes.
  http: async () => (await import('#device/services/http.ts')).http,
  info: async () => (await import('#device/services/info.ts')).info,
  launcher: async () => (await import('#device/services/launcher.ts')).launcher,
  lifecycle: async () => (await import('#device/services/lifecycle.ts')).lifecycle,
  links: async () => (await import('#device/services/links.ts')).links,
  media: async () => (await import('#device/services/media.ts')).media,
  names: async () => (await import('#device/services/names.ts')).names,
  notifications: async () => (await import('#device/services/notifications.ts')).notifications,
  permissions: async () => (await import('#device/services/permissions.ts')).permissions,
  platform_tools_plugin: async () =>
    (await import('#device/services/platformTools.ts')).platformTools,
  preferences: async () => (await import('#device/services/preferences.ts')).preferences,
  qq: async () => (await import('#device/services/qq.ts')).qq,
  screen: async () => (await import('#device/services/screen.ts')).screen,
  // Key, module and export may differ in name, as here. Changing the key changes what a call must
  // ask for; the other two are free to change together.
  sm_fraud: async () => (await import('#device/services/fraud.ts')).fraud,
  system_proxy_native: async () => (await import('#device/services/systemProxy.ts')).systemProxy,
  tcp: async () => (await import('#device/services/tcp.ts')).tcp,
  touch: async () => (await import('#device/services/touch.ts')).touch,
  translation_ball_plugin: async () =>
    (await import('#device/services/translationBall.ts')).translationBall,
  udp: async () => (await import('#device/services/udp.ts')).udp,
  vasdolly_provider: async () =>
    (await import('#device/services/installChannel.ts')).installChannel,
  vpn_permission: async () => (await import('#device/services/vpnPermission.ts')).vpnPermission,
  vpn_service_plugin: async () => (await import('#device/services/vpnService.ts')).vpnService,
  webview_useragent: async () => (await import('#device/services/userAgent.ts')).userAgent,
  // A module that fails to load rejects the promise of its own entry and leaves the other groups
  // usable.
  wechat: async () => (await import('#device/services/weChat.ts')).weChat,
}
