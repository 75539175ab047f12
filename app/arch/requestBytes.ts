/*
 * Gathers an HTTP answer that arrives as events into a single result: the handle's events fill a
 * list of pieces, which are joined once the end is reported without a failure.
 */
import type { HttpEvents, HttpHead, HttpRequest } from '#app/platform/contract/network.ts'
import { PlatformException } from '#app/platform/PlatformException.ts'
import { closeHandle, openHandle, platform } from '#app/platform/platform.ts'
import type { Handle } from '#app/platform/wire.ts'

/** Sends one request and collects the whole answer. Fails with a code of the phone's `http`. */
export async function requestBytes(
  request: HttpRequest,
  body?: string | Uint8Array,
  sent?: HttpEvents['sent'],
): Promise<HttpHead & { readonly body: Uint8Array }> {
  const answer = receive(sent)
  try {
    const head = await platform.http.send(answer.handle, request, body)
    // Waiting here keeps the handle open until the body is complete; `finally` would otherwise
    // close it too early.
    return { ...head, body: await answer.body }
  } finally {
    closeHandle(answer.handle)
  }
}

function receive(sent: HttpEvents['sent']): {
  handle: Handle<HttpEvents>
  body: Promise<Uint8Array>
} {
  const pieces: Uint8Array[] = []
  // The promise below replaces this at once, before the handle is opened with it.
  let end: HttpEvents['done'] = () => {}
  const body = new Promise<Uint8Array>((resolve, reject) => {
    end = (failure) => {
      if (failure) reject(new PlatformException(failure.code, failure.message))
      else resolve(join(pieces))
    }
  })
  // When the call itself fails nobody waits for the body.
  body.catch(() => {})
  const data = (bytes: Uint8Array) => {
    pieces.push(bytes)
  }
  return { handle: openHandle<HttpEvents>({ data, done: end, sent }), body }
}

function join(pieces: readonly Uint8Array[]): Uint8Array {
  if (pieces.length === 1) return pieces[0] as Uint8Array
  // Pieces of 3 and 5 bytes give 8, placed at 0 and 3; no pieces give an empty array.
  const whole = new Uint8Array(pieces.reduce((size, piece) => size + piece.length, 0))
  let end = 0
  for (const piece of pieces) {
    whole.set(piece, end)
    end += piece.length
  }
  return whole
}
