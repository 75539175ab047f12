/*
 * Carries frames over a WebSocket, looking up `onFrame` and `onClose` at each event so the
 * receiver can replace them.
 */
import type { Frame, Transport } from '#app/platform/wire.ts'

/** A transport over a WebSocket, once it is open. Fails when the phone refuses it. */
export function openSocket(url: string): Promise<Transport> {
  return new Promise((resolve, reject) => {
    const socket = new WebSocket(url)
    // The default, Blob, could only be read asynchronously.
    socket.binaryType = 'arraybuffer'
    const transport: Transport = {
      send: (frame) => {
        socket.send(frame as string | Uint8Array<ArrayBuffer>)
      },
      close: () => {
        socket.close()
      },
      onFrame: () => {},
      onClose: () => {},
    }
    socket.onopen = () => {
      resolve(transport)
    }
    socket.onmessage = ({ data }: MessageEvent<string | ArrayBuffer>) => {
      const frame: Frame = typeof data === 'string' ? data : new Uint8Array(data)
      transport.onFrame(frame)
    }
    socket.onclose = () => {
      // Does nothing once the socket has opened, since the promise is settled; then only `onClose`
      // tells of the end.
      reject(new Error('The phone refused the connection'))
      transport.onClose()
    }
  })
}
