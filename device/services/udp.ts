/*
 * Gives each handle a UDP socket of its own, found through a map from binding until the handle
 * closes. Leaving and arriving datagrams are timed by the same clock, so a round trip can be
 * measured. While the phone is offline, what is sent counts as sent but goes nowhere, and what
 * arrives is dropped.
 */
import { createSocket, type Socket } from 'node:dgram'
import { once } from 'node:events'
import type { UdpEvents } from '#app/platform/contract/network.ts'
import { PlatformException } from '#app/platform/PlatformException.ts'
import type { Handle } from '#app/platform/wire.ts'
import type { ServiceFactory } from '#device/Phone.ts'

export const udp: ServiceFactory<'udp'> = ({ owner }, session) => {
  const sockets = new Map<Handle<UdpEvents>, Socket>()

  return {
    async bind(handle, port) {
      const socket = createSocket({ type: 'udp4', lookup: takeAddress })
      socket.on('message', (bytes, from) => {
        // Taken before anything else, so that no other work adds to the time.
        const at = now()
        if (owner.online) session.tell(handle, 'datagram', bytes, from.address, from.port, at)
      })
      try {
        // Set up before `bind`, so that neither the event nor an error slips by.
        const listening = once(socket, 'listening')
        socket.bind(port)
        await listening
      } catch (error) {
        // No handle leads to this socket yet, so it has to be closed here.
        socket.close()
        throw error
      }
      // From here on only news of datagrams that nobody took.
      socket.on('error', () => {})
      sockets.set(handle, socket)
      session.onClose(handle, () => {
        sockets.delete(handle)
        socket.close()
      })
      return socket.address().port
    },

    send: (handle, address, port, bytes) =>
      new Promise((resolve, reject) => {
        const socket = sockets.get(handle)
        if (!socket) throw new PlatformException('not_found', 'The socket is closed')
        // Taken before the socket gets the bytes, so it marks the leaving and not the callback.
        const at = now()
        if (!owner.online) {
          resolve(at)
          return
        }
        socket.send(bytes, port, address, (error) => {
          if (error) reject(error)
          else resolve(at)
        })
      }),
  }
}

/**
 * Milliseconds since the epoch with fractions, which `Date.now()` lacks.
 */
const now = () => performance.timeOrigin + performance.now()

/**
 * In place of the name lookup, which puts off every datagram, by milliseconds when many leave at
 * once: then nobody could tell when one left.
 */
function takeAddress(
  address: string,
  _options: unknown,
  found: (error: null, address: string, family: number) => void,
): void {
  // Family 4 matches the `udp4` socket.
  found(null, address, 4)
}
