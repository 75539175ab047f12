/*
 * Sends the application's HTTP requests and passes the answers back through its session. The call
 * itself answers with the head; the body follows in a later turn, as data or into a file, and done
 * comes last with a failure or null. Requests under way share one set, through which a lost
 * network aborts them together, while closing a handle aborts its own request alone.
 */
import { createReadStream } from 'node:fs'
import { stat } from 'node:fs/promises'
import type { HttpEvents, HttpRequest } from '#app/platform/contract/network.ts'
import { PlatformException } from '#app/platform/PlatformException.ts'
import type { Handle } from '#app/platform/wire.ts'
import type { Content } from '#device/http/Exchange.ts'
import { type Answer, HttpClient } from '#device/http/HttpClient.ts'
import { findHeader } from '#device/http/headers.ts'
import { httpFailure } from '#device/http/httpFailure.ts'
import type { ServiceFactory } from '#device/Phone.ts'
import { realPath } from '#device/paths.ts'
import type { Session } from '#device/Session.ts'
import { writeWhole } from '#device/writeWhole.ts'

export const http: ServiceFactory<'http'> = ({ data, owner, provider }, session) => {
  const client = new HttpClient(provider)
  // A request stays in here until its body has ended, not just its head, so a lost network also
  // breaks a half-read body.
  const underWay = new Set<AbortController>()
  const stop = owner.listen('connectivity', () => {
    if (!owner.online) for (const request of underWay) request.abort(offline())
  })
  session.onEnd(() => {
    stop()
    client.close()
  })

  return {
    async send(handle, request, bytes) {
      const cancel = new AbortController()
      session.onClose(handle, () => {
        cancel.abort(new PlatformException('cancelled'))
      })
      underWay.add(cancel)
      try {
        if (!owner.online) throw offline()
        // Resolved before sending, so a refused target fails without touching the network.
        const file = request.toFile ? realPath(data, request.toFile) : null
        const content = await readContent(data, request, bytes)
        const answer = await client.send(request, content, {
          signal: cancel.signal,
          sent(count, total) {
            session.tell(handle, 'sent', count, total)
          },
        })
        // Later, so that the application hears of the head first.
        setImmediate(async () => {
          // The head is already answered, so a failure from here on can reach the application only
          // through done.
          const failure = await deliver(session, handle, answer, file).then(() => null, httpFailure)
          underWay.delete(cancel)
          session.tell(handle, 'done', failure && { code: failure.code, message: failure.message })
        })
        return answer.head
      } catch (error) {
        underWay.delete(cancel)
        throw httpFailure(error)
      }
    },
  }
}

function offline(): PlatformException {
  return new PlatformException('connection', 'The phone has no network')
}

async function readContent(
  data: string,
  { bodyFile }: HttpRequest,
  body: string | Uint8Array | null | undefined,
): Promise<Content | undefined> {
  // A body file wins over bytes given along with it.
  if (bodyFile) {
    const path = realPath(data, bodyFile)
    const { size } = await stat(path)
    // Each call of pieces opens the file afresh, so the body can be read again from its start.
    return size > 0 ? { size, pieces: () => createReadStream(path) } : undefined
  }
  if (!body?.length) return undefined
  // The size has to count bytes, not characters: "é" is one character but two bytes.
  const bytes = typeof body === 'string' ? Buffer.from(body) : body
  return { size: bytes.length, pieces: () => slices(bytes) }
}

function* slices(bytes: Uint8Array): Generator<Uint8Array> {
  const size = 64 * 1024
  // Views, not copies: 150,000 bytes give two slices of 65,536 and one of 18,928.
  for (let at = 0; at < bytes.length; at += size) yield bytes.subarray(at, at + size)
}

/** Hands a body over as fast as the file, or the application, takes it. */
async function deliver(
  session: Session,
  handle: Handle<HttpEvents>,
  { head, body }: Answer,
  file: string | null,
): Promise<void> {
  // Returns before the file is touched, so an answer without a body leaves an old file as it was.
  if (!body) return
  // -1 tells listeners that the total is unknown.
  const total = Number(findHeader(head.headers, 'content-length') ?? -1)
  const pieces = count(body, (bytes) => {
    session.tell(handle, 'received', bytes, total)
  })
  if (file) {
    await writeWhole(file, pieces)
  } else {
    // The answers only set the pace: what a listener makes of a piece is its own affair.
    for await (const piece of pieces) await session.ask(handle, 'data', piece).catch(() => {})
  }
}

async function* count(
  pieces: AsyncIterable<Uint8Array>,
  tell: (bytes: number) => void,
): AsyncGenerator<Uint8Array> {
  let bytes = 0
  for await (const piece of pieces) {
    // Counting goes on only when the taker asks for more, so progress tells of pieces already
    // dealt with.
    yield piece
    bytes += piece.length
    tell(bytes)
  }
}
