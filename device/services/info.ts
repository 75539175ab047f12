/*
 * Answers what the application asks about itself, its device and its provider, partly from
 * constants and partly from the phone.
 */
import { fileURLToPath } from 'node:url'
import type { ServiceFactory } from '#device/Phone.ts'
import { readJsonFile } from '#device/StoredFile.ts'

export const packageName = 'com.brimlo.accelerator'

export const info: ServiceFactory<'info'> = (phone) => ({
  package() {
    // Found relative to this module, whatever the working directory is.
    const path = fileURLToPath(new URL('../../package.json', import.meta.url))
    const version = readJsonFile<{ version: string }>(path)?.version ?? ''
    return { packageName, version, buildNumber: '1' }
  },

  device: () => ({
    model: 'Desktop',
    device: 'desktop',
    brand: 'Brimlo',
    manufacturer: 'Brimlo',
    display: 'Brimlo Desktop 14',
    release: '14',
  }),

  provider: () => phone.provider.domain,
  addresses: () => phone.addresses,
})
