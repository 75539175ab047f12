import { createDecipheriv } from 'node:crypto'
import { desBodyVector } from '#app/platform/keys.ts'
import type { ServiceFactory } from '#device/Phone.ts'

export const platformTools: ServiceFactory<'platform_tools_plugin'> = () => ({
  desDecrypt(data, key) {
    // Plain DES isn't built in; three times the same key comes to the same.
    const threefold = Buffer.concat([key, key, key])
    const cipher = createDecipheriv('des-ede3-cbc', threefold, desBodyVector)
    return Buffer.concat([cipher.update(data), cipher.final()])
  },
})
