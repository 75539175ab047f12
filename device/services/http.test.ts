/*
 * Runs the phone's HTTP service against real servers on the loopback address and compares what the
 * application gets with what the servers were asked. Tests make a phone for the platform calls to
 * reach and send mostly through a helper that merges head, body text and failure into one answer.
 * A failure before the head rejects that helper's promise, while one during the body comes as a
 * code beside the text received so far. Started servers gather in one list, which is emptied after
 * the test.
 */
import { generateKeyPairSync } from 'node:crypto'
import { once } from 'node:events'
import { readdirSync } from 'node:fs'
import { createServer, type RequestListener } from 'node:http'
import { createServer as createSecureServer } from 'node:https'
import {
  type AddressInfo,
  connect,
  createServer as createSocketServer,
  type Server,
} from 'node:net'
import { constants } from 'node:os'
import { join } from 'node:path'
import { Readable } from 'node:stream'
import { setTimeout } from 'node:timers/promises'
import type { TLSSocket } from 'node:tls'
import { brotliCompressSync, deflateSync, gzipSync } from 'node:zlib'
import { afterEach, describe, expect, test, vi } from 'vitest'
import type { HttpEvents, HttpHead, HttpRequest } from '#app/platform/contract/network.ts'
import { closeHandle, openHandle, platform } from '#app/platform/platform.ts'
import { httpFailure } from '#device/http/httpFailure.ts'
import { startApplication, testPhone } from '#device/testPhone.ts'
import { selfSignedCertificate } from '#sandbox/selfSignedCertificate.ts'

const servers: Server[] = []

afterEach(() => {
  // Taking the servers out of the list keeps the next test from closing them again.
  for (const server of servers.splice(0)) server.close()
})

/** Starts a server until the test ends and answers its port. */
async function start(server: Server): Promise<number> {
  servers.push(server)
  // Port 0 lets the system pick a free port, which is known only once the server listens.
  server.listen(0, '127.0.0.1')
  await once(server, 'listening')
  return (server.address() as AddressInfo).port
}

const serve = async (listener: RequestListener) =>
  `http://127.0.0.1:${await start(createServer(listener))}`

/** Sends a request and waits for the end of its body. */
async function ask(
  options: Partial<HttpRequest> & { url: string },
  body?: string | Uint8Array,
  listeners: Partial<HttpEvents> = {},
): Promise<HttpHead & { text: string; failure: string | undefined }> {
  // A character may be split between two pieces; in stream mode the decoder holds its first bytes
  // back until the others arrive.
  const decoder = new TextDecoder()
  let text = ''
  let head: HttpHead | undefined
  const failure = await new Promise<string | undefined>((resolve, reject) => {
    // The caller's listeners are spread last, so a data listener of its own replaces the
    // collecting one and the text stays empty.
    const handle = openHandle<HttpEvents>({
      data(bytes) {
        text += decoder.decode(bytes, { stream: true })
      },
      // A body that ended well has no reason, which makes the failure undefined.
      done(reason) {
        closeHandle(handle)
        resolve(reason?.code)
      },
      ...listeners,
    })
    platform.http.send(handle, { method: 'GET', ...options }, body).then((answer) => {
      head = answer
    }, reject)
  })
  // Holds the service to its order: the head has to be answered before done is told.
  if (!head) throw new Error('The body ended before its head')
  return { ...head, text, failure }
}

test('headers keep their spelling, their order and all their values, both ways', async () => {
  using _phone = testPhone()
  let asked: string[] = []
  const url = await serve((request, response) => {
    // The raw list alternates names and values as they came, without the lower-casing and merging
    // of request.headers.
    asked = request.rawHeaders
    response.writeHead(418, 'Teapot', [
      'X-One',
      '1',
      'Set-Cookie',
      'a=1',
      'x-ONE',
      'é',
      'Set-Cookie',
      'b=2',
    ])
    response.end('full')
  })
  const headers = [
    ['X-Two', '2'],
    ['cookie', 'pkey=1'],
    ['x-tWO', 'é'],
  ] as const
  const answer = await ask({ url, headers })
  // Skips two pairs that precede the caller's headers, then takes three pairs: entries 4 to 9 of
  // the flat list.
  expect(asked.slice(4, 10)).toEqual(headers.flat())
  // The address was given without a path; parsing it adds the slash.
  expect(answer).toMatchObject({ status: 418, statusText: 'Teapot', url: `${url}/`, text: 'full' })
  // Node adds headers of its own, such as the date, behind these four.
  expect(answer.headers.slice(0, 4)).toEqual([
    ['X-One', '1'],
    ['Set-Cookie', 'a=1'],
    ['x-ONE', 'é'],
    ['Set-Cookie', 'b=2'],
  ])
})

