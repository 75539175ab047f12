/**
 * How the application and the phone talk: one frame a message, JSON text, or JSON text with bytes
 * behind it. Bytes travel only as a direct argument or as the whole answer, so a frame needs no
 * search for them.
 */

/** Something the application has open on the phone: a socket, a request, a subscription. */
declare const events: unique symbol
export type Handle<Events> = number & { readonly [events]: Events }

export type Message =
  | readonly ['call', id: number, group: string, method: string, ...args: unknown[]]
  | readonly ['close', handle: number]
  | readonly ['answer', id: number, value: unknown]
  | readonly ['failure', id: number, code: string, message: string | null, details: unknown]
  /** An event of an open handle. An id other than 0 asks for an answer. */
  | readonly ['event', id: number, handle: number, name: string, ...args: unknown[]]

export type Frame = string | Uint8Array

const encoder = new TextEncoder()
const decoder = new TextDecoder()

export function encodeFrame(message: Message): Frame {
  const places: number[] = []
  const blobs: Uint8Array[] = []
  for (let at = 0; at < message.length; at++) {
    const part = message[at]
    if (part instanceof Uint8Array) {
      places.push(at, part.length)
      blobs.push(part)
    }
  }
  if (blobs.length === 0) return JSON.stringify(message)

  const plain = message.map((part) => (part instanceof Uint8Array ? null : part))
  const head = encoder.encode(JSON.stringify([places, plain]))
  const size = blobs.reduce((sum, blob) => sum + blob.length, 4 + head.length)
  const frame = new Uint8Array(size)
  new DataView(frame.buffer).setUint32(0, head.length)
  frame.set(head, 4)
  let end = 4 + head.length
  for (const blob of blobs) {
    frame.set(blob, end)
    end += blob.length
  }
  return frame
}

export function decodeFrame(frame: Frame): Message {
  if (typeof frame === 'string') return JSON.parse(frame)
  const length = new DataView(frame.buffer, frame.byteOffset, frame.byteLength).getUint32(0)
  const [places, message] = JSON.parse(decoder.decode(frame.subarray(4, 4 + length)))
  let start = 4 + length
  for (let at = 0; at < places.length; at += 2) {
    message[places[at]] = frame.slice(start, start + places[at + 1])
    start += places[at + 1]
  }
  return message
}

/** One end of the socket between the application and the phone. */
export interface Transport {
  send(frame: Frame): void
  close(): void
  onFrame: (frame: Frame) => void
  onClose: () => void
}
