import type { Preference } from '#app/platform/contract/storage.ts'
import type { ServiceFactory } from '#device/Phone.ts'

export const preferences: ServiceFactory<'preferences'> = (phone) => ({
  load: () => phone.preferences.value,

  write(changes) {
    // Through entries, where "__proto__" is a key like any other.
    const next = Object.entries({ ...phone.preferences.value, ...changes }).filter(isKept)
    return phone.preferences.set(Object.fromEntries(next))
  },
})

function isKept(entry: [string, Preference | null]): entry is [string, Preference] {
  return entry[1] !== null
}
