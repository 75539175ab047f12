import { largestFrame } from '#app/platform/contract/vpnWorker.ts'

/** Cuts the bytes between the application and the VPN worker into frames. */
export class FrameReader {
  readonly #pieces: Uint8Array[] = []
  #size = 0

  /** Gives the bodies that are whole now. Fails for a frame that nobody would send. */
  read(piece: Uint8Array): Uint8Array[] {
    this.#pieces.push(piece)
    this.#size += piece.length
    const bodies: Uint8Array[] = []
    while (this.#size >= 4) {
      const length = lengthOf(this.#peek(4))
      if (length > largestFrame) throw new Error(`A frame of ${length} bytes`)
      if (this.#size < length + 4) break
      bodies.push(this.#take(length + 4).subarray(4))
    }
    return bodies
  }

  #take(count: number): Uint8Array {
    const bytes = this.#peek(count)
    const [first] = this.#pieces as [Uint8Array]
    this.#pieces[0] = first.subarray(count)
    this.#size -= count
    return bytes
  }

  /** The next bytes; they stand in one piece afterwards. */
  #peek(count: number): Uint8Array {
    let [first] = this.#pieces as [Uint8Array]
    if (first.length < count) {
      first = new Uint8Array(this.#size)
      let end = 0
      for (const piece of this.#pieces.splice(0)) {
        first.set(piece, end)
        end += piece.length
      }
      this.#pieces.push(first)
    }
    return first.subarray(0, count)
  }
}

export function makeFrame(content: string | Uint8Array): Uint8Array {
  const body = typeof content === 'string' ? new TextEncoder().encode(content) : content
  const frame = new Uint8Array(body.length + 4)
  new DataView(frame.buffer).setUint32(0, body.length)
  frame.set(body, 4)
  return frame
}

function lengthOf(bytes: Uint8Array): number {
  return new DataView(bytes.buffer, bytes.byteOffset).getUint32(0)
}
