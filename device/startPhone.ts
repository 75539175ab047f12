import { join } from 'node:path'
import { bundle } from '#device/bundle.ts'
import { Phone } from '#device/Phone.ts'
import { takeFolder, writeRunningPhone } from '#device/runningPhone.ts'
import { type ServedApplication, serveApplication } from '#device/serveApplication.ts'
import type { Sandbox } from '#sandbox/startSandbox.ts'

export interface StartOptions {
  /** Folder that holds the phone, readable by its owner only. */
  readonly data: string
  /** Domain of a real provider; the one of this machine is played otherwise. */
  readonly provider?: string
  /** Starts with a phone that holds no login. */
  readonly signedOut?: boolean
  readonly openLinks?: boolean
}

export interface StartedPhone extends ServedApplication {
  readonly phone: Phone
  readonly sandbox: Sandbox | undefined
}

/** Starts the phone, its provider and the server of the application. */
export async function startPhone(options: StartOptions): Promise<StartedPhone> {
  const { data, openLinks, signedOut } = options
  const giveBack = takeFolder(data)
  const [built, sandbox] = await Promise.all([
    bundle(),
    options.provider ? undefined : startOwnProvider(join(data, 'provider')),
  ])
  const phone = new Phone({
    data,
    provider: sandbox?.provider ?? { domain: String(options.provider) },
    login: signedOut ? null : sandbox?.login,
    apps: sandbox?.apps,
    openLinks,
  })
  const served = await serveApplication(phone, built)
  const forget = await writeRunningPhone(data, served.panelUrl)
  return {
    ...served,
    phone,
    sandbox,
    async close() {
      forget()
      await phone.close()
      await Promise.all([served.close(), sandbox?.close()])
      giveBack()
    },
  }
}

async function startOwnProvider(data: string): Promise<Sandbox> {
  const { startSandbox } = await import('#sandbox/startSandbox.ts')
  return startSandbox({ data })
}