describe('redirects', () => {
  /** Redirects "/STATUS?to=ADDRESS" and tells what else it was asked. */
  const bounce: RequestListener = async (request, response) => {
    // A request line carries only the path, so parsing needs some base; its host is never looked
    // at.
    const { pathname, searchParams } = new URL(request.url ?? '', 'http://bounce')
    const status = Number(pathname.slice(1))
    const to = searchParams.get('to')
    if (to !== null) response.writeHead(status, { location: to }).end('moved')
    else {
      let body = ''
      for await (const piece of request) body += piece
      const { host, cookie, authorization, 'content-type': type } = request.headers
      // Undefined entries turn into null in a JSON array, which is why the tests expect null for
      // an absent header.
      response.end(JSON.stringify([request.method, body, type, cookie, authorization, host]))
    }
  }

  // The rows give status, method sent and method expected next. 301 and 302 turn POST into GET,
  // yet 302 leaves PUT alone; 303 turns PUT into GET but keeps HEAD; 307 and 308 keep the method.
  test.each([
    [301, 'POST', 'GET'],
    [302, 'POST', 'GET'],
    [302, 'PUT', 'PUT'],
    [303, 'PUT', 'GET'],
    [303, 'HEAD', 'HEAD'],
    [307, 'POST', 'POST'],
    [308, 'DELETE', 'DELETE'],
  ])('%i turns %s into %s', async (status, method, next) => {
    using _phone = testPhone()
    const url = await serve(bounce)
    const headers = [['Content-Type', 'text/plain']] as const
    const answer = await ask({ url: `${url}/${status}?to=/end`, method, headers }, 'body')
    // The location is told as a full address although the server sent only "/end".
    expect(answer.redirects).toEqual([{ status, method: next, location: `${url}/end` }])
    expect(answer.url).toBe(`${url}/end`)
    // Body and content type go along only if the method stays; a request turned into GET drops
    // both.
    const kept = next === method
    // An answer to HEAD has no body to parse.
    if (method !== 'HEAD') {
      expect(JSON.parse(answer.text).slice(0, 3)).toEqual(
        kept ? [next, 'body', 'text/plain'] : [next, '', null],
      )
    }
  })

  test('keep secrets from hosts that they were not meant for', async () => {
    // Starts before the phone, whose provider settings need the port. Hosts below the provider's
    // domain then lead to this server without a port in their address.
    const http = await start(createServer(bounce))
    using _phone = testPhone({ provider: { domain: 'brimlo.test', local: { http, https: 0 } } })
    const secrets = [
      ['Cookie', 'pkey=1'],
      ['Authorization', 'Basic x'],
    ] as const
    const seen = async (from: string, to: string) => {
      const url = `http://${from}/302?to=${encodeURIComponent(`http://${to}/`)}`
      const { text } = await ask({ url, headers: secrets })
      // Leaves cookie, authorization and host, the last three of the six values that the server
      // tells.
      return JSON.parse(text).slice(3)
    }
    // Both hosts belong to the provider's domain, so the secrets follow.
    expect(await seen('a.brimlo.test', 'b.brimlo.test')).toEqual([
      'pkey=1',
      'Basic x',
      'b.brimlo.test',
    ])
    const outside = `127.0.0.1:${http}`
    // Leaving the provider's domain costs both secrets, though the same server answers.
    expect(await seen('a.brimlo.test', outside)).toEqual([null, null, outside])
    // Two names for one machine and port still count as different hosts.
    expect(await seen(`localhost:${http}`, outside)).toEqual([null, null, outside])
  })

  test('end where the caller wants, and where nothing else follows', async () => {
    using _phone = testPhone()
    // Leads back to itself forever, so only the caller's options can end it.
    const url = await serve((_request, response) => {
      response.writeHead(302, { location: '/again' }).end()
    })
    // Without following, the redirect is itself the answer and no step is listed.
    expect(await ask({ url, followRedirects: false })).toMatchObject({ status: 302, redirects: [] })
    await expect(ask({ url, maxRedirects: 3 })).rejects.toMatchObject({ code: 'redirects' })
    const away = await serve((_request, response) => {
      response.writeHead(302, { location: 'brimlo://open' }).end()
    })
    // A redirect to a scheme other than the web's fails the request instead of being answered as a
    // head.
    await expect(ask({ url: away })).rejects.toMatchObject({ code: 'invalid' })
  })
})

