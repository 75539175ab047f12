/*
 * Runs one server on a test phone for all tests here and speaks to it over real connections. The
 * tests cover who may open a socket, which paths give a file, what broken or vanishing clients do
 * to the server, and what the media relay lets through. They share the phone, the addresses and
 * the cached file made in beforeAll, so none may close the server or remove that file.
 */
import { once } from 'node:events'
import { mkdirSync, rmSync, writeFileSync } from 'node:fs'
import { createServer, type IncomingHttpHeaders, request } from 'node:http'
import { type AddressInfo, connect } from 'node:net'
import { join } from 'node:path'
import { setImmediate } from 'node:timers/promises'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { WebSocket } from 'ws'
import { platform } from '#app/platform/platform.ts'
import { type ServedApplication, serveApplication } from '#device/serveApplication.ts'
import { testPhone } from '#device/testPhone.ts'

let phone: ReturnType<typeof testPhone>
let served: ServedApplication
let url: URL
let ownerKey: string

beforeAll(async () => {
  // The phone has to exist before platform.files is used below, as that call writes into its
  // folder.
  phone = testPhone()
  const built = join(phone.data, 'built')
  mkdirSync(join(built, 'app'), { recursive: true })
  writeFileSync(join(built, 'app/index.html'), 'the application')
  // Lies one step above both the built application and the files folder, where a path that climbs
  // out of either would find it.
  writeFileSync(join(phone.data, 'secret.txt'), 'a secret')
  await platform.files.writeText('/cache/a b.txt', 'cached text')
  served = await serveApplication(phone, built)
  url = new URL(served.url)
  // The key is the fragment of the address, without its "#".
  ownerKey = new URL(served.panelUrl).hash.slice(1)
})
afterAll(async () => {
  await served.close()
  phone[Symbol.dispose]()
})

/** Opens a socket and answers with what the server said to it. */
async function knock(path: string, headers: Record<string, string>): Promise<string> {
  const socket = new WebSocket(`ws://${url.host}${path}`, { headers })
  try {
    // A refused upgrade comes as "unexpected-response" with the plain HTTP answer, so the result
    // is either "open" or a status such as "403".
    const answer = await Promise.race([
      once(socket, 'open').then(() => 'open'),
      once(socket, 'unexpected-response').then(([, { statusCode }]) => String(statusCode)),
    ])
    return answer
  } finally {
    // A refused socket is still connecting, and ending it in that state emits an error, which the
    // empty listener takes.
    socket.on('error', () => {}).terminate()
  }
}

test('only the application’s own page can call the phone, and only with the key', async () => {
  const key = url.hash.slice(1)
  const own = { origin: url.origin }
  // The refused rows vary the key, the path it is meant for, the origin or the host, while the
  // rest stays as in an accepted row. The two keys don't open each other's path.
  const cases: [string, string, Record<string, string>][] = [
    ['open', `/phone?key=${key}`, own],
    ['open', `/owner?key=${ownerKey}`, own],
    ['403', '/phone', own],
    ['403', `/phone?key=${key.slice(0, -1)}x`, own],
    ['403', `/phone?key=${ownerKey}`, own],
    ['403', `/owner?key=${key}`, own],
    ['403', `/phone?key=${key}`, { origin: 'https://web.brimlo.test' }],
    ['403', `/phone?key=${key}`, {}],
    ['403', `/phone?key=${key}`, { ...own, host: 'rebound.example' }],
  ]
  for (const [answer, path, headers] of cases) {
    // Path and headers stand on both sides so that a failure shows which case it was.
    expect([path, headers, await knock(path, headers)]).toEqual([path, headers, answer])
  }
})

/** Requests a path as it stands, without the tidying of `URL`. */
async function get(
  path: string,
  headers = {},
): Promise<[status: number, body: string, headers: IncomingHttpHeaders]> {
  // Connects to the loopback address whatever the Host header says, so names such as
  // files.localhost need not resolve. The path goes out untouched, with its ".." and escapes.
  const sent = request({ host: url.hostname, port: url.port, path, headers }).end()
  const [answer] = await once(sent, 'response')
  let body = ''
  for await (const chunk of answer) body += chunk
  return [answer.statusCode, body, answer.headers]
}

test('serves the application, and its files to who has their address', async () => {
  const { host, pathname: files } = new URL(phone.addresses.files)
  // With the right host and key, a path without a file gives 404; a wrong host or key gives 403.
  // Bytes 2 to 5 of "cached text" are "ched". Escapes are decoded before the path is split, so
  // "..%2f..%2f" climbs just like "../../" and has to fail the same way.
  const cases: [number, string, string, object?][] = [
    [200, 'the application', '/', { host: url.host }],
    [404, '', '/../secret.txt', { host: url.host }],
    [404, '', '/%2e%2e/secret.txt', { host: url.host }],
    [403, '', '/', { host: 'rebound.example' }],
    [200, 'cached text', `${files}/cache/a%20b.txt`],
    [206, 'ched', `${files}/cache/a%20b.txt`, { range: 'bytes=2-5' }],
    [404, '', `${files}/cache/none.txt`],
    [404, '', `${files}/secret.txt`],
    [404, '', `${files}/cache/../../secret.txt`],
    [404, '', `${files}/cache/%2e%2e/%2e%2e/secret.txt`],
    [404, '', `${files}/cache/..%2f..%2fsecret.txt`],
    [403, '', '/guess/cache/a%20b.txt'],
    [403, '', `${new URL(phone.addresses.media).pathname}cache/a%20b.txt`],
    [404, '', `${files}/cache/a%20b.txt`, { host: url.host }],
  ]
  for (const [status, body, path, headers] of cases) {
    const answer = await get(path, { host, ...headers })
    expect([path, ...answer.slice(0, 2)]).toEqual([path, status, body])
  }
  // A stored file that is opened as a page must not run as part of the application.
  const [, , headers] = await get(`${files}/cache/a%20b.txt`, { host })
  expect(headers['content-security-policy']).toBe('sandbox')
})

