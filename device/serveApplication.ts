import { randomBytes } from 'node:crypto'
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { join } from 'node:path'
import type { Duplex } from 'node:stream'
import { WebSocketServer } from 'ws'
import { mediaRelay } from '#device/mediaRelay.ts'
import type { Phone } from '#device/Phone.ts'
import { isPlainName, realPath } from '#device/paths.ts'
import { runOwnerPanel } from '#device/runOwnerPanel.ts'
import { sameText } from '#device/sameText.ts'
import { sendFile } from '#device/sendFile.ts'
import { socketTransport } from '#device/socketTransport.ts'

export interface ServedApplication {
  /** Opens the application in any Chromium. Whoever holds it can use the phone. */
  readonly url: string
  /** Opens the owner's panel. */
  readonly panelUrl: string
  close(): Promise<void>
}

const contentSecurity = [
  "default-src 'self'",
  "style-src 'self' 'unsafe-inline'",
  'img-src http: https: data: blob:',
  'media-src http: https: blob:',
  'frame-src http: https: blob:',
  "connect-src 'self' http: https:",
  "frame-ancestors 'none'",
].join('; ')

/**
 * Serves the built application on the loopback address and lets it call the phone. Only who knows
 * the key of this start may call, and only from a page of this server.
 *
 * What isn't the application's own code, its files and the network's pictures, has hosts and keys
 * of its own: it can't act as the application, and its addresses, which stand in the document and
 * get around from there, open nothing else. Browsers also open few connections to one host, so slow
 * pictures would hold up the application.
 */
export async function serveApplication(phone: Phone, built: string): Promise<ServedApplication> {
  const keys = { phone: makeKey(), owner: makeKey(), files: makeKey(), media: makeKey() }
  const sockets = new WebSocketServer({ noServer: true, perMessageDeflate: false })
  const server = createServer((request, response) => {
    void respond(request, response)
  })
  server.on('upgrade', upgrade)
  await new Promise<void>((resolve, reject) => {
    server.on('error', reject)
    server.listen(0, '127.0.0.1', resolve)
  })
  const { port } = server.address() as AddressInfo
  const host = `127.0.0.1:${port}`
  const filesHost = `files.localhost:${port}`
  const mediaHost = `media.localhost:${port}`
  phone.addresses = {
    files: `http://${filesHost}/${keys.files}`,
    media: `http://${mediaHost}/${keys.media}/`,
  }
  const foreign = {
    'access-control-allow-origin': `http://${host}`,
    'content-security-policy': 'sandbox',
    'cross-origin-resource-policy': 'cross-origin',
    'x-content-type-options': 'nosniff',
  }
  const relay = mediaRelay(phone, foreign)

  async function respond(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const path = request.method === 'GET' ? readPath(request) : undefined
    const [, key = '', ...rest] = path?.split('/') ?? []
    const asked = request.headers.host
    if (path !== undefined && asked === host) {
      await sendFile(request, response, builtFile(path), {
        'cache-control': path.startsWith('/assets/') ? 'max-age=31536000, immutable' : 'no-cache',
        'content-security-policy': contentSecurity,
        'cross-origin-resource-policy': 'same-origin',
        'referrer-policy': 'no-referrer',
      })
    } else if (asked === filesHost && sameText(key, keys.files)) {
      const headers = { ...foreign, 'cache-control': 'no-cache' }
      await sendFile(request, response, ownFile(`/${rest.join('/')}`), headers)
    } else if (asked === mediaHost && sameText(key, keys.media)) {
      await relay(rest.join('/'), request, response)
    } else {
      response.writeHead(403).end()
    }
  }

  function builtFile(path: string): string | undefined {
    if (path === '/') return join(built, 'app/index.html')
    if (path === '/panel/') return join(built, 'device/panel/index.html')
    return path.slice(1).split('/').every(isPlainName) ? join(built, path) : undefined
  }

  function ownFile(path: string): string | undefined {
    try {
      return realPath(phone.data, path)
    } catch {
      return undefined
    }
  }

  function upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): void {
    // The server listens no more: without this, a client that goes would take the phone along.
    socket.on('error', () => {})
    const [path, query] = (request.url ?? '').split('?')
    const kind =
      path === '/phone' || path === '/owner' ? (path.slice(1) as 'phone' | 'owner') : null
    const allowed =
      kind !== null &&
      request.headers.host === host &&
      request.headers.origin === `http://${host}` &&
      sameText(new URLSearchParams(query).get('key') ?? '', keys[kind])
    if (!allowed) {
      socket.end('HTTP/1.1 403 Forbidden\r\nConnection: close\r\n\r\n')
      return
    }
    sockets.handleUpgrade(request, socket, head, (webSocket) => {
      const transport = socketTransport(webSocket)
      if (kind === 'phone') phone.run(transport)
      else runOwnerPanel(phone, transport)
    })
  }

  return {
    url: `http://${host}/#${keys.phone}`,
    panelUrl: `http://${host}/panel/#${keys.owner}`,
    async close() {
      for (const socket of sockets.clients) socket.terminate()
      server.closeAllConnections()
      await new Promise((resolve) => server.close(resolve))
    },
  }
}

function makeKey(): string {
  return randomBytes(24).toString('base64url')
}

function readPath(request: IncomingMessage): string | undefined {
  try {
    return decodeURIComponent((request.url ?? '/').split('?', 1)[0] as string)
  } catch {
    return undefined
  }
}
