/*
 * Starts one sandbox provider and one local server, and hands tests the server's address through
 * Vitest. A WebSocket connection names a role and a phone; the first one for a name creates that
 * phone, and later ones share it. The same port serves the phones' files and media over HTTP. The
 * function that `setup` returns takes everything down again.
 */
import { once } from 'node:events'
import { mkdtempSync, rmSync } from 'node:fs'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { TestProject } from 'vitest/node'
import { WebSocketServer } from 'ws'
import { mediaRelay } from '#device/mediaRelay.ts'
import { Phone } from '#device/Phone.ts'
import { realPath } from '#device/paths.ts'
import { runOwnerPanel } from '#device/runOwnerPanel.ts'
import { sendFile } from '#device/sendFile.ts'
import { socketTransport } from '#device/socketTransport.ts'
import { startSandbox } from '#sandbox/startSandbox.ts'

declare module 'vitest' {
  interface ProvidedContext {
    /** Where tests in the browser find phones: `connectTestPhone` knows how to ask. */
    phones: string
  }
}

/** Lets the page of a test read the pictures that a phone serves. */
const access = { 'access-control-allow-origin': '*' }

/** Phones for tests that run in Chromium: a new one for each name that is asked for. */
export async function setup(project: TestProject): Promise<() => Promise<void>> {
  const data = mkdtempSync(join(tmpdir(), 'phones-'))
  const sandbox = await startSandbox({ data: join(data, 'provider') })
  const phones = new Map<string, Phone>()
  const http = createServer((request, response) => {
    // The path `/media/a/x/y` gives the role `media`, the name `a` and the path `x/y`. The first
    // part is empty because of the leading slash.
    const [, role, name = '', ...path] = decodeURIComponent(request.url ?? '').split('/')
    const phone = phones.get(name) as Phone
    if (role === 'media') void mediaRelay(phone, access)(path.join('/'), request, response)
    else void sendFile(request, response, realPath(phone.data, `/${path.join('/')}`), access)
  })
  // Port 0 has the system pick a free one, which can be read only once the server listens.
  http.listen(0, '127.0.0.1')
  await once(http, 'listening')
  const host = `127.0.0.1:${(http.address() as AddressInfo).port}`
  const server = new WebSocketServer({ server: http, perMessageDeflate: false })
  server.on('connection', (socket, { url = '' }) => {
    const [, role, name = ''] = url.split('/')
    const { provider, login } = sandbox
    const phone = phones.get(name) ?? new Phone({ data: join(data, name), provider, login })
    phone.addresses = {
      files: `http://${host}/files/${name}`,
      media: `http://${host}/media/${name}/`,
    }
    phones.set(name, phone)
    // The role `owner` gets the controls of the phone; with any other role the socket becomes an
    // application on it.
    if (role === 'owner') runOwnerPanel(phone, socketTransport(socket))
    else phone.run(socketTransport(socket))
  })
  project.provide('phones', `ws://${host}`)

  return async () => {
    // Open sockets would keep the HTTP server from closing, so they are cut off first. The folder
    // goes last, since the phones and the sandbox have their data in it.
    for (const socket of server.clients) socket.terminate()
    server.close()
    http.close()
    http.closeAllConnections()
    await Promise.all([...phones.values()].map((phone) => phone.close()))
    await sandbox.close()
    rmSync(data, { recursive: true, force: true })
  }
}
