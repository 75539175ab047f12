import { Connection } from '#app/platform/Connection.ts'
import type { Platform } from '#app/platform/Contract.ts'
import { byName, makeRemote } from '#app/platform/makeRemote.ts'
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

/**
 * Listens to the phone until the returned function is called:
 * `subscribe(platform.lifecycle.watch, { changed })`.
 */
export function subscribe<Events extends object>(
  watch: (watcher: Handle<Events>) => Promise<void>,
  listeners: Events,
): () => void {
  const watcher = openHandle(listeners)
  void watch(watcher)
  return () => closeHandle(watcher)
}

/** The phone, as the contract describes it: `await platform.files.readText(path)`. */
export const platform = byName((group) =>
  makeRemote((method, args) =>
    connection ? connection.call(group, method, args) : Promise.reject(notConnected()),
  ),
) as Platform

function notConnected(): PlatformException {
  return new PlatformException(platformCodes.disconnected, 'No phone is connected')
}
