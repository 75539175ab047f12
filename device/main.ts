/*
 * Starts the phone from the command line, or hands the link to one that already runs on the same
 * data folder. `main` reads the options, asks for a running phone, and only then starts its own
 * and opens a window or prints the address. After that, signals, the owner's exit and the end of
 * the window all lead to `end`, which closes the phone before the process goes. What `main` throws
 * is printed as its message alone, with exit code 1.
 */
import { homedir } from 'node:os'
import { join } from 'node:path'
import { parseArgs } from 'node:util'
import { findBrowser, isRoot } from '#device/findBrowser.ts'
import { openWindow } from '#device/openWindow.ts'
import { callRunningPhone } from '#device/runningPhone.ts'
import { startPhone } from '#device/startPhone.ts'

const help = `npm start -- [options] [link]

  --data FOLDER      keep the phone there (default: ${defaultData()})
  --headless         open no window; print an address for any Chromium
  --provider DOMAIN  talk to this provider; the default is played by this machine
  --signed-out       start with a phone that holds no login
  link               open this link in the application, also in one that runs`

async function main(): Promise<void> {
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    options: {
      data: { type: 'string', default: defaultData() },
      headless: { type: 'boolean', default: false },
      provider: { type: 'string' },
      'signed-out': { type: 'boolean', default: false },
      help: { type: 'boolean', default: false },
    },
  })
  if (values.help) {
    console.log(help)
    return
  }
  const { data } = values
  const link = positionals[0] ?? null
  // Has to come before `startPhone`, so that a second start on the same folder ends here.
  if (await callRunningPhone(data, link)) {
    console.log(link ? 'The running application opens the link.' : 'The application runs already.')
    return
  }

  const headless = values.headless || !hasDisplay()
  // The result isn't used. If this throws, it does so before there is a phone to close.
  if (!headless) findBrowser()
  const started = await startPhone({
    data,
    provider: values.provider,
    signedOut: values['signed-out'],
    openLinks: !headless,
  })
  if (link !== null) started.phone.owner.openLink(link)
  // Closing can set off further events, such as the window's exit. The first call decides the
  // message and the exit code; later ones do nothing.
  let ending = false
  const end = async (failure?: string) => {
    if (ending) return
    ending = true
    if (failure) console.error(failure)
    await started.close()
    process.exit(failure ? 1 : 0)
  }
  // With `once`, a second signal of the same kind meets Node's default and ends the process even
  // if closing hangs.
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.once(signal, () => void end())
  started.phone.owner.once('exit', () => void end())

  console.log(`Owner’s panel: ${started.panelUrl}`)
  if (headless) {
    if (!values.headless) console.log('No display: open the application yourself.')
    console.log(`Application:   ${started.url}`)
    return
  }
  if (isRoot) console.log('Running as root: Chromium goes without its sandbox.')
  // A window ended by a signal has the code null and counts as a normal end, like code 0.
  openWindow(started.url, started.phone)
    .once('error', ({ message }) => void end(`The window didn’t open: ${message}`))
    .once('exit', (code) => void end(code ? `The window failed with exit code ${code}` : undefined))
}

function hasDisplay(): boolean {
  const { DISPLAY, WAYLAND_DISPLAY } = process.env
  // Only Linux is judged by its variables; an empty one counts as unset.
  return process.platform !== 'linux' || Boolean(DISPLAY || WAYLAND_DISPLAY)
}

function defaultData(): string {
  const { XDG_DATA_HOME, LOCALAPPDATA } = process.env
  if (process.platform === 'darwin') return join(homedir(), 'Library/Application Support/brimlo')
  if (process.platform === 'win32' && LOCALAPPDATA) return join(LOCALAPPDATA, 'brimlo')
  // `||` lets an empty variable fall back, too. Windows without LOCALAPPDATA also ends up here.
  return join(XDG_DATA_HOME || join(homedir(), '.local/share'), 'brimlo')
}

main().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error)
  process.exit(1)
})
