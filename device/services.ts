/**
 * The groups of the contract that this phone has, each loaded at its first call. A group that isn't
 * here fails with "missing".
 */
export const services = {
  preferences: async () => (await import('#device/services/preferences.ts')).preferences,
}