test('bodies are unpacked, and what no longer holds leaves the headers', async () => {
  using _phone = testPhone()
  // 100,000 characters of three bytes each, so the 300,000 bytes arrive in several pieces and
  // characters can be cut at their edges.
  const text = '正文'.repeat(50_000)
  const packers = { gzip: gzipSync, deflate: deflateSync, br: brotliCompressSync }
  const url = await serve((request, response) => {
    const encoding = request.url?.slice(1) as keyof typeof packers
    const body = packers[encoding](text)
    // PUT stands for the case of 304, an answer that names an encoding but carries no body. Node
    // leaves the body out for it, as it does for HEAD.
    response.writeHead(request.method === 'PUT' ? 304 : 200, {
      'content-encoding': encoding,
      'content-length': body.length,
      'x-accepted': request.headers['accept-encoding'],
    })
    response.end(body)
  })
  for (const encoding of Object.keys(packers)) {
    const answer = await ask({ url: `${url}/${encoding}` })
    // Comparing to true keeps a mismatch from printing both long texts.
    expect(answer.text === text).toBe(true)
    // Encoding and length described the packed bytes and would mislead whoever reads the unpacked
    // ones.
    expect(answer.headers.map(([name]) => name)).not.toContain('content-encoding')
    expect(answer.headers.map(([name]) => name)).not.toContain('content-length')
    // The client offers these three by itself when the caller names none.
    expect(answer.headers).toContainEqual(['x-accepted', 'gzip, deflate, br'])
  }
  const headers = [['Accept-Encoding', 'gzip']] as const
  const { headers: answered } = await ask({ url: `${url}/gzip`, headers })
  // The caller's own header replaces the client's offer, and is not added to it.
  expect(answered).toContainEqual(['x-accepted', 'gzip'])
  // Nothing was unpacked here, so the encoding stays in the headers, and the empty body must not
  // count as a broken archive.
  for (const method of ['HEAD', 'PUT']) {
    const bare = await ask({ url: `${url}/gzip`, method })
    expect(bare).toMatchObject({ text: '', failure: undefined })
    expect(bare.headers).toContainEqual(['content-encoding', 'gzip'])
  }
})

