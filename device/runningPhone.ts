import { rmSync } from 'node:fs'
import { join } from 'node:path'
import { WebSocket } from 'ws'
import { encodeFrame } from '#app/platform/wire.ts'
import { readJsonFile } from '#device/StoredFile.ts'
import { writeWhole } from '#device/writeWhole.ts'

/** Leaves word of the running phone in its data folder, for a second start. */
export async function writeRunningPhone(data: string, panelUrl: string): Promise<() => void> {
  await writeWhole(join(data, 'running.json'), JSON.stringify(panelUrl))
  return () => {
    rmSync(join(data, 'running.json'), { force: true })
  }
}

/** Hands a link to the phone that runs on this data folder. Answers whether there is one. */
export async function callRunningPhone(data: string, link: string | null): Promise<boolean> {
  const panelUrl = readJsonFile<string>(join(data, 'running.json'))
  if (!panelUrl) return false
  const { host, origin, hash } = new URL(panelUrl)
  const socket = new WebSocket(`ws://${host}/owner?key=${hash.slice(1)}`, { origin })
  return new Promise((resolve) => {
    socket.once('error', () => {
      resolve(false)
    })
    socket.once('open', () => {
      if (link) socket.send(encodeFrame(['call', 1, 'owner', 'openLink', link]))
      socket.close()
    })
    socket.once('close', (code) => {
      resolve(code !== 1006)
    })
  })
}
