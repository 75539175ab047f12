/*
 * Tells which applications are installed and hands web links to the system's browser. Attempts to
 * open something are recorded on the phone before it is decided whether they succeed.
 */
import { spawn } from 'node:child_process'
import type { ServiceFactory } from '#device/Phone.ts'
import { packageName } from '#device/services/info.ts'

export const launcher: ServiceFactory<'launcher'> = (phone) => ({
  // The application itself counts as installed without being in the owner's list.
  isInstalled: (name) => name === packageName || phone.owner.apps.includes(name),

  openPackage(name) {
    phone.record('launcher.openPackage', name)
    return phone.owner.apps.includes(name)
  },

  canOpen: (url) => webAddress(url) !== undefined,

  open(url, how) {
    phone.record('launcher.open', { url, how })
    const address = how === 'external' ? webAddress(url) : undefined
    if (address && phone.openLinks) openBrowser(address)
    // True for a web link even if the phone is set not to open links; only the browser is left
    // out.
    return address !== undefined
  },
})

/** The link as a browser takes it. Links come from outside: no other scheme leaves the phone. */
function webAddress(url: string): string | undefined {
  if (!URL.canParse(url)) return undefined
  const { protocol, href } = new URL(url)
  return protocol === 'http:' || protocol === 'https:' ? href : undefined
}

function openBrowser(address: string): void {
  const [command, ...args] = openers[process.platform] ?? ['xdg-open']
  // Arguments go to the command without a shell, so "&" or "$(" in a link stays text. An unhandled
  // error event, as for a missing command, would end the process.
  spawn(command, [...args, address], { detached: true, stdio: 'ignore' })
    .on('error', (error) => {
      console.warn(`No browser for links: ${error.message}`)
    })
    .unref()
}

const openers: Readonly<Partial<Record<NodeJS.Platform, [string, ...string[]]>>> = {
  darwin: ['open'],
  win32: ['rundll32', 'url.dll,FileProtocolHandler'],
}
