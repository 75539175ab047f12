/*
 * Joins two parties without a socket. Frames and closing are delivered in microtasks, so a
 * receiver never runs inside the sender's call, and a handler set right after `send` is still in
 * time.
 */
import type { Frame, Transport } from '#app/platform/wire.ts'

/** Two joined ends in one process: what one sends, the other receives, in order. */
export function memoryTransports(): [Transport, Transport] {
  const make = (): Transport => ({
    send: () => {},
    close: () => {},
    onFrame: () => {},
    onClose: () => {},
  })
  const ends: [Transport, Transport] = [make(), make()]
  let closed = false
  ends.forEach((end, index) => {
    const other = () => ends[1 - index] as Transport
    end.send = (frame: Frame) => {
      queueMicrotask(() => {
        // Checked on delivery: a frame still queued when either end closes is dropped.
        if (!closed) other().onFrame(frame)
      })
    }
    end.close = () => {
      if (closed) return
      // Shared by both ends, so `onClose` is called once, on the end that didn't close.
      closed = true
      queueMicrotask(() => {
        other().onClose()
      })
    }
  })
  return ends
}