describe('time-outs', () => {
  test('tell the silent phase', async () => {
    using _phone = testPhone()
    // Accepts connections but never reads from them, so a TLS handshake gets no reply and a large
    // body gets stuck.
    const deaf = await start(createSocketServer({ pauseOnConnect: true }))
    // Reads the request but never ends an answer; at "/half" it sends the head and four bytes
    // first.
    const mute = await serve((request, response) => {
      if (request.url === '/half') response.write('half')
    })
    const limits = { connectTimeout: 250, sendTimeout: 250, receiveTimeout: 250 }
    // The socket itself connects; the time-out shows that the handshake still counts as
    // connecting.
    await expect(ask({ url: `https://127.0.0.1:${deaf}`, ...limits })).rejects.toMatchObject({
      code: 'connect_timeout',
    })
    // Must exceed what the socket buffers on both sides take in. A small body would vanish into
    // them, and the silence would then count as waiting for the answer.
    const large = new Uint8Array(20_000_000)
    const put = { url: `http://127.0.0.1:${deaf}`, method: 'PUT', ...limits }
    await expect(ask(put, large)).rejects.toMatchObject({ code: 'send_timeout' })
    await expect(ask({ url: mute, ...limits })).rejects.toMatchObject({ code: 'receive_timeout' })
    // The head has already been answered, so the time-out comes through done and the text received
    // so far is kept.
    const half = await ask({ url: `${mute}/half`, ...limits })
    expect(half).toMatchObject({ text: 'half', failure: 'receive_timeout' })
  })

  test('leave a slow reader alone, for whom the server waits too', async () => {
    using _phone = testPhone()
    const total = 100_000_000
    let given = 0
    // Runs only as far as the response asks for more, so the shared counter shows how much the
    // server got rid of.
    function* pieces() {
      for (; given < total; given += 100_000) yield new Uint8Array(100_000)
    }
    const url = await serve((_request, response) => {
      Readable.from(pieces()).pipe(response)
    })
    let read = 0
    let givenMeanwhile = 0
    const { failure } = await ask({ url, receiveTimeout: 250 }, undefined, {
      async data(bytes) {
        read += bytes.length
        // Only the first piece is held up; the later ones are just counted.
        if (givenMeanwhile > 0) return
        // Longer than the receive time-out of 250, so a clock that kept running while the reader
        // is busy would break the request.
        await setTimeout(400)
        givenMeanwhile = given
      },
    })
    expect({ failure, read }).toEqual({ failure: undefined, read: total })
    // Had the phone gone on reading during the pause, the server could have given far more; less
    // than 50,000,000 of the 100,000,000 bytes may have left it.
    expect(givenMeanwhile).toBeLessThan(total / 2)
  })
})

describe('certificates', () => {
  const keys = generateKeyPairSync('ec', { namedCurve: 'P-256' })
  // The wildcard covers one level: api.brimlo.test matches, a.b.brimlo.test does not.
  const certificate = selfSignedCertificate(keys, ['brimlo.test', '*.brimlo.test'], 1)
  const key = keys.privateKey.export({ type: 'pkcs8', format: 'pem' })
  const startSecure = () =>
    start(
      createSecureServer({ key, cert: certificate }, (request, response) => {
        // The name asked for in the handshake; told beside the Host header, it shows that both
        // carry the real host name and not the local address.
        const { servername } = request.socket as TLSSocket
        response.end(`${servername} ${request.headers.host}`)
      }),
    )

  test('count for the hosts of the provider alone', async () => {
    const https = await startSecure()
    const provider = { domain: 'brimlo.test', local: { http: 0, https } }
    // The block ends the first phone before the second one is made.
    {
      using _phone = testPhone({ provider: { ...provider, certificate } })
      const { text } = await ask({ url: 'https://api.brimlo.test/' })
      expect(text).toBe('api.brimlo.test api.brimlo.test')
      // The first host is not the provider's, the second lies one level too deep for the wildcard.
      for (const url of [`https://localhost:${https}`, 'https://a.b.brimlo.test/']) {
        await expect(ask({ url })).rejects.toMatchObject({ code: 'bad_certificate' })
      }
    }
    // Without the certificate in its provider settings, a phone refuses the same self-signed
    // server.
    using _stranger = testPhone({ provider })
    await expect(ask({ url: 'https://api.brimlo.test/' })).rejects.toMatchObject({
      code: 'bad_certificate',
    })
  })

  test('are checked behind a proxy too', async () => {
    const https = await startSecure()
    const asked: string[] = []
    // Plain requests reach the proxy as ordinary ones with the full address in the request line,
    // and it answers them itself.
    const proxy = createServer((request, response) => {
      asked.push(`${request.method} ${request.url} ${request.headers.host}`)
      response.end('by proxy')
    })
    // Secure requests ask for a tunnel instead. Whatever host they name, it leads to the one
    // secure server, so else.test meets a certificate made out to other names.
    proxy.on('connect', (request, socket) => {
      asked.push(`${request.method} ${request.url}`)
      if (request.url?.startsWith('no')) {
        socket.end('HTTP/1.1 403 Forbidden\r\n\r\n')
        return
      }
      const inner = connect(https, '127.0.0.1', () => {
        // This reply has to go ahead of the first tunnelled bytes, for the client starts its
        // handshake after it.
        socket.write('HTTP/1.1 200 OK\r\n\r\n')
        inner.pipe(socket).pipe(inner)
      })
    })
    const through = { proxy: `127.0.0.1:${await start(proxy)}` }
    using _phone = testPhone({ provider: { domain: 'brimlo.test', certificate } })
    const plain = await ask({ url: 'http://else.test/path?a=1', ...through })
    expect(plain.text).toBe('by proxy')
    const secure = await ask({ url: 'https://api.brimlo.test/', ...through })
    expect(secure.text).toBe('api.brimlo.test api.brimlo.test')
    await expect(ask({ url: 'https://else.test:8443/', ...through })).rejects.toMatchObject({
      code: 'bad_certificate',
    })
    // A proxy that refuses the tunnel counts as a failed connection; its 403 is not passed off as
    // the host's answer.
    await expect(ask({ url: 'https://no.test/', ...through })).rejects.toMatchObject({
      code: 'connection',
    })
    // The tunnel requests name a port even where the address left it out: 443 for https.
    expect(asked).toEqual([
      'GET http://else.test/path?a=1 else.test',
      'CONNECT api.brimlo.test:443',
      'CONNECT else.test:8443',
      'CONNECT no.test:443',
    ])
  })
})

