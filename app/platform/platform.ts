import { Connection } from '#app/platform/Connection.ts'
import type { Platform } from '#app/platform/Contract.ts'
import { PlatformException, platformCodes } from '#app/platform/PlatformException.ts'
import type { Handle, Transport } from '#app/platform/wire.ts'

let connection: Connection | undefined

/** Connects the application to its phone; an earlier connection ends. */
export function connectPlatform(transport: Transport): Connection {
  connection?.end()
  connection = new Connection(transport)
  return connection
}

/**
 * Opens something on the phone: hand the result to the call that starts it, and `closeHandle` it
 * when it's over. `listeners` hear the events of the type that the call names.
 */
export function openHandle<Events extends object>(listeners: Events): Handle<Events> {
  if (!connection) throw notConnected()
  return connection.open(listeners)
}

export function closeHandle(handle: Handle<unknown>): void {
  connection?.close(handle)
}

/** The phone, as the contract describes it: `await platform.files.readText(path)`. */
export const platform = byName((group) =>
  byName((method) => {
    return (...args: unknown[]) =>
      connection ? connection.call(group, method, args) : Promise.reject(notConnected())
  }),
) as Platform

/** An object that makes each member at its first use. */
function byName(make: (name: string) => unknown): object {
  const members: Record<string, unknown> = {}
  return new Proxy(members, {
    get(_, name: string) {
      members[name] ??= make(name)
      return members[name]
    },
  })
}

function notConnected(): PlatformException {
  return new PlatformException(platformCodes.disconnected, 'No phone is connected')
}
