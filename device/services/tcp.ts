/*
 * Runs TCP servers on the loopback address and keeps only connections that the VPN recognises as
 * its own. An accepted client gets a number, by which the application writes to it or ends it,
 * while its events go to the handle its server was opened with. Closing that handle closes the
 * server and destroys its connections.
 */
import { once } from 'node:events'
import { type AddressInfo, createServer, type Socket } from 'node:net'
import type { TcpServerEvents } from '#app/platform/contract/network.ts'
import { PlatformException } from '#app/platform/PlatformException.ts'
import type { Handle } from '#app/platform/wire.ts'
import type { ServiceFactory } from '#device/Phone.ts'

export const tcp: ServiceFactory<'tcp'> = ({ vpn }, session) => {
  const sockets = new Map<number, Socket>()
  // Counts across all servers of the session, so a number alone finds its socket.
  let lastClient = 0

  const find = (client: number): Socket => {
    const socket = sockets.get(client)
    if (!socket) throw new PlatformException('not_found', 'The connection is over')
    return socket
  }

  const accept = (handle: Handle<TcpServerEvents>, socket: Socket): void => {
    const client = ++lastClient
    let failure: string | null = null
    sockets.set(client, socket)
    session.tell(handle, 'connected', client, socket.remoteAddress ?? '', socket.remotePort ?? 0)
    socket.on('data', async (bytes) => {
      // A client that sends faster than the application reads waits, instead of filling the memory.
      socket.pause()
      // A failure in the application mustn't leave the socket paused for good.
      await session.ask(handle, 'data', client, bytes).catch(() => {})
      socket.resume()
    })
    socket.on('error', (error) => {
      // Kept for the `close` event that follows; without an error `ended` carries null.
      failure = error.message
    })
    socket.on('close', () => {
      sockets.delete(client)
      session.tell(handle, 'ended', client, failure)
    })
    // Undoes `pauseOnConnect`, now that a handler is there for the first bytes.
    socket.resume()
  }

  return {
    async listen(handle, port) {
      const server = createServer({ noDelay: true, pauseOnConnect: true }, async (socket) => {
        // Everybody on this machine can come here: nothing is read before it is the worker.
        socket.on('error', () => {})
        // Set up before the wait below, so that a handle closed meanwhile takes the socket along.
        session.onClose(handle, () => {
          socket.destroy()
        })
        // The client may be gone after this wait, hence the look at `destroyed`.
        const isWorker = await vpn.owns(socket.remoteAddress ?? '', socket.remotePort ?? 0)
        if (!isWorker) socket.destroy()
        else if (!socket.destroyed) accept(handle, socket)
      })
      server.listen(port, '127.0.0.1')
      // Rejects if the port is taken, and the call fails with that error.
      await once(server, 'listening')
      // From here on only a client that couldn't be accepted.
      server.on('error', () => {})
      session.onClose(handle, () => {
        server.close()
      })
      return (server.address() as AddressInfo).port
    },

    write: (_server, client, bytes) =>
      new Promise((resolve, reject) => {
        // When `find` throws in here, the promise is rejected.
        find(client).write(bytes, (error) => {
          if (error) reject(error)
          else resolve()
        })
      }),

    end(_server, client) {
      // What was written before still goes out first.
      find(client).destroySoon()
    },
  }
}
