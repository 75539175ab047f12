/*
 * Merges changes into the preferences and sets the result as a whole.
 */
import type { Preference } from '#app/platform/contract/storage.ts'
import type { ServiceFactory } from '#device/Phone.ts'

export const preferences: ServiceFactory<'preferences'> = (phone) => ({
  load: () => phone.preferences.value,

  write(changes) {
    const next = { ...phone.preferences.value, ...changes }
    // Null removes a key: `{a: 1, b: 2}` changed by `{a: null}` leaves `{b: 2}`.
    for (const key of Object.keys(changes)) if (next[key] === null) delete next[key]
    return phone.preferences.set(next as Record<string, Preference>)
  },
})
