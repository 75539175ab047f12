import { once } from 'node:events'
import { mkdtempSync, rmSync } from 'node:fs'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { TestProject } from 'vitest/node'
import { WebSocketServer } from 'ws'
import { Phone } from '#device/Phone.ts'
import { runOwnerPanel } from '#device/runOwnerPanel.ts'
import { socketTransport } from '#device/socketTransport.ts'
import { startSandbox } from '#sandbox/startSandbox.ts'

declare module 'vitest' {
  interface ProvidedContext {
    /** Where tests in the browser find phones: `connectTestPhone` knows how to ask. */
    phones: string
  }
}

/** Phones for tests that run in Chromium: a new one for each name that is asked for. */
export async function setup(project: TestProject): Promise<() => Promise<void>> {
  const data = mkdtempSync(join(tmpdir(), 'phones-'))
  const sandbox = await startSandbox({ data: join(data, 'provider') })
  const phones = new Map<string, Phone>()
  const server = new WebSocketServer({ host: '127.0.0.1', port: 0, perMessageDeflate: false })
  server.on('connection', (socket, { url = '' }) => {
    const [, role, name = ''] = url.split('/')
    const { provider, login } = sandbox
    const phone = phones.get(name) ?? new Phone({ data: join(data, name), provider, login })
    phones.set(name, phone)
    if (role === 'owner') runOwnerPanel(phone, socketTransport(socket))
    else phone.run(socketTransport(socket))
  })
  await once(server, 'listening')
  project.provide('phones', `ws://127.0.0.1:${(server.address() as AddressInfo).port}`)

  return async () => {
    for (const socket of server.clients) socket.terminate()
    server.close()
    await Promise.all([...phones.values()].map((phone) => phone.close()))
    await sandbox.close()
    rmSync(data, { recursive: true, force: true })
  }
}
