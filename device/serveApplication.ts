import { randomBytes, timingSafeEqual } from 'node:crypto'
import { createReadStream } from 'node:fs'
import { stat } from 'node:fs/promises'
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { extname, join } from 'node:path'
import type { Duplex } from 'node:stream'
import { WebSocketServer } from 'ws'
import { mediaRelay } from '#device/mediaRelay.ts'
import type { Phone } from '#device/Phone.ts'
import { isPlainName, realPath } from '#device/paths.ts'
import { runOwnerPanel } from '#device/runOwnerPanel.ts'
import { socketTransport } from '#device/socketTransport.ts'

export interface ServedApplication {
  /** Opens the application in any Chromium. Whoever holds it can use the phone. */
  readonly url: string
  /** Opens the owner's panel. */
  readonly panelUrl: string
  close(): Promise<void>
}

const contentTypes: Readonly<Record<string, string>> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.jpeg': 'image/jpeg',
  '.gif': 'image/gif',
  '.webp': 'image/webp',
  '.mp4': 'video/mp4',
  '.woff2': 'font/woff2',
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
 * the key of this start may call, and only from a page of this server; files have a key of their
 * own, since their addresses stand in the document.
 */
export async function serveApplication(phone: Phone, built: string): Promise<ServedApplication> {
  const keys = { phone: makeKey(), owner: makeKey(), files: makeKey() }
  const sockets = new WebSocketServer({ noServer: true, perMessageDeflate: false })
  const server = createServer((request, response) => {
    void respond(request, response)
  })
  server.on('upgrade', upgrade)
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject)
    server.listen(0, '127.0.0.1', resolve)
  })
  const { port } = server.address() as AddressInfo
  const host = `127.0.0.1:${port}`
  // Browsers open few connections to one host: slow pictures must not hold up the application.
  const mediaHost = `media.localhost:${port}`
  const relay = mediaRelay(phone, `http://${host}`)
  phone.addresses = {
    files: `http://${host}/files/${keys.files}`,
    media: `http://${mediaHost}/media/${keys.files}/`,
  }

  async function respond(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const path = readPath(request)
    const [, area, key, ...rest] = path?.split('/') ?? []
    const isKeyed = area === 'files' || area === 'media'
    const allowed =
      path !== undefined &&
      request.method === 'GET' &&
      request.headers.host === (area === 'media' ? mediaHost : host) &&
      (!isKeyed || sameKey(key, keys.files))
    if (!allowed) response.writeHead(403).end()
    else if (area === 'media') await relay(rest.join('/'), request, response)
    else if (area === 'files') await sendFile(request, response, ownFile(`/${rest.join('/')}`))
    else await sendFile(request, response, builtFile(path))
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
    const { pathname, searchParams } = new URL(request.url ?? '/', `http://${host}`)
    const kind = pathname === '/phone' || pathname === '/owner' ? pathname.slice(1) : undefined
    const allowed =
      kind !== undefined &&
      request.headers.host === host &&
      request.headers.origin === `http://${host}` &&
      sameKey(searchParams.get('key') ?? '', keys[kind as 'phone' | 'owner'])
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

function sameKey(given: string | undefined, key: string): boolean {
  const [a, b] = [Buffer.from(given ?? ''), Buffer.from(key)]
  return a.length === b.length && timingSafeEqual(a, b)
}

function readPath(request: IncomingMessage): string | undefined {
  try {
    return decodeURIComponent((request.url ?? '/').split('?', 1)[0] as string)
  } catch {
    return undefined
  }
}

async function sendFile(
  request: IncomingMessage,
  response: ServerResponse,
  file: string | undefined,
): Promise<void> {
  const found = file ? await stat(file).catch(() => undefined) : undefined
  if (!file || !found?.isFile()) {
    response.writeHead(404).end()
    return
  }
  const [start, end] = readRange(request.headers.range, found.size)
  const partial = end - start + 1 < found.size
  response.writeHead(partial ? 206 : 200, {
    'content-type': contentTypes[extname(file).toLowerCase()] ?? 'application/octet-stream',
    'content-length': end - start + 1,
    'accept-ranges': 'bytes',
    ...(partial && { 'content-range': `bytes ${start}-${end}/${found.size}` }),
    'cache-control': file.includes('assets') ? 'max-age=31536000, immutable' : 'no-cache',
    'content-security-policy': contentSecurity,
    'cross-origin-resource-policy': 'same-origin',
    'referrer-policy': 'no-referrer',
    'x-content-type-options': 'nosniff',
  })
  if (found.size === 0) response.end()
  else createReadStream(file, { start, end }).pipe(response)
}

/** First and last byte asked for; the whole file when the range says nothing usable. */
function readRange(range: string | undefined, size: number): [number, number] {
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(range ?? '') ?? []
  const start = Number(first ?? 0)
  const end = last ? Math.min(Number(last), size - 1) : size - 1
  return start <= end ? [start, end] : [0, size - 1]
}
