import { once } from 'node:events'
import { existsSync, mkdirSync, rmSync } from 'node:fs'
import { join } from 'node:path'
import { setTimeout } from 'node:timers/promises'
import { WebSocket } from 'ws'
import { Connection } from '#app/platform/Connection.ts'
import { claim } from '#device/claim.ts'
import { readJsonFile } from '#device/StoredFile.ts'
import { socketTransport } from '#device/socketTransport.ts'
import { writeWhole } from '#device/writeWhole.ts'

const lock = 'lock'
const address = 'running.json'

/** Makes this process the only phone in a data folder. Answers how to give the folder back. */
export function takeFolder(data: string): () => void {
  let release: ReturnType<typeof claim>
  try {
    mkdirSync(data, { recursive: true, mode: 0o700 })
    release = claim(join(data, lock))
    // A phone that was killed left its address behind.
    if (release) rmSync(join(data, address), { force: true })
  } catch (error) {
    throw new Error(`The phone can’t be kept in ${data}: ${(error as Error).message}`)
  }
  if (!release) throw new Error(`Another phone runs in ${data}`)
  return release
}

/** Leaves word of the running phone in its data folder, for a second start. */
export async function writeRunningPhone(data: string, panelUrl: string): Promise<() => void> {
  await writeWhole(join(data, address), JSON.stringify(panelUrl))
  return () => {
    rmSync(join(data, address), { force: true })
  }
}

/**
 * Hands a link to the phone that runs in this data folder, once it has started. Answers whether
 * there is one.
 */
export async function callRunningPhone(data: string, link: string | null): Promise<boolean> {
  while (isTaken(data)) {
    const panelUrl = readJsonFile<string>(join(data, address))
    if (panelUrl) {
      if (link !== null) await openLink(panelUrl, link)
      return true
    }
    await setTimeout(100)
  }
  return false
}

function isTaken(data: string): boolean {
  if (!existsSync(join(data, lock))) return false
  const release = claim(join(data, lock))
  release?.()
  return !release
}

async function openLink(panelUrl: string, link: string): Promise<void> {
  const { host, origin, hash } = new URL(panelUrl)
  const socket = new WebSocket(`ws://${host}/owner?key=${hash.slice(1)}`, {
    origin,
    handshakeTimeout: 5000,
  })
  try {
    await once(socket, 'open')
  } catch {
    throw new Error('The running application doesn’t answer')
  }
  const connection = new Connection(socketTransport(socket))
  await connection.call('owner', 'openLink', [link])
  connection.end()
}
