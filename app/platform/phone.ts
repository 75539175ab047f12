import { connectPlatform } from '#app/platform/platform.ts'
import { readKey } from '#app/platform/readKey.ts'
import { openSocket } from '#app/platform/socketTransport.ts'

/** The phone's connection. Imported first, it opens while the rest of the application is read. */
export const phone = openSocket(`ws://${location.host}/phone?key=${readKey('phone')}`).then(
  connectPlatform,
)
