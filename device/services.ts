/**
 * The groups of the contract that this phone has, each loaded at its first call. A group that isn't
 * here fails with "missing".
 */
export const services = {
  clipboard: async () => (await import('#device/services/clipboard.ts')).clipboard,
  connectivity: async () => (await import('#device/services/connectivity.ts')).connectivity,
  database: async () => (await import('#device/services/database.ts')).database,
  files: async () => (await import('#device/services/files.ts')).files,
  http: async () => (await import('#device/services/http.ts')).http,
  info: async () => (await import('#device/services/info.ts')).info,
  launcher: async () => (await import('#device/services/launcher.ts')).launcher,
  lifecycle: async () => (await import('#device/services/lifecycle.ts')).lifecycle,
  links: async () => (await import('#device/services/links.ts')).links,
  names: async () => (await import('#device/services/names.ts')).names,
  notifications: async () => (await import('#device/services/notifications.ts')).notifications,
  permissions: async () => (await import('#device/services/permissions.ts')).permissions,
  preferences: async () => (await import('#device/services/preferences.ts')).preferences,
  screen: async () => (await import('#device/services/screen.ts')).screen,
  tcp: async () => (await import('#device/services/tcp.ts')).tcp,
  touch: async () => (await import('#device/services/touch.ts')).touch,
  udp: async () => (await import('#device/services/udp.ts')).udp,
}
