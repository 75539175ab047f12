/*
 * Turns socket messages into frames, binary ones as bytes and others as text, and passes frames to
 * send straight on.
 */
import type { WebSocket } from 'ws'
import type { Frame, Transport } from '#app/platform/wire.ts'

/** The phone's end of a WebSocket that is open. */
export function socketTransport(socket: WebSocket): Transport {
  const transport: Transport = {
    send: (frame) => {
      socket.send(frame)
    },
    close: () => {
      socket.close()
    },
    // Placeholders for the transport's user to replace. They are looked up at each event, so a
    // later replacement counts.
    onFrame: () => {},
    onClose: () => {},
  }
  socket.on('message', (data: Buffer, isBinary) => {
    const frame: Frame = isBinary ? data : data.toString()
    transport.onFrame(frame)
  })
  socket.on('close', () => {
    transport.onClose()
  })
  // An `error` event that nobody hears would be thrown; the `close` after it tells enough.
  socket.on('error', () => {})
  return transport
}
