/*
 * Decrypts triple DES in CBC mode, with a key prepared by `desKey` and a shared initialisation
 * vector.
 */
import { createDecipheriv } from 'node:crypto'
import { desBodyVector } from '#app/platform/keys.ts'
import { desKey } from '#device/desKey.ts'
import type { ServiceFactory } from '#device/Phone.ts'

export const platformTools: ServiceFactory<'platform_tools_plugin'> = () => ({
  desDecrypt(data, key) {
    const cipher = createDecipheriv('des-ede3-cbc', desKey(key), desBodyVector)
    // `final` yields the last block without its padding, and throws if the padding is malformed.
    return Buffer.concat([cipher.update(data), cipher.final()])
  },
})
