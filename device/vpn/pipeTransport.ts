import type { ChildProcess } from 'node:child_process'
import type { Frame, Transport } from '#app/platform/wire.ts'

/** One end of the pipe between the phone and a process that it started. */
export function pipeTransport(end: ChildProcess | NodeJS.Process): Transport {
  const transport: Transport = {
    send(frame) {
      // What can't be sent is told by the pipe's end.
      end.send?.(frame, undefined, undefined, () => {})
    },
    close() {
      if (end.connected) end.disconnect?.()
    },
    onFrame: () => {},
    onClose: () => {},
  }
  end.on('message', (frame: Frame) => {
    transport.onFrame(frame)
  })
  end.on('disconnect', () => {
    transport.onClose()
  })
  return transport
}