test('outlives clients that send rubbish or go in the middle', async () => {
  const upgrade = 'Connection: Upgrade\r\nUpgrade: websocket\r\n\r\n'
  // Sends raw text and waits for the connection to close. With leave, it resets the connection one
  // turn of the event loop later; otherwise it reads on, since unread data would hold back the
  // close.
  const say = async (text: string, leave = false) => {
    const socket = connect(Number(url.port), '127.0.0.1').on('error', () => {})
    await once(socket, 'connect')
    socket.write(text)
    if (leave) void setImmediate().then(() => socket.resetAndDestroy())
    else socket.resume()
    await once(socket, 'close')
  }
  // Targets that don't parse as addresses, and an escape that is cut short. Each gets the 403 that
  // closes the connection, which ends the wait.
  for (const path of ['//', '*', 'http://[', '/phone?key=%']) {
    await say(`GET ${path} HTTP/1.1\r\nHost: a\r\n${upgrade}`)
  }
  // A hundred at once give the reset many chances to fall while the refusal is being written. An
  // error on a socket without a listener would end the process.
  const leaving = Array.from({ length: 100 }, () =>
    say(`GET /phone HTTP/1.1\r\nHost: a\r\n${upgrade}`, true),
  )
  await Promise.all(leaving)

  const { host, pathname: files } = new URL(phone.addresses.files)
  // Large enough that the reset falls while the file is still being sent.
  writeFileSync(join(phone.data, 'files/cache/long'), new Uint8Array(20_000_000))
  await say(`GET ${files}/cache/long HTTP/1.1\r\nHost: ${host}\r\n\r\n`, true)

  // Files may go between the look at them and their reading.
  const brief = join(phone.data, 'files/cache/brief')
  // Each round waits one turn longer before it removes the file, from 0 to 29, so the removal
  // falls at different points of the answer.
  for (let turns = 0; turns < 30; turns++) {
    writeFileSync(brief, 'x')
    const answers = Array.from({ length: 5 }, () => get(`${files}/cache/brief`, { host }))
    for (let turn = 0; turn < turns; turn++) await setImmediate()
    rmSync(brief)
    // Whether a request got the file, a 404 or a broken answer depends on timing, so the answers
    // aren't compared.
    await Promise.allSettled(answers)
  }
  expect((await get('/', { host: url.host }))[0]).toBe(200)
})

test('relays pictures, videos and sounds, and nothing else', async () => {
  const types: Record<string, string> = { '/a%20b.png?x=%20': 'image/png', '/page': 'text/html' }
  const server = createServer((request, response) => {
    const { range, cookie } = request.headers
    const type = types[String(request.url)] ?? ''
    response.writeHead(type ? 200 : 404, { 'content-type': type, 'set-cookie': 'a=b' })
    // Echoes what reached this server, so the body shows that the range is passed on and the
    // cookie isn't.
    response.end(`${range} ${cookie}`)
  }).listen(0, '127.0.0.1')
  await once(server, 'listening')
  const strange = `http://127.0.0.1:${(server.address() as AddressInfo).port}`
  const { host, pathname } = new URL(phone.addresses.media)
  // A 404 of the other server is passed on. A page, an address that isn't http and a port where
  // nobody answers all give 502. On the files host the media key doesn't fit, hence 403.
  const cases: [number, string, string, object?][] = [
    [200, 'bytes=0-5 undefined', `${strange}/a b.png?x=%20`, { range: 'bytes=0-5', cookie: 'c=d' }],
    [404, 'undefined undefined', `${strange}/none.png`],
    [502, '', `${strange}/page`],
    [502, '', 'file:///etc/hostname'],
    [502, '', 'http://127.0.0.1:1/gone.png'],
    [403, '', `${strange}/a b.png?x=%20`, { host: new URL(phone.addresses.files).host }],
  ]
  for (const [status, body, address, headers] of cases) {
    // The whole address travels as one escaped path segment. Its "%20" becomes "%2520" and is
    // decoded once on arrival, so the query keeps its escape; a bare "?" would be cut off with all
    // that follows.
    const answer = await get(pathname + encodeURIComponent(address), { host, ...headers })
    expect([address, ...answer.slice(0, 2)]).toEqual([address, status, body])
  }
  server.close()
})