describe('files', () => {
  test('are sent and filled with progress', async () => {
    using _phone = testPhone()
    // Values wrap at 256, so byte 256 is 0 again; the changing pattern lets the final comparison
    // notice lost or misplaced pieces.
    const bytes = new Uint8Array(300_000).map((_, at) => at)
    await platform.files.writeBytes('/cache/up', bytes)
    const url = await serve((request, response) => {
      // Echoes the length, since without it the progress of the answer would have no known total.
      response.setHeader('content-length', request.headers['content-length'] ?? '')
      request.pipe(response)
    })
    const steps: string[] = []
    // The folder "/cache/new" does not exist yet; the download has to create it.
    const options = { url, method: 'PUT', bodyFile: '/cache/up', toFile: '/cache/new/down' }
    const answer = await ask(options, undefined, {
      sent: (count, total) => steps.push(`sent ${count}/${total}`),
      received: (count, total) => steps.push(`received ${count}/${total}`),
    })
    // The text stays empty because a body that goes to a file is not told as data.
    expect(answer).toMatchObject({ text: '', failure: undefined })
    expect(steps).toContain('sent 300000/300000')
    expect(steps.at(-1)).toBe('received 300000/300000')
    const down = await platform.files.readBytes('/cache/new/down')
    expect(Buffer.compare(down, bytes)).toBe(0)
  })

  test('appear whole or not at all', async () => {
    using phone = testPhone()
    await platform.files.writeText('/cache/kept', 'old')
    const url = await serve((request, response) => {
      // Promises 10 bytes, sends 4 and cuts the connection; "/same" answers without any body.
      if (request.url === '/same') response.writeHead(304).end()
      else response.writeHead(200, { 'content-length': 10 }).write('half', () => response.destroy())
    })
    const broken = await ask({ url, toFile: '/cache/kept' })
    expect(broken.failure).toBe('connection')
    const unchanged = await ask({ url: `${url}/same`, toFile: '/cache/kept' })
    expect(unchanged.failure).toBeUndefined()
    expect(await platform.files.readText('/cache/kept')).toBe('old')
    // Neither the broken nor the bodyless answer may leave a draft beside the old file.
    expect(readdirSync(join(phone.data, 'files/cache'))).toEqual(['kept'])
  })

  test('tell a full disk from a broken connection', () => {
    // Built by hand in the form of Node's system errors, whose errno is negative.
    const full = Object.assign(new Error('write'), {
      code: 'ENOSPC',
      errno: -constants.errno.ENOSPC,
    })
    expect(httpFailure(full)).toMatchObject({ code: 'ENOSPC' })
  })

  // The first path climbs out of its folder, the second lies outside the phone's folders, the
  // third is allowed but missing.
  test.each([
    ['refused', { toFile: '/cache/../owner.json' }],
    ['refused', { bodyFile: '/etc/passwd' }],
    ['not_found', { bodyFile: '/cache/none' }],
  ])('fail with "%s" before anything is sent: %o', async (code, options) => {
    using phone = testPhone()
    // Nothing is expected to listen on port 1, so a request that got as far as connecting would
    // fail with "connection" and not with the expected code.
    const failing = ask({ url: 'http://127.0.0.1:1', ...options })
    await expect(failing).rejects.toMatchObject({ code })
    // The message must not give away where the phone's data lies on the real disk.
    await expect(failing).rejects.not.toThrow(phone.data)
  })
})

