import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { connectPlatform } from '#app/platform/platform.ts'
import { memoryTransports } from '#device/memoryTransport.ts'
import { Phone, type PhoneOptions } from '#device/Phone.ts'

/**
 * A real phone in this process, with an empty data folder, and the application connected to it:
 * `platform` works from here on. `using phone = testPhone()` removes it at the end of the test.
 */
export function testPhone(options: Partial<PhoneOptions> = {}): Phone & Disposable {
  const data = options.data ?? mkdtempSync(join(tmpdir(), 'phone-'))
  const phone = new Phone({ provider: { domain: 'brimlo.test' }, ...options, data })
  startApplication(phone)
  return Object.assign(phone, {
    [Symbol.dispose]() {
      const closed = phone.close()
      if (!options.data) void closed.then(() => rmSync(data, { recursive: true, force: true }))
    },
  })
}

/** Starts the application anew on this phone, as after a reload. */
export function startApplication(phone: Phone): void {
  const [application, device] = memoryTransports()
  phone.run(device)
  connectPlatform(application)
}
