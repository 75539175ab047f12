import type { ServiceFactory } from '#device/Phone.ts'

export const preferences: ServiceFactory<'preferences'> = (phone) => ({
  load: () => phone.preferences.value,

  write(changes) {
    const next = { ...phone.preferences.value }
    for (const [key, value] of Object.entries(changes)) {
      if (value === null) delete next[key]
      else next[key] = value
    }
    return phone.preferences.set(next)
  },
})