describe('a request under way', () => {
  /** A server that answers nothing, or half at "/half", and tells how many still wait. */
  async function startHanging(): Promise<{ url: string; waiting: () => number }> {
    let waiting = 0
    const url = await serve((request, response) => {
      waiting++
      // Close comes whether the answer ended or the connection broke, so the count falls in both
      // cases.
      response.on('close', () => waiting--)
      if (request.url === '/half') response.write('half')
    })
    return { url, waiting: () => waiting }
  }

  test('is cancelled by closing its handle, at any moment', async () => {
    using _phone = testPhone()
    const { url, waiting } = await startHanging()
    const request = { method: 'GET', url }
    const early = openHandle<HttpEvents>({ done: () => {} })
    const first = platform.http.send(early, request)
    // Closes in the same turn as the call, before the server can have seen the request.
    closeHandle(early)
    await expect(first).rejects.toMatchObject({ code: 'cancelled' })

    const late = openHandle<HttpEvents>({ done: () => {} })
    const second = platform.http.send(late, request)
    // Here the server already holds the request but has sent no head.
    await vi.waitUntil(() => waiting() === 1)
    closeHandle(late)
    await expect(second).rejects.toMatchObject({ code: 'cancelled' })
    // Cancelling has to reach the server as a closed connection, not merely settle the promise.
    await vi.waitUntil(() => waiting() === 0)

    // The third moment is inside the body: the handle closes from within its own data listener.
    await new Promise<void>((resolve) => {
      const half = openHandle<HttpEvents>({
        data() {
          closeHandle(half)
          resolve()
        },
        done: () => {},
      })
      void platform.http.send(half, { method: 'GET', url: `${url}/half` })
    })
    await vi.waitUntil(() => waiting() === 0)
  })

  test('breaks when the phone loses its network', async () => {
    using phone = testPhone()
    const { url, waiting } = await startHanging()
    const headless = ask({ url })
    const half = ask({ url: `${url}/half` }, undefined, {
      data() {
        // Takes the network away once half a body has arrived, while the other request still waits
        // for its head.
        phone.owner.connect([])
      },
    })
    // One loss shows in two ways: without a head the promise rejects, with one the failure comes
    // through done. A request made afterwards fails at once.
    await expect(headless).rejects.toMatchObject({ code: 'connection' })
    expect((await half).failure).toBe('connection')
    await expect(ask({ url })).rejects.toMatchObject({ code: 'connection' })
    await vi.waitUntil(() => waiting() === 0)
  })

  test('ends with its application', async () => {
    using phone = testPhone()
    const { url, waiting } = await startHanging()
    const lost = ask({ url })
    await vi.waitUntil(() => waiting() === 1)
    // Starting the application anew ends the former one's session, and its open request with it.
    startApplication(phone)
    await expect(lost).rejects.toMatchObject({ code: 'disconnected' })
    await vi.waitUntil(() => waiting() === 0)
  })
})

test('one socket serves request after request', async () => {
  using _phone = testPhone()
  const server = createServer((_request, response) => {
    response.end('body')
  })
  let connections = 0
  // Counts sockets, not requests; a client that opened one per request would reach 3.
  server.on('connection', () => connections++)
  const url = `http://127.0.0.1:${await start(server)}`
  // Waits for the end of each answer before the next request, with and without a body, so the
  // socket is free again every time.
  for (const body of [undefined, 'sent', undefined]) await ask({ url, method: 'POST' }, body)
  expect(connections).toBe(1)
})

// The first two fail on the address itself. The others are well formed, but nothing is expected on
// port 1, and names under .invalid never resolve.
test.each([
  ['invalid', 'ftp://127.0.0.1/'],
  ['invalid', 'no address'],
  ['connection', 'http://127.0.0.1:1/'],
  ['connection', 'http://nowhere.invalid/'],
])('answers "%s" for %s', async (code, url) => {
  using _phone = testPhone()
  await expect(ask({ url })).rejects.toMatchObject({ code })
})
